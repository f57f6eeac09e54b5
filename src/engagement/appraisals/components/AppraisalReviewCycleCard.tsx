import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {dateDisplayWithLetterMonths} from '@/core/dates';
import type {AppraisalReviewCycle} from '@/model/appraisal';
import {sltPendingReviewCycleActions} from '@/store/engagement/appraisals/appraisalSelectors';
import {EngageRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';

export const AppraisalReviewCycleCard = ({reviewCycle}: {reviewCycle: AppraisalReviewCycle}) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {id, cycleName, startedAt} = reviewCycle;
  const {length: count} = useTypedCachedSelector(sltPendingReviewCycleActions, {id});
  return (
    <Touchable onPress={() => navigate(EngageRoutes.APPRAISALS_CYCLE_DETAILS, {reviewCycleId: id})} style={styles.row}>
      <View style={styles.texts}>
        <Typography.LabelM color={theme.color.navy}>{cycleName}</Typography.LabelM>
        <Typography.BodyM>{`${t('Start Date: ')}${dateDisplayWithLetterMonths(momenttz(startedAt))}`}</Typography.BodyM>
      </View>
      {count > 0 && (
        <View style={styles.badge}>
          <Text style={styles.count}>{count}</Text>
        </View>
      )}
    </Touchable>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.mini,
    minHeight: 60,
    paddingVertical: spacing.tiny,
    paddingHorizontal: spacing.regular,
    borderBottomWidth: 1,
    borderColor: color.gray4,
  },
  texts: {flex: 1},
  badge: {minWidth: 24, alignItems: 'center', padding: 3, borderRadius: 6, backgroundColor: color.red},
  count: {fontFamily: fontFamily.bold, fontSize: fontSizes.milli, color: color.white},
});
