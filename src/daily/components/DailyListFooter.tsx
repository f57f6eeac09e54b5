import {Trans, useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {Divider} from '@/common/Divider';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {Spinner} from '@/common/placeholders/Spinner';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {AppTourOverlay} from '@/common/tour/AppTourOverlay';
import {Findable} from '@/platform/views/Findable';
import {sltCicoIsSubmitting} from '@/store/cico/cicoSelectors';
import {sltIsUnscheduledClockInSent, startUnscheduledClockIn} from '@/store/daily/unscheduledClockIn';
import type {Dispatch} from '@/store/storeAccess';

/** Helps employees who can't find their shift in the list. */
export const DailyListFooter = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const isBusy = useTypedSelector(sltIsUnscheduledClockInSent);
  const isHeldUp = useTypedSelector(sltCicoIsSubmitting) && !isBusy;
  return (
    <AppTourOverlay style={styles.footer}>
      <Text style={styles.hint}>
        <Trans
          t={t}
          i18nKey="Can't find your shift? Pull down to <1>refresh</1> first."
          components={{1: <Text style={styles.refresh} />}}
        />
      </Text>
      <Divider />
      <Findable label="UnscheduledShiftRequestBtn">
        <Touchable
          aria-busy={isBusy}
          disabled={isBusy || isHeldUp}
          onPress={() => dispatch(startUnscheduledClockIn())}
          style={[styles.card, isHeldUp && styles.heldUp]}
        >
          <Text style={styles.text}>{t('Send Unscheduled Shift Request')}</Text>
          {isBusy ? <Spinner size="small" height={24} /> : <Icon name="plus-circle" size={24} />}
        </Touchable>
      </Findable>
    </AppTourOverlay>
  );
};

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  footer: {gap: spacing.small, paddingTop: spacing.small},
  hint: {textAlign: 'center', color: color.gray1},
  refresh: {fontFamily: fontFamily.bold},
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.mini,
    minHeight: 56,
    padding: spacing.small,
    borderRadius: 12,
    backgroundColor: color.white,
    boxShadow: '0 1px 5px rgba(0,0,0,0.2)',
  },
  heldUp: {opacity: 0.5},
  text: {flex: 1, fontFamily: fontFamily.semiBold},
});
