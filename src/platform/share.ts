import {File, Paths} from 'expo-file-system';
import {shareAsync} from 'expo-sharing';
import {Share} from 'react-native';

/** Opens the share sheet with a file. Closing it without sharing is no failure. */
export const shareFile = async (path: string, {mimeType, title}: {mimeType: string; title: string}) => {
  // who gets the file may read it long after the sheet has closed: a copy where the phone itself clears up
  const file = new File(path);
  const copy = new File(Paths.cache, file.name);
  await file.copy(copy, {overwrite: true});
  await shareAsync(copy.uri, {mimeType, dialogTitle: title});
};

/** Opens the share sheet with a text. */
export const shareText = async (message: string) => {
  await Share.share({message});
};
