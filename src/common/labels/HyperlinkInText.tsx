import type {ReactElement} from 'react';
import {StyleSheet} from 'react-native';
import {openAddress} from '@/platform/links';
import {Text} from '../Text';
import {theme} from '../theme';

// Finds web addresses, but no e-mail addresses. One without "https://" begins with "www.", names a page or ends like most:
// others may be two sentences without a space between. For the same reason an ending has small letters.
/** Thai, Chinese, Japanese and Korean go on after an address without a space. Browsers copy their letters as "%E4…". */
const SIGN = String.raw`[^\s<>"()\u0e00-\u1dff\u2000-\uffff]`;
const SIGNS = String.raw`(?:${SIGN}|\(${SIGN}*\))*`;
const MARKED = String.raw`(?:(?:[Hh]ttps?|HTTPS?):\/\/|[Ww]{3}\.)${SIGN}${SIGNS}`;
const ENDING = 'com|net|org|info|biz|edu|gov|shop|app|io|co|sg|my|id|th|vn|jp|kr|tw|cn|hk|ph|bn|uk|au|nz|fr|de|eu';
const DOMAIN = String.raw`(?:[A-Za-z\d-]+\.)+(?:[a-z]{2,}(?=\/)|(?:${ENDING})\b)(?:\/${SIGNS})?`;
const LINK = new RegExp(String.raw`(?<![@\w./-])(?:${MARKED}|${DOMAIN})`, 'g');
/** Punctuation at the end of a link belongs to the sentence. */
const CLOSING = /[.,:;!?\]']+$/;

/** Splits a text into parts. Those that are links have their address. */
export const ANNOUNCEMENT_LINKIFY = (text: string): readonly {text: string; address?: string}[] => {
  const parts: {text: string; address?: string}[] = [];
  let end = 0;
  for (const {0: found, index} of text.matchAll(LINK)) {
    const link = found.replace(CLOSING, '');
    parts.push({text: text.slice(end, index)});
    parts.push({text: link, address: /^https?:/i.test(link) ? link : `http://${link}`});
    end = index + link.length;
  }
  return [...parts, {text: text.slice(end)}].filter(part => part.text);
};

interface HyperlinkInTextProps {
  textContent: string | ReactElement;
  fontSize?: number;
}

/** A text whose web links open when they are pressed. */
export const HyperlinkInText = ({textContent, fontSize = 12}: HyperlinkInTextProps) =>
  typeof textContent === 'string' ? (
    <Text style={{fontSize}}>
      {ANNOUNCEMENT_LINKIFY(textContent).map(({text, address}, index) =>
        address ? (
          <Text key={index} style={styles.link} onPress={() => void openAddress(address)}>
            {text}
          </Text>
        ) : (
          text
        ),
      )}
    </Text>
  ) : (
    textContent
  );

const styles = StyleSheet.create({link: {color: theme.color.turquoise}});
