import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {theme} from '../theme';
import {Typography} from '../Typography';
import {kitSpecimens} from './kitSpecimens';

/** Shows every component of the kit in each of its states. Developers look at it, and tests check it. */
export const KitPage = ({more}: {more?: typeof kitSpecimens}) => {
  const {t} = useTranslation();
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {Object.entries({...kitSpecimens, ...more}).map(([name, States]) => (
        <View key={name} style={styles.section} testID={`kit-${name}`}>
          <Typography.LabelS role="heading">{name}</Typography.LabelS>
          <States t={t} />
        </View>
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: theme.color.white},
  content: {padding: 16, gap: 24},
  section: {gap: 12},
});
