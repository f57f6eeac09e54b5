import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {TextLink} from '../../common/TextLink';
import {theme} from '../../common/theme';
import {Typography} from '../../common/Typography';

/** Stands in place of what is not known, among what is. */
export const NotLoaded = ({text, retry}: {text: string; retry: () => void}) => {
  const {t} = useTranslation();
  return (
    <View style={styles.row}>
      <Typography.BodyM style={styles.text}>{text}</Typography.BodyM>
      <TextLink text={t('Try again')} onPress={retry} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: theme.spacing.mini, padding: theme.spacing.small},
  text: {flex: 1},
});
