import type {TFunction} from 'i18next';
import {HyperlinkInText} from './HyperlinkInText';
import {UserDayAvailabilityText} from './names';
import {BaseTipCard, LockedTipCard, OtherSectionTipCard, TipCardType, UnauthorizedTipCard} from './tipCards';

const day = ['2024-03-04T01:00:00Z', '2024-03-04T09:00:00Z'] as const;

export const labelSpecimens = {
  'Tip cards': ({t}: {t: TFunction}) => (
    <>
      <BaseTipCard type={TipCardType.WARNING} text={t('Something went wrong')} />
      <LockedTipCard />
      <OtherSectionTipCard userId="u1" sectionId="orchard" />
      <UnauthorizedTipCard />
    </>
  ),
  'Links in text': () => <HyperlinkInText textContent="The new menu is at https://example.com/menu." fontSize={14} />,
  Availability: () => <UserDayAvailabilityText dayAvailability={{availabilityRange: day}} />,
};
