const color = {
  grayD9: '#D9D9D9',
  turquoise: '#50D9CD',
  turquoise2: '#bff2eb',
  teal: '#4FDBCE',
  teal2: '#F6FDFC',
  navy: '#162549',
  yellow: '#FDCC71',
  yellow2: '#FEFCF7',
  red: '#F07778',
  red2: '#FEF2F2',
  gray1: '#5E5E5E',
  gray2: '#9B9B9B',
  gray3: '#C2C2C2',
  gray4: '#F1EFEF',
  gray5: '#F5F5F5',
  white: '#FFFFFF',
  black: '#000000',
  orange: '#FBA772',
} as const;

const fontFamily = {
  light: 'Montserrat-Light',
  medium: 'Montserrat-Medium',
  semiBold: 'Montserrat-SemiBold',
  bold: 'Montserrat-Bold',
  regular: 'Montserrat-Regular',
  // phones find these only with `fontStyle: 'italic'` beside them
  lightItalic: 'Montserrat-LightItalic',
  mediumItalic: 'Montserrat-MediumItalic',
  semiBoldItalic: 'Montserrat-SemiBoldItalic',
  boldItalic: 'Montserrat-BoldItalic',
  regularItalic: 'Montserrat-Italic',
} as const;

/** The app's colours, fonts and sizes. Sizes are in layout points. */
export const theme = {
  color,
  /** The look of a text that has no style of its own. */
  defaultFontStyle: {fontSize: 14, fontFamily: fontFamily.medium, color: color.navy, textAlign: 'left'},
  spacing: {
    none: 0,
    micro: 4,
    tiny: 8,
    mini: 12,
    small: 16,
    regular: 20,
    medium: 24,
    large: 32,
    extraLarge: 40,
    auto: 'auto',
  },
  fontSizes: {nano: 10, milli: 12, base: 14, kilo: 16, mega: 20, giga: 24, tera: 32, peta: 40},
  fontColors: {
    secondary: color.gray1,
    decline: color.gray2,
    faded: color.gray3,
    white: color.white,
    primary: color.navy,
    warning: color.red,
    success: color.turquoise,
  },
  lineHeight: {nano: 16, milli: 16, base: 24, deca: 24, kilo: 24, mega: 32, giga: 32, tera: 48, peta: 56},
  fontWeights: {regular: 400, medium: 500, semibold: 600, bold: 700},
  fontFamily,
  iconSizes: {regular: 30, small: 25},
  avatarSizes: {regular: 50, small: 40},
  globalPadding: 5,
} as const;
