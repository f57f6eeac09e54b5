import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {Findable} from '@/platform/views/Findable';
import {authStateChange} from '@/store/auth/actions';
import {AUTH_STATES} from '@/store/auth/authState';
import {sltAuthState} from '@/store/auth/selectors';
import {isErrorAuthState} from '@/store/auth/signIn';
import {TextInput} from '../forms/TextInput';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {Icon} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';

const LENGTH = 6;

/** The field for a one-time code. There is no button: the last digit sends the code. */
export const OtpCodeInput = ({onFulfill}: {onFulfill?: (code: string) => void}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const state = useTypedSelector(sltAuthState);
  const [code, setCode] = useState('');
  const isRefused = state === AUTH_STATES.ERROR_INCORRECT_OTP;

  const change = (text: string) => {
    const digits = text.replace(/\D/g, '').slice(0, LENGTH);
    if (digits === code) return;
    setCode(digits);
    if (digits.length === LENGTH) onFulfill?.(digits);
    else if (isRefused) dispatch(authStateChange({state: AUTH_STATES.SMS_SENT}));
  };

  return (
    <View>
      <Findable isField label="AuthCodeInput">
        <TextInput
          autoFocus
          value={code}
          onChangeText={change}
          keyboardType="number-pad"
          autoComplete="one-time-code"
          maxLength={LENGTH}
          accessibilityLabel={t('6-digit code')}
          style={[styles.input, isErrorAuthState(state) && styles.refused]}
        />
      </Findable>
      {isRefused && (
        <View role="alert" style={styles.note}>
          <Icon name="info" size={16} color={theme.color.red} />
          <Text style={styles.noteText}>{t('The OTP you entered is not valid. Please try again.')}</Text>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  input: {
    minHeight: 60,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: theme.color.gray3,
    textAlign: 'center',
    fontSize: theme.fontSizes.tera,
    letterSpacing: 14,
  },
  refused: {borderColor: theme.color.red, outlineColor: theme.color.red},
  note: {flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: theme.spacing.tiny},
  noteText: {flexShrink: 1, color: theme.color.red},
});
