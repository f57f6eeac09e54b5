import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import type {Position} from '@/platform/location';
import {DiagnosticDataField} from './DiagnosticDataField';

/** Rounds to a millionth of a degree, which is about a hand's breadth. */
const roundSixDp = (value: number) => Math.round(value * 1_000_000) / 1_000_000;

/** Shows the position that the phone reports, or why it has none. */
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
