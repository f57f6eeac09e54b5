import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {EngagementFeedbackRating} from '@/common/engagement/EngagementFeedbackRating';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {DailyRoutes} from '@/store/navigation/routes';
import {
  sltEngagementModuleEnabled,
  sltIsAfterShiftFeedbackCompulsory,
  sltIsFeedbackEnabled,
} from '@/store/profile/organisationDetailSelectors';

/** Asks how the day was. Where the organisation makes an answer compulsory, it was asked before the clock-out. */
export const DayRating = ({sectionId}: {sectionId?: string}) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const isAsked = useTypedSelector(
    state =>
      sltEngagementModuleEnabled(state) && sltIsFeedbackEnabled(state) && !sltIsAfterShiftFeedbackCompulsory(state),
  );
  if (!isAsked) return null;
  return (
    <View style={styles.block}>
      <Text role="heading" style={styles.question}>
        {t('How was your day?')}
      </Text>
      <EngagementFeedbackRating onPress={rating => navigate(DailyRoutes.DAILY_USER_FEEDBACK, {rating, sectionId})} />
    </View>
  );
};

const styles = StyleSheet.create({
  block: {alignSelf: 'stretch', gap: theme.spacing.mini},
  question: {textAlign: 'center', fontFamily: theme.fontFamily.semiBold},
});
