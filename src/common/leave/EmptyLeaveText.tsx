import {useTranslation} from 'react-i18next';
import {View} from 'react-native';
import {HelpArticleLinks} from '@/core/webPages';
import {openAddress} from '@/platform/links';
import {sltIsOwner} from '@/store/auth/selectors';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {TextLink} from '../TextLink';
import {Typography} from '../Typography';

/** Explains where leave types come from, to somebody who has hardly any to choose from. */
export const EmptyLeaveText = () => {
  const {t} = useTranslation();
  const isOwner = useTypedSelector(sltIsOwner);
  return (
    <View>
      <Typography.LabelM>{t('Do not see the leave you are looking for?')}</Typography.LabelM>
      <Typography.BodyS>
        {isOwner
          ? t('You can set up leaves for yourself and your staff from Rostiva web app.')
          : t('Please ask HR or owner to setup relevant leave types for you to apply.')}
      </Typography.BodyS>
      {isOwner && (
        <TextLink
          text={t('Learn how to setup here')}
          onPress={() => void openAddress(HelpArticleLinks.LEAVE_SETUP_GUIDE)}
        />
      )}
    </View>
  );
};
