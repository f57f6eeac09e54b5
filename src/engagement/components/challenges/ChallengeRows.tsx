import {useTranslation} from 'react-i18next';
import {BorderedRowItem} from '../../../common/BorderedRowItem';
import {HyperlinkInText} from '../../../common/labels/HyperlinkInText';
import {Typography} from '../../../common/Typography';
import {dateDisplay} from '../../../core/dates';
import {useTypedSelector} from '../../../core/storeAccess';
import {makeOrgMomenttz} from '../../../store/selectors/orgTime';
import {tiersOf} from '../../state/challengeRules';
import type {EngagementChallenge} from '../../state/challenges';
import {getGoalText} from '../../state/challengeTexts';

interface ChallengeRowsProps {
  challenge: EngagementChallenge;
  /** Where the challenge is measured by section: their names. */
  sections?: string;
}

/** What a challenge asks for, and when. */
export const ChallengeRows = ({challenge, sections}: ChallengeRowsProps) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {description, startedAt, endedAt, actualEndedAt} = challenge;
  const timeOf = (time: string) => momenttz(time).format('DD MMM YYYY | HH:mm');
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
