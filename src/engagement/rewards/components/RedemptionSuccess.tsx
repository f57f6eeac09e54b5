import {useNavigation} from '@react-navigation/native';
import type {StackNavigationProp} from '@react-navigation/stack';
import type {ComponentProps} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {showToast} from '@/core/toast';
import {EngageRoutes} from '@/store/navigation/routes';
import {RewardPicture} from './RewardPicture';

type Navigation = StackNavigationProp<Record<string, object | undefined>>;

export interface RedeemedParams<Reward> {
  reward: Reward;
  /** Where the user goes on. */
  returnRouteOnRedemptionComplete?: string;
}

/** Gives what opens the screen of a success. Whoever has gone elsewhere meanwhile stays there, and is told. */
export const useShowSuccess = (screen: string, title: string) => {
  const navigation = useNavigation<Navigation>();
  return (params: RedeemedParams<unknown>) => {
    if (navigation.isFocused()) navigation.navigate(screen, params);
    else showToast(title, 4000);
  };
};

interface RedemptionSuccessProps {
  title: string;
  source: ComponentProps<typeof RewardPicture>['source'];
  name: string;
  text: string;
  returnRoute?: string;
}

export const RedemptionSuccess = ({
  title,
  source,
  name,
  text,
  returnRoute = EngageRoutes.MAIN,
}: RedemptionSuccessProps) => {
  const {t} = useTranslation();
  const {popTo} = useNavigation<Navigation>();
  const {top, bottom} = useSafeAreaInsets();
  return (
    <ScrollView
      style={styles.screen}
      contentContainerStyle={[styles.content, {paddingTop: top + 24, paddingBottom: bottom + 24}]}
    >
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <RewardPicture source={source} />
      <Typography.LabelL color={theme.color.navy} style={styles.centred}>
        {name}
      </Typography.LabelL>
      <Typography.BodyM style={styles.centred}>{text}</Typography.BodyM>
      {/* in place of this screen, so that no way leads back to it */}
      <RoundedButton long text={t('Back to Rewards')} onPress={() => popTo(returnRoute)} />
    </ScrollView>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.medium,
    paddingHorizontal: spacing.large,
  },
  title: {textAlign: 'center', fontFamily: fontFamily.semiBold, fontSize: fontSizes.giga, lineHeight: 32},
  centred: {textAlign: 'center'},
});
