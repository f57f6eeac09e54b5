import type {TFunction} from 'i18next';
import {ButtonStatus, RoundedButton} from '../buttons/RoundedButton';
import {TourZone} from './TourZone';
import {useTourControls} from './useTourControls';

const Tour = ({t}: {t: TFunction}) => {
  const {start, stop} = useTourControls();
  return (
    <>
      <RoundedButton autoLength status={ButtonStatus.SECONDARY} text="Tour" onPress={() => start(1)} />
      <TourZone
        zone={1}
        isTourGuide
        text={
          'All staff will clock-in and out via their Rostiva account, linked to their personal mobile device.\nThis means: no cheating!\n\nTap on the button to clock in!'
        }
      >
        <RoundedButton text={t('Clock In')} onPress={stop} />
      </TourZone>
    </>
  );
};

export const tourSpecimens = {Tour};
