/*
 * Shows the urgent requests as a full-height list. ShiftRequestList gets the request type and the
 * texts from here, and a confirm step that doesn't send anything itself: it opens a modal and
 * hands it the list's onRequest callback, so that the modal can go on with the request.
 */
import {useTranslation} from 'react-i18next';
import {View} from 'react-native';
import {useDispatch} from 'react-redux';
import {REQUEST_TYPE} from '@/model/shiftRequest';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {ShiftRequestList} from '../components/ShiftRequestList';

/** Shifts that need somebody urgently. An employee who takes one can't give it back here. */
export const AlertContainer = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  return (
    <View style={{flex: 1}}>
      <ShiftRequestList
        type={REQUEST_TYPE.ALERT}
        emptyTitle={t('No shifts up for Grab!')}
        emptyText={t('Grab requests show up when your manager urgently needs you in shifts')}
        buttonText={t('Grab this shift')}
        confirm={onRequest => dispatch(showModalAction(ModalTypes.ACCEPT_ALERT_REQUEST_MODAL, {onRequest}))}
      />
    </View>
  );
};
