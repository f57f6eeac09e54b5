/*
 * Lets a planner ask part-timers for their availability, in two steps. A press first checks that
 * the week has shifts, then opens a modal that is handed `onRequest`; the requests are created
 * only when that callback runs.
 */
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {Button, BUTTON_COLORS} from '@/common/buttons/Button';
import {showToast} from '@/core/toast';
import {WEEK_STATUS} from '@/model/week';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {createRequestsForWeek} from '@/store/schedule/assigning/shiftRequestOperations';
import type {WeekWithEntities} from '@/store/schedule/weeks/weekSelectors';
import type {Dispatch} from '@/store/storeAccess';

/** The button that asks part-timers for their availability. It disappears once the week is published. */
export const WeekDetailFooter = ({week: {id = '', status, Shifts}}: {week: WeekWithEntities}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  // Stands below the hooks because React needs the same hooks to run on each render, whatever the
  // status is.
  if (status !== WEEK_STATUS.ASSIGNING) return null;
  const ask = () => {
    // With an empty `Shifts` list the press ends in a toast, and the modal is not opened.
    if (!Shifts.length) return showToast(t('Please create at least one shift before requesting'));
    const onRequest = () => void dispatch(createRequestsForWeek(id));
    dispatch(showModalAction(ModalTypes.REQUEST_PART_TIME_MODAL, {onRequest}));
  };
  return <Button text={t('Request Part Timers')} color={BUTTON_COLORS.YELLOW} onPress={ask} style={styles.bar} />;
};

const styles = StyleSheet.create({bar: {minHeight: 50}});
