import {useState} from 'react';
import type {TimeDialogProps} from './TimeDialog';

const style = {minWidth: 72, height: 44, margin: 8, fontSize: 20};

const Wheel = ({
  name,
  size,
  value,
  onChange,
}: {
  name: string;
  size: number;
  value: number;
  onChange: (value: number) => void;
}) => (
  <select aria-label={name} value={value} onChange={event => onChange(Number(event.target.value))} style={style}>
    {Array.from({length: size}, (_item, number) => (
      <option key={number} value={number}>
        {String(number).padStart(2, '0')}
      </option>
    ))}
  </select>
);

export const TimeDialog = ({value, onClose, Frame}: TimeDialogProps) => {
  const [hour, setHour] = useState(value.getHours());
  const [minute, setMinute] = useState(value.getMinutes());
  return (
    <Frame confirm={() => onClose(new Date(new Date(value).setHours(hour, minute)))} cancel={() => onClose()}>
      <div>
        <Wheel name="Hour" size={24} value={hour} onChange={setHour} />
        <Wheel name="Minute" size={60} value={minute} onChange={setMinute} />
      </div>
    </Frame>
  );
};
