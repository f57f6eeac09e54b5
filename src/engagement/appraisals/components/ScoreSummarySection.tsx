import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {getWeighted, type ScoreBlock} from '@/store/engagement/appraisals/appraisalScores';

interface ScoreSummarySectionProps {
  scores: readonly ScoreBlock[];
  includeGoals: boolean;
  /** Marks the score as the final one, and names the reviews that it is taken from. */
  finalScoreText?: string;
}

/** A total score, and below it the scores of its parts. */
export const ScoreSummarySection = ({scores, includeGoals, finalScoreText}: ScoreSummarySectionProps) => {
  const {t} = useTranslation();
  const totalScore = scores.reduce((sum, block) => sum + block.totalScore, 0);
  const totalMaxScore = scores.reduce((sum, block) => sum + block.maxScore, 0);
  const roundedScorePercentage = totalMaxScore ? Math.round((totalScore * 1000) / totalMaxScore) / 10 : 0;
  const values = {roundedScorePercentage, totalScore, totalMaxScore};
  return (
    <View style={styles.summary}>
      <Typography.Subheader role="heading" color={theme.color.navy}>
        {finalScoreText
          ? t('Final Score: {{roundedScorePercentage}}% ({{totalScore}}/{{totalMaxScore}})', values)
          : t('Total Score: {{roundedScorePercentage}}% ({{totalScore}}/{{totalMaxScore}})', values)}
      </Typography.Subheader>
      {finalScoreText ? (
        <Typography.BodyS>
          {t('* The final score is taken from the score of the {{finalScoreText}}.', {finalScoreText})}
        </Typography.BodyS>
      ) : null}
      {scores.map(({title, resultPercentage, totalScore: score, maxScore, sections}) => (
        <View key={title}>
          <View style={styles.row}>
            <Text style={[styles.name, styles.bold]}>{title}</Text>
            <Text style={styles.bold}>{`${resultPercentage}% (${score}/${maxScore})`}</Text>
          </View>
          {sections.map(({sectionName, sectionScore, sectionMaxScore, sectionPercentage}, index) => (
            <View key={index} style={styles.row}>
              <Typography.BodyM style={styles.name}>
                {`${index + 1}. ${sectionName}${includeGoals ? ` (${sectionPercentage}%)` : ''}`}
              </Typography.BodyM>
              <Typography.BodyM>
                {`${includeGoals ? `${getWeighted(sectionScore, sectionMaxScore, sectionPercentage)}% ` : ''}(${sectionScore}/${sectionMaxScore})`}
              </Typography.BodyM>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  summary: {gap: theme.spacing.mini},
  row: {flexDirection: 'row', gap: theme.spacing.mini, paddingVertical: 2},
  name: {flex: 1},
  bold: {fontFamily: theme.fontFamily.bold},
});
