import {Trans, useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import type {EngagementChallengeRuleType, ManualChallengeProgress, EngagementChallenge} from '@/model/challenge';
import {getOwnProgress, participantOf, trackedOf} from '@/store/engagement/challenges/challengeRules';

const sentences: {readonly [Type in EngagementChallengeRuleType]?: string} = {
  NUMBER_OF_SHIFTS: 'You have <2>attended {{participantProgress}} shifts.</2> ',
  NUMBER_OF_SHIFTSLOT_CICO: 'You have currently <2>clocked in and out for {{participantProgress}} shifts.</2> ',
  PUNCTUALITY: 'You are currently punctual for <2>{{participantProgress}} shifts</2>.',
  PUNCTUALITY_PERCENTAGE: 'You are currently <2>{{participantProgress}}% punctual.</2> ',
  PUNCTUALITY_PERCENTAGE_DAYS:
    'You currently are <2>{{participantProgress}}% punctual ({{punctualDaysChallengeProgress}} punctual days out of {{punctualDaysTotalWorkingDays}} working days).</2> ',
  WORK_HOURS: '<0>You have currently completed </0><1>{{participantProgress}} worked hours.</1>',
};

/** For goals that a manager decides on: the text for a goal without a proof, and for one that needs a proof. */
const manualSentences = {
  ONGOING: ['Get started on the goal!', "Let's get started on the goal and submit your proof!"],
  ACCEPTED: ['Congrats!', 'Your proof submission has been <2>approved</2>!'],
  REJECTED: [
    'Your proof submission has been <2>rejected</2>. Please resubmit your proof.\n\nReason:\n',
    'Your proof submission has been <2>rejected</2>. Please resubmit your proof.\n\nReason:\n',
  ],
  ENDED: [
    'The challenge has ended. Hang tight for the outcome.',
    'Oops! The challenge has ended. You did not submit your proof.',
  ],
  IN_REVIEW: ['Hang tight for the outcome.', 'Your proof submission is <1>in review</1>. Hang tight for the outcome!'],
} as const satisfies Record<ManualChallengeProgress, readonly [proofless: string, proved: string]>;
const manualSentenceOf = (
  progress: ManualChallengeProgress,
  {status, EngagementChallengeRule}: EngagementChallenge,
) => {
  const [proofless, proved] = manualSentences[progress];
  if (EngagementChallengeRule.proofType !== 'NONE') return proved;
  return progress === 'IN_REVIEW' && status === 'ENDED' ? manualSentences.ENDED[0] : proofless;
};

/** Tells the user's progress in a sentence. */
export const ProgressText = ({challenge}: {challenge: EngagementChallenge}) => {
  const {t} = useTranslation();
  const participant = participantOf(challenge);
  const {type} = challenge.EngagementChallengeRule;
  const {PROGRESS: progress, PUNCTUAL_DAYS_COUNT = 0, TOTAL_WORKING_DAYS = 0} = trackedOf(participant, type);
  const isManual = type === 'MANUAL';
  const sentence = isManual ? progress && manualSentenceOf(progress, challenge) : sentences[type];
  if (!sentence) return null;
  const verdict =
    (isManual && progress === 'ACCEPTED' && styles.accepted) ||
    (isManual && progress === 'REJECTED' && styles.rejected);
  const bold = <Text style={[styles.bold, verdict]} />;
  return (
    <Text style={styles.text}>
      <Trans
        t={t}
        i18nKey={sentence}
        values={{
          participantProgress: getOwnProgress(challenge),
          punctualDaysChallengeProgress: PUNCTUAL_DAYS_COUNT,
          punctualDaysTotalWorkingDays: TOTAL_WORKING_DAYS,
        }}
        components={{0: <Text />, 1: bold, 2: bold}}
      />
      {progress === 'REJECTED' && participant?.ManualChallengeProof?.rejectionRemarks}
    </Text>
  );
};

const {color, fontFamily, fontSizes} = theme;
const styles = StyleSheet.create({
  text: {fontSize: fontSizes.milli, color: color.gray1},
  bold: {fontFamily: fontFamily.bold},
  accepted: {color: color.turquoise},
  rejected: {color: color.red},
});
