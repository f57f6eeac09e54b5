import type {ReactNode} from 'react';
import {Text} from './Text';
import {theme} from './theme';

const bold = {fontFamily: theme.fontFamily.bold};

/** The part of a text that stands out. */
export const Bold = ({children}: {children?: ReactNode}) => <Text style={bold}>{children}</Text>;
