import {buildConfig} from '@/platform/buildConfig';
import {openService, until} from '@/testing/service';
import {download, shareFromFile} from './downloads';
import {Cancelled, endScope} from './sessionScope';
import {addToastHost, hideToast} from './toast';

beforeEach(() => void openService({'GET /payslip': {body: 'pay'}}));
const save = () => download(`${buildConfig.VANTOR_URL}/payslip`, 'May.pdf');

/** The files that the browser was told to save. */
const given: object[] = [];
Object.assign(globalThis, {
  document: {
    createElement: () => ({
      click() {
        given.push(this);
      },
    }),
  },
});

test('a file is shared once, and is gone afterwards', async () => {
  const toast = jest.fn();
  const removeHost = addToastHost(toast);
  const {filePath} = await save();
  await shareFromFile(filePath, 'pdf', 'May');
  expect(given).toMatchObject([{href: filePath, download: 'May.pdf'}]);
  expect(toast.mock.calls).toEqual([[null]]);

  await shareFromFile(filePath, 'pdf', 'May');
  expect(given).toHaveLength(1);
  expect(toast).toHaveBeenLastCalledWith(expect.objectContaining({text: expect.stringMatching(/^Error: /)}));
  hideToast();
  removeHost();
});

test('a file that arrives after the sign-out is deleted', async () => {
  const revoke = jest.spyOn(URL, 'revokeObjectURL');
  const saving = save();
  endScope();
  await expect(saving).rejects.toBeInstanceOf(Cancelled);
  await until(() => revoke.mock.calls.length === 1);
});
