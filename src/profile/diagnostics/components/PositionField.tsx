import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import type {Position} from '@/platform/location';
import {DiagnosticDataField} from './DiagnosticDataField';

/** A millionth of a degree is a hand's breadth. */
const roundSixDp = (value: number) => Math.round(value * 1_000_000) / 1_000_000;

/** Where the phone thinks it is, or why it does not know. */
export const PositionField = ({positionError, position}: {positionError?: string; position?: Position}) => {
  const {t} = useTranslation();
  return (
    <View style={styles.box}>
      {positionError ? <Text>{positionError}</Text> : null}
      {position && (
        <>
          <DiagnosticDataField name={t('Latitude')} value={String(roundSixDp(position.latitude))} />
          <DiagnosticDataField name={t('Longitude')} value={String(roundSixDp(position.longitude))} />
          <DiagnosticDataField name={t('Accuracy')} value={String(roundSixDp(position.accuracy ?? -1))} />
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  box: {padding: theme.spacing.mini, borderRadius: 8, backgroundColor: theme.color.gray5},
});
