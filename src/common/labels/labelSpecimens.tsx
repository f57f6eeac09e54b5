import type {TFunction} from 'i18next';
import {noop} from '@/core/values';
import {FlexStack} from '../FlexStack';
import {SectionTag} from '../info/SectionTag';
import {day, Stored, user} from '../kit/Stored';
import {TextLink} from '../TextLink';
import {HyperlinkInText} from './HyperlinkInText';
import {SectionWithRateLabel, SpecialRateLabel} from './rateLabels';
import {RoleName} from './RoleName';
import {BaseTipCard, LockedTipCard, OtherSectionTipCard, TipCardType, UnauthorizedTipCard} from './tipCards';
import {UserDayAvailabilityText} from './UserDayAvailabilityText';
import {UserName} from './UserName';

const hours = ['2024-03-04T01:00:00Z', '2024-03-04T09:00:00Z'] as const;

export const labelSpecimens = {
  'Tip cards': ({t}: {t: TFunction}) => (
    <Stored>
      <BaseTipCard type={TipCardType.WARNING} text={t('Something went wrong')} />
      <LockedTipCard />
      <OtherSectionTipCard userId={user.uid} sectionId="orchard" />
      <UnauthorizedTipCard />
    </Stored>
  ),
  'Names and rates': ({t}: {t: TFunction}) => (
    <Stored>
      <UserName userId={user.uid} />
      <RoleName roleId="barista" />
      <FlexStack gap={16} style={{flexWrap: 'wrap', alignItems: 'center'}}>
        <SectionTag label="ORC" />
        <SectionTag label="ORCHD" />
        <SectionWithRateLabel sectionTag="ORC" dateKey={day} sectionId="orchard" />
        <SpecialRateLabel dateKey={day} sectionId="orchard" />
        <SpecialRateLabel isShortForm dateKey="2024-03-03" sectionId="orchard" />
      </FlexStack>
      <TextLink text={t('Change')} onPress={noop} />
    </Stored>
  ),
  'Links in text': () => <HyperlinkInText textContent="The new menu is at https://example.com/menu." fontSize={14} />,
  Availability: () => <UserDayAvailabilityText dayAvailability={{availabilityRange: hours}} />,
};
