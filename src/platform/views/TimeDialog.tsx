import DateTimePicker, {DateTimePickerAndroid} from '@react-native-community/datetimepicker';
import {useEffect, useEffectEvent, useState, type ComponentType, type PropsWithChildren} from 'react';
import {getPlatform} from '../platform';

export interface TimeDialogProps {
  /** The time that is shown first. The picked time has the same date. */
  value: Date;
  /** Called with the picked time, or with nothing when the user picked none. */
  onClose: (picked?: Date) => void;
  /** Drawn around the wheels of iOS, which come without buttons. Android has a dialog of its own. */
  Frame: ComponentType<PropsWithChildren<{confirm: () => void; cancel: () => void}>>;
}

const AndroidDialog = ({value, onClose}: TimeDialogProps) => {
  const open = useEffectEvent(() =>
    DateTimePickerAndroid.open({
      mode: 'time',
      is24Hour: true,
      value,
      onValueChange: (_event, time) => onClose(time),
      onDismiss: () => onClose(),
    }),
  );
  useEffect(() => {
    open();
    return () => void DateTimePickerAndroid.dismiss('time');
  }, []);
  return null;
};

const IosDialog = ({value, onClose, Frame}: TimeDialogProps) => {
  const [time, setTime] = useState(value);
  return (
    <Frame confirm={() => onClose(time)} cancel={() => onClose()}>
      {/* British English counts 24 hours */}
      <DateTimePicker
        mode="time"
        display="spinner"
        locale="en_GB"
        themeVariant="light"
        value={time}
        onValueChange={(_event, picked) => setTime(picked)}
      />
    </Frame>
  );
};

/** Asks the user for a time of day, as long as it is mounted. */
export const TimeDialog = (props: TimeDialogProps) =>
  getPlatform() === 'android' ? <AndroidDialog {...props} /> : <IosDialog {...props} />;
