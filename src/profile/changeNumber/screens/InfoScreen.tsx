import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {Button} from '@/common/buttons/Button';
import {useNavigate} from '@/common/hooks/navigation';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {ProfileRoutes} from '@/store/navigation/routes';
import {CodePicture} from '../components/CodePicture';

/** The first step of changing the phone number that the user signs in with. Tells what they need for it. */
export const InfoScreen = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  return (
    <KeyboardScreen style={styles.screen}>
      <CodePicture />
      <Typography.BodyL color={theme.color.navy} style={styles.text}>
        {t('Change the number that you use to log in to Rostiva')}
      </Typography.BodyL>
      <Typography.BodyM style={styles.text}>
        {t('Before continuing, please make sure that you are able to receive verification SMS on the new number.')}
      </Typography.BodyM>
      <Button
        text={t('Continue')}
        onPress={() => navigate(ProfileRoutes.CHANGE_PHONE_NUMBER_INPUT)}
        style={styles.button}
      />
    </KeyboardScreen>
  );
};

const styles = StyleSheet.create({
  screen: {alignItems: 'center'},
  text: {textAlign: 'center'},
  button: {alignSelf: 'stretch', marginTop: 'auto', borderRadius: 8},
});
