import {Trans, useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Bold} from '@/common/Bold';
import {GenericModal} from '@/common/modals/GenericModal';
import {EmptyCheck} from '@/common/pictures/EmptyCheck';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {WEB_APP_ADDRESS} from '@/core/webPages';

/** Tells owners that further settings are to be found in the web app. */
export const MoreSettingsModal = ({closeModal}: {closeModal: () => void}) => {
  const {t} = useTranslation();
  return (
    <GenericModal closeModal={closeModal} buttonText={t('Close')}>
      <Typography.BodyL color={theme.color.navy} style={styles.text}>
        {t('Discover more settings on {{webApp}}', {webApp: WEB_APP_ADDRESS})}
      </Typography.BodyL>
      <View style={styles.picture}>
        <EmptyCheck />
      </View>
      <Typography.BodyM style={styles.text}>
        <Trans
          t={t}
          i18nKey="To further personalise settings such as <2>overtime</2> and <5>advanced rounding rules,</5> log into {{webApp}} on your computer and go <8>to Settings</8>"
          values={{webApp: WEB_APP_ADDRESS}}
          components={{
            2: <Bold />,
            5: <Bold />,
            8: <Text style={{fontFamily: theme.fontFamily.mediumItalic, fontStyle: 'italic'}} />,
          }}
        />
      </Typography.BodyM>
    </GenericModal>
  );
};

const styles = StyleSheet.create({text: {textAlign: 'center'}, picture: {alignItems: 'center'}});
