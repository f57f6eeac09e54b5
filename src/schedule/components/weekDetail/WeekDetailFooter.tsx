/*
 * Shows a button only while the week has the assigning status. A tap leads through a modal to the
 * request, which is sent only if the modal calls back.
 */
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import type {Dispatch} from '../../../app/store';
import {Button, BUTTON_COLORS} from '../../../common/Button';
import {showModalAction} from '../../../core/modal';
import {ModalTypes} from '../../../core/modalTypes';
import {showToast} from '../../../core/toast';
import {WEEK_STATUS} from '../../../store/constants';
import {createRequestsForWeek} from '../../state/weekRequests';
import type {WeekWithEntities} from '../../state/weekSelectors';

/** Asks the part-timers for their availability, until the week is published. */
export const WeekDetailFooter = ({week: {id = '', status, Shifts}}: {week: WeekWithEntities}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  // Stands after the hooks, so that they run in the same order whatever the status is.
  if (status !== WEEK_STATUS.ASSIGNING) return null;
  const ask = () => {
    // A week without shifts ends here with a hint, and the modal isn't opened.
    if (!Shifts.length) return showToast(t('Please create at least one shift before requesting'));
    // Created on the tap but run by the modal; void drops the promise, so nothing here waits for
    // the outcome.
    const onRequest = () => void dispatch(createRequestsForWeek(id));
    dispatch(showModalAction(ModalTypes.REQUEST_PART_TIME_MODAL, {onRequest}));
  };
  return <Button text={t('Request Part Timers')} color={BUTTON_COLORS.YELLOW} onPress={ask} style={styles.bar} />;
};

const styles = StyleSheet.create({bar: {minHeight: 50}});
