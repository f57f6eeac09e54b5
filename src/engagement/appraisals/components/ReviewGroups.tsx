import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Divider} from '@/common/Divider';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {noop} from '@/core/values';
import type {ScorePoint} from '@/model/appraisal';
import {isMissing, type ReviewAnswers, type getReviewGroups} from '@/store/engagement/appraisals/appraisalForm';
import {AppraisalFormField} from './AppraisalFormField';

interface ReviewGroupsProps {
  groups: ReturnType<typeof getReviewGroups>;
  scoreScale: readonly ScorePoint[];
  answers: ReviewAnswers;
  /** Without it the answers can't be changed. */
  onChange?: (key: string, answer: string) => void;
  /** Marks the mandatory questions without an answer. */
  isChecked?: boolean;
  /** Gets the view of each question, so that the form can scroll to it. */
  onPlace?: (key: string, view: View | null) => void;
}

/** The questions of a review with their answers, group by group. */
export const ReviewGroups = ({
  groups,
  scoreScale,
  answers,
  onChange,
  isChecked = false,
  onPlace = noop,
}: ReviewGroupsProps) => {
  const {t} = useTranslation();
  return groups.map(({title, items}) => (
    <View key={title} style={styles.group}>
      <Divider />
      <Typography.Subheader role="heading" color={theme.color.navy}>
        {title}
      </Typography.Subheader>
      {items.map(({heading, questions}, index) => (
        <View key={index} style={styles.group}>
          <Text style={styles.heading}>{heading}</Text>
          {questions.map(question => (
            <View key={question.key} ref={view => onPlace(question.key, view)} style={styles.question}>
              <Text>
                {question.question}
                {onChange && question.mandatory ? <Text style={styles.mark}> *</Text> : null}
              </Text>
              <AppraisalFormField
                content={question}
                scoreScale={scoreScale}
                value={answers[question.key]}
                onChangeFn={answer => onChange?.(question.key, answer)}
                disabled={!onChange}
                error={isChecked && isMissing(question, answers) ? t('This field is required.') : undefined}
              />
            </View>
          ))}
        </View>
      ))}
    </View>
  ));
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  group: {gap: spacing.regular},
  heading: {fontFamily: fontFamily.bold, fontSize: fontSizes.kilo},
  question: {gap: spacing.tiny},
  mark: {fontFamily: fontFamily.bold, color: color.red},
});
