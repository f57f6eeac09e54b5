import {shareAsync} from 'expo-sharing';
import {Share} from 'react-native';
import {deleteFile} from './files';

/** In milliseconds. The app that got the file may still read it after the sheet has closed. */
const READ_BY_THEN = 60_000;

let sheet: Promise<unknown> = Promise.resolve();

/**
 * Opens the share sheet with a file, and deletes the file soon afterwards. Closing the sheet without sharing is no
 * failure. The phone shows one sheet at a time, so a second file waits for its turn.
 */
export const shareFile = async (path: string, {mimeType, title}: {mimeType: string; title: string}) => {
  const shared = sheet.then(() => shareAsync(path, {mimeType, dialogTitle: title}));
  sheet = shared.catch(() => undefined);
  try {
    await shared;
  } finally {
    setTimeout(() => void deleteFile(path), READ_BY_THEN);
  }
};

/** Opens the share sheet with a text. */
export const shareText = async (message: string) => {
  await Share.share({message});
};
