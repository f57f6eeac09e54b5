import {useTranslation} from 'react-i18next';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {BaseTipCard, TipCardType} from '@/common/labels/tipCards';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {dayDateDisplay, isSameDate, timeToFromDisplay} from '@/core/dates';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltSlotsAtSameTime} from '@/store/schedule/assigning/weekClashes';

interface ClashingShiftSlotTipCardProps {
  shiftSlotId: string;
  userId: string;
  faded?: boolean;
}

/** Warns that the person has other shifts at the same time. */
export const ClashingShiftSlotTipCard = ({faded, ...slot}: ClashingShiftSlotTipCardProps) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const clashing = useTypedCachedSelector(sltSlotsAtSameTime, slot);
  if (!clashing.length) return null;
  const lines = clashing.map(({timeStart, timeEnd}) => {
    const [start, end] = [momenttz(timeStart), momenttz(timeEnd)];
    const times = timeToFromDisplay(start, end) + (isSameDate(start, end) ? '' : '(+1)');
    return `\u00a0•\u00a0${dayDateDisplay(start)} (${times})`;
  });
  return (
    <BaseTipCard
      type={TipCardType.WARNING}
      faded={faded}
      content={
        <Text style={{color: theme.color.gray1}}>{[t('Clashes with existing shift on'), ...lines].join('\n')}</Text>
      }
    />
  );
};
