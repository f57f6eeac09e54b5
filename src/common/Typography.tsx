import type {TextProps} from 'react-native';
import {Text} from './Text';
import {theme} from './theme';

const TypographyVariant = {
  Display: 'display',
  Subheader: 'subheader',
  BodyL: 'bodyL',
  BodyM: 'bodyM',
  BodyS: 'bodyS',
  LabelL: 'labelL',
  LabelM: 'labelM',
  LabelS: 'labelS',
  Label: 'label',
} as const;

type Size = keyof typeof theme.fontSizes;
type Face = keyof typeof theme.fontFamily;
type Colour = keyof typeof theme.color;

const textStyle = (size: Size, face: Face, standard: Colour) => {
  const style = {
    fontSize: theme.fontSizes[size],
    lineHeight: theme.lineHeight[size],
    fontFamily: theme.fontFamily[face],
  };
  const Styled = ({color = theme.color[standard], style: own, ...others}: TextProps & {color?: string}) => (
    <Text style={[style, {color}, own]} {...others} />
  );
  return Styled;
};

export const Typography = {
  Display: textStyle('tera', 'bold', 'navy'),
  Subheader: textStyle('mega', 'bold', 'black'),
  BodyL: textStyle('kilo', 'medium', 'gray1'),
  BodyM: textStyle('base', 'medium', 'gray1'),
  BodyS: textStyle('milli', 'medium', 'gray1'),
  LabelL: textStyle('kilo', 'semiBold', 'gray2'),
  LabelM: textStyle('base', 'semiBold', 'gray2'),
  LabelS: textStyle('milli', 'semiBold', 'gray2'),
  Label: textStyle('nano', 'bold', 'gray2'),
  Variant: TypographyVariant,
};
