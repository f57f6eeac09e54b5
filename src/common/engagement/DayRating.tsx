import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {DailyRoutes} from '../../core/routes';
import {useTypedSelector} from '../../core/storeAccess';
import {
  sltEngagementModuleEnabled,
  sltIsAfterShiftFeedbackCompulsory,
  sltIsFeedbackEnabled,
} from '../../profile/state/organisationDetailSelectors';
import {useNavigate} from '../hooks/navigation';
import {Text} from '../Text';
import {theme} from '../theme';
import {EngagementFeedbackRating} from './EngagementFeedbackRating';

/** Asks after a shift how it was, where the organisation wants to know and hasn't asked already. */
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
