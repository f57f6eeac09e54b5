import {copyToClipboard} from './clipboard';
import {deleteFile} from './files';

/** A browser has no share sheet: a file is downloaded, a text goes to the clipboard. */
export const shareFile = async (path: string, _options: {mimeType: string; title: string}) => {
  try {
    await fetch(path); // fails when the file is gone
    const link = document.createElement('a');
    link.href = path;
    link.download = decodeURIComponent(path.split('/').pop() ?? '');
    link.click();
  } finally {
    await deleteFile(path);
  }
};

export const shareText = copyToClipboard;
