import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {BUTTON_SIZES, Button} from '@/common/buttons/Button';
import {TextInput} from '@/common/forms/TextInput';
import {useNavigate} from '@/common/hooks/navigation';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {Findable} from '@/platform/views/Findable';
import {onEmailLogin} from '@/store/auth/signIn';
import {AuthRoutes} from '@/store/navigation/routes';
import type {Dispatch} from '@/store/storeAccess';

/** Signs in with an e-mail address and a password. */
export const EnterEmail = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const dispatch = useDispatch<Dispatch>();
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  return (
    <KeyboardScreen isBare>
      <Typography.Subheader role="heading" color={theme.color.navy}>
        {t('Use your email and password to continue')}
      </Typography.Subheader>
      <Findable isField label="EmailInput">
        <TextInput
          value={email}
          onChangeText={setEmail}
          keyboardType="email-address"
          autoComplete="email"
          autoCapitalize="none"
          placeholder={t('Email')}
          style={styles.field}
        />
      </Findable>
      <Findable isField label="PasswordInput">
        <TextInput
          value={password}
          onChangeText={setPassword}
          secureTextEntry
          autoComplete="current-password"
          placeholder={t('Password')}
          style={styles.field}
        />
      </Findable>
      <Findable label="LoginButton">
        <Button
          text={t('Log In')}
          size={BUTTON_SIZES.MEDIUM}
          onPress={() => {
            if (email && password) void dispatch(onEmailLogin(email, password));
          }}
        />
      </Findable>
      <Findable label="PhoneNumberLink">
        <TextLink
          text={t('Tap to login with your phone number instead')}
          onPress={() => navigate(AuthRoutes.ENTERNUMBER)}
        />
      </Findable>
    </KeyboardScreen>
  );
};

const styles = StyleSheet.create({field: {borderBottomWidth: 1, borderColor: theme.color.gray3}});
