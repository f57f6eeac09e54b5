import {Trans, useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {Bold} from '@/common/Bold';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import type {EngagementChallenge} from '@/model/challenge';

/** Tells how many days the user must work to get the reward. */
export const MinimumQualifierText = ({challenge}: {challenge: EngagementChallenge}) => {
  const {t} = useTranslation();
  return (
    <Text style={styles.text}>
      <Trans
        t={t}
        i18nKey="To qualify for the reward, aim for <1>a minimum of {{minWorkingDays}} working days!</1> "
        values={{minWorkingDays: challenge.EngagementChallengeRule.minWorkingDays}}
        components={{1: <Bold />}}
      />
    </Text>
  );
};

const styles = StyleSheet.create({text: {fontSize: theme.fontSizes.milli, color: theme.color.gray1}});
