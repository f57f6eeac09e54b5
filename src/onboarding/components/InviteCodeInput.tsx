import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {AlertText} from '@/common/AlertText';
import {Button} from '@/common/buttons/Button';
import {FramedInput} from '@/common/forms/FramedInput';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {getPlatform} from '@/platform/platform';
import {Findable} from '@/platform/views/Findable';
import {requestJoinOrg} from '@/store/onboarding/actions';
import {recordJoinStep} from '@/store/onboarding/noOrgEpics';
import {sltErrorMessage, sltIsJoinOrgRequestLoading} from '@/store/onboarding/selectors';
import type {Dispatch} from '@/store/storeAccess';

const LONGEST = 30;

/** Asks to join a team by its invite code, which is sent exactly as it was typed. */
export const InviteCodeInput = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const errorMessage = useTypedSelector(sltErrorMessage);
  const isSending = useTypedSelector(sltIsJoinOrgRequestLoading);
  const [inviteCode, setInviteCode] = useState('');
  const send = () => {
    dispatch(recordJoinStep('InviteCodeInput', 'Join Org Request sent with invite code'));
    dispatch(requestJoinOrg.request({inviteCode}));
  };
  return (
    <View style={styles.block}>
      <Text style={styles.label}>{' Invite code'}</Text>
      <FramedInput
        multiline
        value={inviteCode}
        onChangeText={setInviteCode}
        maxLength={LONGEST}
        placeholder={t('Invite Code')}
        // on Android this keyboard suggests no words
        keyboardType={getPlatform() === 'android' ? 'visible-password' : 'default'}
        style={errorMessage ? styles.refused : undefined}
      />
      {errorMessage ? <AlertText style={styles.error}>{` ${t(errorMessage)}`}</AlertText> : null}
      <Findable label="InviteCodeButton">
        <Button
          text={t('Send request to join')}
          disabled={!inviteCode || isSending}
          onPress={send}
          style={styles.button}
        />
      </Findable>
    </View>
  );
};

const {color, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  block: {alignSelf: 'stretch', gap: spacing.micro},
  label: {color: color.gray1},
  refused: {borderColor: color.red},
  error: {fontSize: fontSizes.milli},
  button: {alignSelf: 'center', marginTop: spacing.mini, paddingHorizontal: spacing.small, borderRadius: 8},
});
