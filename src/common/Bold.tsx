import type {ReactNode} from 'react';
import {Text} from './Text';
import {theme} from './theme';

const bold = {fontFamily: theme.fontFamily.bold};

export const Bold = ({children}: {children?: ReactNode}) => <Text style={bold}>{children}</Text>;
