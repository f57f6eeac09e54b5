import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import type {EngagementChallenge} from '@/model/challenge';
import {
  getNumOfSectionsAchievingGoal,
  isMultipleSectionSalesChallenge,
  participantOf,
} from '@/store/engagement/challenges/challengeRules';
import {getChallengeOverallText} from '@/store/engagement/challenges/challengeTexts';

interface MilestoneLabelProps {
  challenge: EngagementChallenge;
  /** 0 before the first one. */
  participantMilestone: number;
  numOfMilestones: number;
  isGreyedOut?: boolean;
  isQualified?: boolean;
}

const {color, fontSizes, spacing} = theme;

/** Names the milestone that the user has reached: yellow on the way, turquoise for the last one. */
export const MilestoneLabel = ({
  challenge,
  participantMilestone,
  numOfMilestones,
  isGreyedOut = false,
  isQualified = true,
}: MilestoneLabelProps) => {
  const {t} = useTranslation();
  const hasMilestone = participantMilestone !== 0 && isQualified;
  const isBySection = isMultipleSectionSalesChallenge(challenge);
  const sections = getNumOfSectionsAchievingGoal(participantOf(challenge));
  const isAllReached = isBySection
    ? sections.numOfSectionsAchievingGoal === sections.totalNumOfParticipatingSections
    : numOfMilestones > 0 && participantMilestone === numOfMilestones;
  const reached = isBySection
    ? getChallengeOverallText(challenge, t)
    : t('Milestone {{ participantMilestone }} Achieved', {participantMilestone});
  return (
    <View
      style={[
        styles.label,
        hasMilestone ? {backgroundColor: isAllReached ? color.turquoise : color.yellow} : styles.none,
        isGreyedOut && styles.greyedOut,
      ]}
    >
      <Text style={[styles.text, !hasMilestone && styles.noneText]}>{hasMilestone ? reached : t('No Milestone')}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  label: {
    minWidth: 118,
    paddingVertical: 3,
    paddingHorizontal: spacing.tiny,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: 'transparent',
  },
  none: {borderColor: color.gray3, backgroundColor: color.white},
  greyedOut: {backgroundColor: color.gray4},
  text: {textAlign: 'center', fontSize: fontSizes.nano, lineHeight: 14},
  noneText: {color: color.gray1},
});
