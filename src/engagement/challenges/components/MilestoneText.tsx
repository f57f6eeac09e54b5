import type {TFunction} from 'i18next';
import {useTranslation} from 'react-i18next';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import type {EngagementChallenge} from '@/model/challenge';
import {
  getIsMinimumQualifierHit,
  getParticipantMilestone,
  isMultipleSectionSalesChallenge,
  participantOf,
  tiersOf,
  trackedOf,
} from '@/store/engagement/challenges/challengeRules';
import {getChallengeOverallText} from '@/store/engagement/challenges/challengeTexts';

const milestoneTextOf = (challenge: EngagementChallenge, t: TFunction) => {
  const {type, proofType} = challenge.EngagementChallengeRule;
  const participantMilestone = getParticipantMilestone(challenge);
  const achieved = participantMilestone
    ? t('Milestone {{ participantMilestone }} Achieved', {participantMilestone})
    : t('No Milestone Achieved');
  if (!getIsMinimumQualifierHit({challenge})) return t('No Milestone Achieved');
  if (tiersOf(challenge).length === 1 || type === 'GOOGLE_REVIEW' || isMultipleSectionSalesChallenge(challenge)) {
    return getChallengeOverallText(challenge, t);
  }
  switch (type === 'MANUAL' && trackedOf(participantOf(challenge), type).PROGRESS) {
    case 'REJECTED':
      return t('Proof Submission Rejected');
    case 'IN_REVIEW':
      return proofType === 'NONE' ? t('No Milestone Achieved') : t('Proof Submission In Review');
    case 'ONGOING':
      return t('No Milestone Achieved');
    default:
      return achieved;
  }
};

/** The milestone that the user has reached, or the state of their proof, on the card of a challenge. */
export const MilestoneText = ({challenge}: {challenge: EngagementChallenge}) => {
  const {t} = useTranslation();
  const text = milestoneTextOf(challenge, t);
  const {color, fontFamily, fontSizes} = theme;
  const isRejected = text === t('Proof Submission Rejected');
  return (
    <Text
      style={{
        flexShrink: 1,
        textAlign: 'right',
        fontFamily: fontFamily.bold,
        fontSize: fontSizes.milli,
        color: isRejected ? color.red : color.gray2,
      }}
    >
      {text}
    </Text>
  );
};
