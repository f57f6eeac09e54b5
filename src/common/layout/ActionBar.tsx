import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {ValueOf} from '@/core/named';
import {Button, type BUTTON_COLORS, BUTTON_SIZES} from '../buttons/Button';
import {Spinner} from '../placeholders/Spinner';

interface ActionBarProps {
  text: string;
  onPress: () => void;
  color?: ValueOf<typeof BUTTON_COLORS>;
  disabled?: boolean;
  /** Whether the button's action waits for the service. */
  isBusy?: boolean;
  testID?: string;
}

/** A button as wide as the screen, at its foot. */
export const ActionBar = ({isBusy, ...button}: ActionBarProps) => {
  const {bottom} = useSafeAreaInsets();
  return (
    <View style={[styles.bar, {paddingBottom: bottom}]}>
      {isBusy ? <Spinner height={50} /> : <Button size={BUTTON_SIZES.FULL} {...button} />}
    </View>
  );
};

const styles = StyleSheet.create({bar: {flexDirection: 'row', justifyContent: 'center'}});
