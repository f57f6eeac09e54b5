/** Reads the file's name from the link of a payslip. */
export const getPayslipFileNameFromUrl = (url: string) => {
  const address = url.replace(/[?#].*/s, ''); // a signed link has slashes behind it too
  const [, name = ''] = /([^/]*?\.pdf)[^/]*$/i.exec(address) ?? [];
  try {
    return decodeURIComponent(name).replace(/.*[/\\]/s, '') || 'Payslip.pdf';
  } catch {
    return 'Payslip.pdf'; // wrongly encoded
  }
};
