/*
 * Puts the add buttons above the list of ordinary requests. Unlike AlertContainer it passes no
 * confirm step to ShiftRequestList, just the request type and the texts.
 */
import {useTranslation} from 'react-i18next';
import {View} from 'react-native';
import {REQUEST_TYPE} from '@/model/shiftRequest';
import {AddButtonsBar} from '../components/AddButtonsBar';
import {ShiftRequestList} from '../components/ShiftRequestList';

/** The shifts for which a manager asks whether the part-timer could work. */
export const RequestContainer = () => {
  const {t} = useTranslation();
  return (
    <View style={{flex: 1}}>
      <AddButtonsBar />
      <ShiftRequestList
        type={REQUEST_TYPE.NORMAL}
        emptyTitle={t('No pending requests')}
        emptyText={t('Please wait for your manager to ask for your availability')}
        buttonText={t('Send')}
      />
    </View>
  );
};
