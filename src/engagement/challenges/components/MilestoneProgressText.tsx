import type {TFunction} from 'i18next';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {Bold} from '@/common/Bold';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import type {EngagementChallengeRuleType, EngagementChallenge} from '@/model/challenge';
import {tiersOf} from '@/store/engagement/challenges/challengeRules';

const encouragements: {readonly [Type in EngagementChallengeRuleType]?: string} = {
  PUNCTUALITY: 'Continue being punctual',
  PUNCTUALITY_PERCENTAGE: 'Continue being punctual',
  PUNCTUALITY_PERCENTAGE_DAYS: 'Continue being punctual',
  NUMBER_OF_SHIFTSLOT_CICO: 'Continue to attend your shifts',
  WORK_HOURS: 'Continue to complete your work hours',
  SALES: 'Continue working hard',
};

/** The text that follows the milestone: praise for the last one, encouragement to reach the next. */
const outlook = (type: EngagementChallengeRuleType, isLast: boolean, t: TFunction) => {
  const encouragement = t(encouragements[type] ?? '');
  if (isLast) return `${t('You have achieved the last milestone. Wonderful job! ')}${encouragement}!`;
  const note =
    type === 'NUMBER_OF_SHIFTSLOT_CICO'
      ? `\n\n${t('Remember to clock in and clock out of each shift to consider it as an attended shift.')}`
      : '';
  return `${encouragement}${t(' to achieve higher milestones!')}${note}`;
};

interface MilestoneProgressTextProps {
  challenge: EngagementChallenge;
  participantMilestone: number;
}

/** Praises the milestone that the user has reached. A challenge with a single milestone has no such text. */
export const MilestoneProgressText = ({challenge, participantMilestone}: MilestoneProgressTextProps) => {
  const {t} = useTranslation();
  const {type} = challenge.EngagementChallengeRule;
  const {length} = tiersOf(challenge);
  const isManual = type === 'MANUAL';
  if (length < 2 || !(isManual || encouragements[type])) return null;
  if (!participantMilestone)
    return isManual ? null : <Text style={styles.text}>{`${t(encouragements[type] ?? '')}!`}</Text>;
  return (
    <Text style={styles.text}>
      <Bold>{t('Milestone {{ participantMilestone }} achieved!', {participantMilestone})}</Bold>
      {!isManual && ` ${outlook(type, participantMilestone >= length, t)}`}
    </Text>
  );
};

const styles = StyleSheet.create({text: {fontSize: theme.fontSizes.milli, color: theme.color.gray1}});
