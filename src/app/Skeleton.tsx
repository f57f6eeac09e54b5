import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Text} from '../common/Text';
import {theme} from '../common/theme';
import {useConnectivity} from '../common/useConnectivity';

/** The root navigator. Until there is a sign-in it tells whether the service answers. */
export const Skeleton = () => {
  const {t} = useTranslation();
  const connected = useConnectivity();
  return (
    <View style={styles.screen}>
      <Text style={styles.name}>Rostiva</Text>
      <Text>{connected ? t('Connected to internet') : 'No internet detected, retrying...'}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, justifyContent: 'center', alignItems: 'center', backgroundColor: theme.color.white},
  name: {fontSize: 32, color: theme.color.turquoise},
});
