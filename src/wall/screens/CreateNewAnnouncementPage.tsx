import {useEffect, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {MultiAttachmentField} from '@/common/files/MultiAttachmentField';
import {useStoredPhotos} from '@/common/files/useStoredPhotos';
import {CheckBox} from '@/common/forms/CheckBox';
import {TextInput} from '@/common/forms/TextInput';
import {useNavigate} from '@/common/hooks/navigation';
import {useSendForm} from '@/common/hooks/useSendForm';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {ActionBar} from '@/common/layout/ActionBar';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {messageOf} from '@/core/apiError';
import {showToast} from '@/core/toast';
import {MAX_SELECTED_IMAGE} from '@/core/uploads';
import {CONTRACT_TYPES} from '@/model/user';
import {pickPhotos} from '@/platform/photos';
import {ProfileRoutes} from '@/store/navigation/routes';
import {resetAnnouncementForm} from '@/store/profile/actions';
import {sltAnnouncementForm} from '@/store/profile/selectors';
import {sltCurrentUserSectionsDict} from '@/store/sections/sectionSelectors';
import {createAnnouncement} from '@/store/wall/actions';

/** The form for a new announcement. It stays open, with all that was filled in, until the service has accepted it. */
export const CreateNewAnnouncementPage = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const navigate = useNavigate();
  const {isSending, send} = useSendForm();
  useEffect(() => void dispatch(resetAnnouncementForm()), [dispatch]);
  const {isChosen, summary, recipients} = useAudience();
  const [message, setMessage] = useState('');
  const [isCompulsory, setIsCompulsory] = useState(false);
  const photos = useStoredPhotos({
    folder: 'Announcements',
    most: MAX_SELECTED_IMAGE,
    tooMany: t('Maximum of 4 images allowed'),
  });

  const choosePhotos = async () => {
    try {
      const chosen = await pickPhotos(photos.selectionLimit);
      if (chosen.length) await photos.add(chosen);
    } catch (error) {
      showToast(messageOf(error));
    }
  };
  const create = () => {
    const attachments = photos.links.length && {attachmentLinks: photos.links};
    send(asker => createAnnouncement.request({...recipients, message, ...attachments, isCompulsory}, asker));
  };

  return (
    <View style={styles.screen}>
      <Touchable
        disabled={isSending}
        onPress={() => navigate(ProfileRoutes.SELECT_ANNOUNCEMENT_GROUP)}
        style={[styles.row, styles.audience, styles.divided]}
      >
        <Icon name="users" size={22} />
        <Text style={styles.text}>{summary}</Text>
        <Icon name="chevron-right" size={22} />
      </Touchable>
      <KeyboardScreen isSending={isSending}>
        <View style={styles.divided}>
          <TextInput
            multiline
            value={message}
            onChangeText={setMessage}
            placeholder={t('What would you like to announce?')}
            style={styles.message}
          />
        </View>
        <View style={[styles.photos, styles.divided]}>
          <MultiAttachmentField {...photos.field} handleUploadAttachment={choosePhotos} />
        </View>
        <View style={styles.row}>
          <Text style={[styles.text, {color: isCompulsory ? theme.color.turquoise : theme.color.gray1}]}>
            {t('Acknowledgement is compulsory')}
          </Text>
          <CheckBox
            checked={isCompulsory}
            onPress={setIsCompulsory}
            accessibilityLabel={t('Acknowledgement is compulsory')}
            style={styles.box}
          />
        </View>
        <Typography.BodyS>
          {t(
            'Staff will be shown the announcement during Clock-in or Clock-out and they must acknowledge it to continue.',
          )}
        </Typography.BodyS>
      </KeyboardScreen>
      <ActionBar
        text={isSending ? t('Processing...') : t('Create')}
        disabled={!message || !isChosen || photos.isUploading || isSending}
        onPress={create}
      />
    </View>
  );
};

/** Returns the people who get the announcement, also in words: "Part Timers in Orchard, Tampines". */
const useAudience = () => {
  const {t} = useTranslation();
  const {currContractTypes, currSectionIds} = useTypedSelector(sltAnnouncementForm);
  const sections = useTypedSelector(sltCurrentUserSectionsDict);
  const [contractType, ...others] = currContractTypes;
  const only = others.length ? undefined : contractType;
  const groups = {[CONTRACT_TYPES.PARTTIME]: t('Part Timers'), [CONTRACT_TYPES.FULLTIME]: t('Full Timers')};
  // a section that has been archived meanwhile is not among them
  const names = currSectionIds.flatMap(id => sections[id]?.name ?? []);
  const isChosen = currContractTypes.length > 0 && currSectionIds.length > 0;
  return {
    isChosen,
    summary: isChosen ? `${only ? groups[only] : t('All Staff')} in ${names.join(', ')}` : t('Select Group'),
    recipients: {sectionIds: currSectionIds, ...(only && {contractType: only})},
  };
};

const {color, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  row: {flexDirection: 'row', alignItems: 'center', gap: spacing.mini, minHeight: 52},
  audience: {paddingHorizontal: spacing.medium},
  divided: {borderBottomWidth: 2, borderColor: color.gray4},
  photos: {paddingBottom: spacing.mini},
  text: {flex: 1},
  message: {minHeight: 120, textAlignVertical: 'top'},
  box: {justifyContent: 'flex-end'},
});
