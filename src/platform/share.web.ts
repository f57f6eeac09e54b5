import {copyToClipboard} from './clipboard';

/** A browser has no share sheet: a file is downloaded, a text goes to the clipboard. */
export const shareFile = async (path: string, _options: {mimeType: string; title: string}) => {
  await fetch(path); // fails when the file is gone
  const link = document.createElement('a');
  link.href = path;
  link.download = decodeURIComponent(path.split('/').pop() ?? '');
  link.click();
};

export const shareText = copyToClipboard;
