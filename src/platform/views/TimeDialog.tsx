import DateTimePicker, {DateTimePickerAndroid} from '@react-native-community/datetimepicker';
import {useEffect, useEffectEvent, useState, type ComponentType, type PropsWithChildren} from 'react';
import {getPlatform} from '../platform';

export interface TimeDialogProps {
  /** Where it starts. The picked time has the same date. */
  value: Date;
  /** Hears the picked time, or nothing when it was left. */
  onClose: (picked?: Date) => void;
  /** Stands around the wheels, where the system has no more than those. */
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
      {/* British English writes 24 hours */}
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

/** Asks for a time of day while it is mounted: 24 hours, in steps of a minute. */
export const TimeDialog = (props: TimeDialogProps) =>
  getPlatform() === 'android' ? <AndroidDialog {...props} /> : <IosDialog {...props} />;
