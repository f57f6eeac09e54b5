import type {ComponentProps} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {useNavigate, useStack} from '@/common/hooks/navigation';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {showToast} from '@/core/toast';
import {EngageRoutes, type ScreenName} from '@/store/navigation/routes';
import type {ScreenArguments} from '@/store/navigation/screenParams';
import {RewardPicture} from './RewardPicture';

/** Returns a function that opens the screen of a success. Users who are on another screen by then only get a toast. */
export const useShowSuccess = <Name extends ScreenName>(screen: Name, title: string) => {
  const {isFocused} = useStack();
  const navigate = useNavigate();
  return (...params: ScreenArguments<Name>) => {
    if (isFocused()) navigate(screen, ...params);
    else showToast(title, 4000);
  };
};

interface RedemptionSuccessProps {
  title: string;
  source: ComponentProps<typeof RewardPicture>['source'];
  name: string;
  text: string;
  returnRoute?: typeof EngageRoutes.ENGAGE_REWARDS;
}

export const RedemptionSuccess = ({title, source, name, text, returnRoute}: RedemptionSuccessProps) => {
  const {t} = useTranslation();
  const {popTo} = useStack();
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
      {/* removes this screen, so that the user can't come back to it */}
      <RoundedButton long text={t('Back to Rewards')} onPress={() => popTo(returnRoute ?? EngageRoutes.MAIN)} />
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
