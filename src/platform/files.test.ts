import {openService} from '@/testing/service';
import {buildConfig} from './buildConfig';
import {safeFileName} from './fileName';
import {downloadFile} from './files';

test.each([
  ['Schedule 5/6 Jan.pdf', 'Schedule 5-6 Jan.pdf'],
  ['../../shared/list.csv', '-..-shared-list.csv'],
  ['..\\evil.pdf', '-evil.pdf'],
  ['a\n\u0000b.pdf', 'ab.pdf'],
  ['..', 'file'],
  [`${'勤務表'.repeat(50)}.pdf`, `${'勤務表'.repeat(50).slice(-76)}.pdf`],
  [`${'😀'.repeat(50)}a.pdf`, `${'😀'.repeat(37)}a.pdf`],
])('the name %j becomes %j', (typed, name) => expect(safeFileName(typed)).toBe(name));

test('a download gives a file, or fails', async () => {
  openService({'GET /payslip': {body: 'pay'}});
  const path = await downloadFile(`${buildConfig.VANTOR_URL}/payslip`, 'May/June.pdf');
  expect(decodeURIComponent(path.split('/').pop() ?? '')).toBe('May-June.pdf');
  await expect(downloadFile(`${buildConfig.VANTOR_URL}/gone`, 'May.pdf')).rejects.toThrow('404');
});
