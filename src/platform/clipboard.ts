/*
 * Copies a text and drops the library's result, so callers can wait only for completion.
 */
import {setStringAsync} from 'expo-clipboard';

export const copyToClipboard = async (text: string) => {
  await setStringAsync(text);
};
