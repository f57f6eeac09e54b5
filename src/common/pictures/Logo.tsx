import {View} from 'react-native';
import {Text} from '../Text';
import {theme} from '../theme';
import {LogoMark} from './LogoMark';

/** The sign with the app's name. `size` is the height. */
export const Logo = ({size = 48}: {size?: number}) => (
  <View style={{flexDirection: 'row', alignItems: 'center', gap: size / 4}}>
    <LogoMark size={size} />
    <Text style={{fontFamily: theme.fontFamily.bold, fontSize: size * 0.7, lineHeight: size}}>Rostiva</Text>
  </View>
);
