import {useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {Text} from '../Text';
import {theme} from '../theme';

const COLOURS = ['#2ecc71', '#3498db', '#8e44ad', '#e67e22', '#e74c3c', '#1abc9c', '#2c3e50'];

/** Picks a colour that is always the same for the same name. */
const colourOf = (name: string) =>
  COLOURS[Array.from(name).reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % COLOURS.length];

/** Returns the first letters of the first and the last word, or an empty text for a name without letters. */
const initialsOf = (name: string) => {
  const words = name.match(/[\p{L}\p{N}][^\s]*/gu) ?? [];
  return [words[0], words.length > 1 ? words.at(-1) : '']
    .map(word => Array.from(word ?? '')[0] ?? '')
    .join('')
    .toUpperCase();
};

interface BaseAvatarProps {
  name?: string;
  /** Shown when the name has no initials. */
  defaultName?: string;
  /** The address of a picture. */
  src?: string | null;
  size: number;
  color?: string;
}

/**
 * A round picture, or the initials of a name on a coloured disc. Screen readers skip it: the name is written beside it,
 * or is the label of the control around it.
 */
export const BaseAvatar = ({
  name = '',
  defaultName = '',
  src,
  size,
  color = colourOf(name || '.'),
}: BaseAvatarProps) => {
  const [missingSrc, setMissingSrc] = useState('');
  const disc = {width: size, height: size, borderRadius: size / 2};
  if (src && src !== missingSrc) {
    return <Image aria-hidden source={{uri: src}} onError={() => setMissingSrc(src)} style={disc} />;
  }
  return (
    <View aria-hidden style={[styles.disc, disc, {backgroundColor: color}]}>
      <Text style={[styles.initials, {fontSize: size / 2.5}]}>{initialsOf(name) || defaultName}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  disc: {alignItems: 'center', justifyContent: 'center'},
  initials: {color: theme.color.white},
});
