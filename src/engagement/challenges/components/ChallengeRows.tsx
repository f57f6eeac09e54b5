import {useTranslation} from 'react-i18next';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {BorderedRowItem} from '@/common/info/BorderedRowItem';
import {HyperlinkInText} from '@/common/labels/HyperlinkInText';
import {Typography} from '@/common/Typography';
import {dateDisplay, dateTimeDisplay} from '@/core/dates';
import type {EngagementChallenge} from '@/model/challenge';
import {tiersOf} from '@/store/engagement/challenges/challengeRules';
import {getGoalText} from '@/store/engagement/challenges/challengeTexts';
import {makeOrgMomenttz} from '@/store/profile/orgTime';

interface ChallengeRowsProps {
  challenge: EngagementChallenge;
  /** The names of the sections, for a challenge that is measured by section. */
  sections?: string;
}

/** The goal, description and dates of a challenge. */
export const ChallengeRows = ({challenge, sections}: ChallengeRowsProps) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {description, startedAt, endedAt, actualEndedAt} = challenge;
  const timeOf = (time: string) => dateTimeDisplay(momenttz(time), ' | ');
  const isGeneric = sections === undefined && tiersOf(challenge).length > 1;
  return (
    <>
      <BorderedRowItem header={t('Goal')} content={getGoalText({challenge, t, isGeneric})} />
      {sections !== undefined && <BorderedRowItem header={t('Section')} content={sections} />}
      <BorderedRowItem
        header={t('Description')}
        content={
          description ? <HyperlinkInText textContent={description} fontSize={14} /> : t('No description provided')
        }
      />
      <BorderedRowItem header={t('Start Date')} content={timeOf(startedAt)} />
      <BorderedRowItem
        header={t('End Date')}
        content={
          <>
            <Typography.BodyM>{timeOf(endedAt)}</Typography.BodyM>
            {actualEndedAt ? (
              <Typography.BodyM>{`${t('Manually ended on ')}${dateDisplay(momenttz(actualEndedAt))}`}</Typography.BodyM>
            ) : null}
          </>
        }
      />
    </>
  );
};
