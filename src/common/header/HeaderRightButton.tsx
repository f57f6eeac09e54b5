import {TextLink} from '../TextLink';
import {theme} from '../theme';

export const HeaderRightButton = ({text, onPress}: {text: string; onPress: () => void}) => (
  <TextLink
    text={text}
    onPress={onPress}
    accessibilityRole="button"
    textStyle={{fontFamily: theme.fontFamily.medium, fontSize: theme.fontSizes.kilo}}
  />
);
