import {StyleSheet, View} from 'react-native';
import {FramedInput} from '@/common/forms/FramedInput';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {AppraisalQuestionFieldType, type AppraisalQuestion, type ScorePoint} from '@/model/appraisal';
import {RadioGroup, RadioGroupDirection} from './RadioGroup';

interface AppraisalFormFieldProps {
  content: AppraisalQuestion;
  scoreScale: readonly ScorePoint[];
  value?: string;
  onChangeFn: (value: string) => void;
  error?: string;
  disabled?: boolean;
}

/** The answer to a question of a review: a number of the rating scale, or a text. */
export const AppraisalFormField = ({
  content: {question, fieldType, placeholder},
  scoreScale,
  value = '',
  onChangeFn,
  error,
  disabled = false,
}: AppraisalFormFieldProps) => (
  <View>
    {fieldType === AppraisalQuestionFieldType.RADIO && (
      <RadioGroup
        accessibilityLabel={question}
        direction={RadioGroupDirection.ROW}
        items={scoreScale.map(({scoreNumber}) => {
          const number = String(scoreNumber);
          return {key: number, value: number, label: number};
        })}
        value={value}
        disabled={disabled}
        onChange={onChangeFn}
      />
    )}
    {fieldType === AppraisalQuestionFieldType.TEXT && (
      <FramedInput
        multiline
        accessibilityLabel={question}
        value={value}
        onChangeText={onChangeFn}
        editable={!disabled}
        placeholder={disabled ? undefined : (placeholder ?? undefined)}
        textStyle={[styles.text, !disabled && styles.roomy]}
      />
    )}
    {error ? <Text style={styles.error}>{error}</Text> : null}
  </View>
);

const {color, fontSizes} = theme;
const styles = StyleSheet.create({
  text: {textAlignVertical: 'top', fontSize: fontSizes.base},
  roomy: {minHeight: 90},
  error: {marginTop: theme.spacing.micro, fontSize: fontSizes.milli, color: color.red},
});
