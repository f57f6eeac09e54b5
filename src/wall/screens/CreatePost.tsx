import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {MultiAttachmentFieldWithCamera} from '@/common/files/MultiAttachmentField';
import {useStoredPhotos} from '@/common/files/useStoredPhotos';
import {FramedInput} from '@/common/forms/FramedInput';
import {useCloseForm, useNavigate} from '@/common/hooks/navigation';
import {useAnswerKey} from '@/common/hooks/useAnswerKey';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {ActionBar} from '@/common/layout/ActionBar';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {WallRoutes} from '@/store/navigation/routes';
import {sltCurrentUserSectionsDict} from '@/store/sections/sectionSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {createPost, markWallViewed} from '@/store/wall/wallPostOperations';
import {ORG_WIDE_OPTION} from './SelectSectionForPost';

const MOST_PHOTOS = 10;

/** The form for a new post. It stays open, with all that was filled in, until the service has accepted it. */
export const CreatePost = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const navigate = useNavigate();
  const close = useCloseForm();
  const sections = useTypedSelector(sltCurrentUserSectionsDict);
  const [message, setMessage] = useState('');
  const [sectionId, setSectionId] = useState<string | null>(null);
  const answerTo = useAnswerKey<string>(setSectionId);
  const [isSending, setIsSending] = useState(false);
  const photos = useStoredPhotos({
    folder: 'WallPost',
    most: MOST_PHOTOS,
    tooMany: t('Maximum of 10 images allowed'),
  });

  const submit = async () => {
    setIsSending(true);
    const outcome = await dispatch(
      createPost({
        sectionId: sectionId === ORG_WIDE_OPTION.id ? null : sectionId,
        content: message,
        imageLinks: photos.links,
      }),
    );
    setIsSending(false);
    if (!createPost.fulfilled.match(outcome)) return;
    close();
    void dispatch(markWallViewed());
  };
  const audience = sectionId && (sections[sectionId]?.name ?? ORG_WIDE_OPTION.name);
  return (
    <View style={styles.screen}>
      <KeyboardScreen isSending={isSending}>
        <View style={styles.field}>
          <Label text={t('Photos')} />
          <Typography.BodyS>
            {t('Post up to 10 photos. Supported file formats: .JPEG, .PNG. Max file size is 5 MB per photo')}
          </Typography.BodyS>
          <MultiAttachmentFieldWithCamera {...photos.field} />
        </View>
        <View style={styles.field}>
          <Label isRequired text={t('Message')} />
          <FramedInput
            multiline
            value={message}
            onChangeText={setMessage}
            placeholder={t("What's happening?")}
            accessibilityLabel={t('Message')}
            textStyle={styles.message}
          />
        </View>
        <View style={styles.field}>
          <Label isRequired text={t('Select Section')} />
          <Touchable
            onPress={() => navigate(WallRoutes.SELECT_SECTION, {selectedSectionId: sectionId, answerTo})}
            style={styles.audience}
          >
            <Text style={styles.text}>{audience || t('Select Section')}</Text>
            <Icon name="chevron-down" size={20} />
          </Touchable>
        </View>
      </KeyboardScreen>
      <ActionBar
        text={isSending ? t('Processing...') : t('Post')}
        disabled={!message || !sectionId || photos.isUploading || isSending}
        onPress={() => void submit()}
      />
    </View>
  );
};

const Label = ({text, isRequired}: {text: string; isRequired?: boolean}) => (
  <Typography.LabelM color={theme.color.gray1}>
    {text}
    {isRequired && <Text style={styles.mark}> *</Text>}
  </Typography.LabelM>
);

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  field: {gap: spacing.tiny},
  mark: {fontFamily: fontFamily.bold, color: color.red},
  message: {minHeight: 120, textAlignVertical: 'top'},
  audience: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 50,
    paddingHorizontal: spacing.mini,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.gray3,
  },
  text: {flex: 1},
});
