import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {ProgressBar} from '@/common/info/ProgressBar';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import type {EngagementChallenge} from '@/model/challenge';
import {
  getChallengeProgressPercentage,
  getOwnProgress,
  getProgressBase,
} from '@/store/engagement/challenges/challengeRules';

interface ChallengeProgressBarProps {
  challenge: EngagementChallenge;
  height?: number;
  /** The colour of the label. */
  color?: string;
}

/** A bar for the progress of a whole challenge, with all of its sections. */
export const ChallengeProgressBar = ({challenge, height = 9, color = theme.color.gray1}: ChallengeProgressBarProps) => {
  const {t} = useTranslation();
  const progress = getOwnProgress(challenge);
  return (
    <ProgressBar
      height={height}
      percentageFilled={Math.min(Math.round(getChallengeProgressPercentage(challenge)), 100)}
      completed={progress >= getProgressBase(challenge)}
    >
      {challenge.EngagementChallengeRule.type === 'PUNCTUALITY_PERCENTAGE' && (
        <Text style={[styles.label, {color}]}>{t('{{currProgress}}% Punctual', {currProgress: progress})}</Text>
      )}
    </ProgressBar>
  );
};

const styles = StyleSheet.create({
  label: {position: 'absolute', alignSelf: 'center', fontSize: theme.fontSizes.nano},
});
