import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {ProfilePic} from '@/common/avatars/ProfilePic';
import {Divider} from '@/common/Divider';
import {ModalPickerImageCamera} from '@/common/files/ModalPickerImageCamera';
import {FormInput, type FormInputProps} from '@/common/forms/FormInput';
import {TextLink} from '@/common/TextLink';
import {Typography} from '@/common/Typography';
import {changePhoto, type Photo} from '@/platform/photos';
import {LanguagePicker} from './LanguagePicker';

interface ProfileField extends FormInputProps {
  key: string;
  value: string;
}
interface EditProfileFormProps {
  fields: readonly ProfileField[];
  editable: boolean;
  photoURL?: string | null;
  /** Its initials are shown when there is no picture. */
  name?: string;
  /** Called at each change, with the one field that changed and its new value. */
  updateFields: (change: Record<string, string>) => void;
  navigateToChangePhoneNumber?: () => void;
  header?: string;
}

const WIDTH = 500;

/** The body of the forms for a person's and an organisation's profile. The screen keeps the values and saves them. */
export const EditProfileForm = ({
  fields,
  editable,
  photoURL,
  name,
  updateFields,
  navigateToChangePhoneNumber,
  header,
}: EditProfileFormProps) => {
  const {t} = useTranslation();
  const [isPicking, setIsPicking] = useState(false);
  const pickPicture = () => setIsPicking(true);

  const takePicture = async ([photo]: readonly Photo[]) => {
    if (photo) updateFields({photoURL: await changePhoto(photo.uri, {width: WIDTH})});
  };

  const fieldOf = ({key, ...field}: ProfileField) => {
    const {label, value} = field;
    const change = (text: string) => updateFields({[key]: text});
    if (editable && key === 'phoneNumber' && navigateToChangePhoneNumber) {
      return (
        <View key={key}>
          <FormInput label={label} value={value} editable={false} />
          <TextLink text={t('Change')} onPress={navigateToChangePhoneNumber} style={styles.change} />
        </View>
      );
    }
    if (editable && key === 'languageCode') {
      return <LanguagePicker key={key} label={label} languageCode={value} onChange={change} />;
    }
    return <FormInput key={key} {...field} onChangeText={change} />;
  };

  return (
    <>
      <ProfilePic source={photoURL} name={name} editable={editable} onChangeImageUrl={pickPicture} />
      {header ? (
        <>
          <Typography.BodyL role="heading">{header}</Typography.BodyL>
          <Divider />
        </>
      ) : null}
      {fields.map(fieldOf)}
      <ModalPickerImageCamera
        isOpen={isPicking}
        closeModal={() => setIsPicking(false)}
        handleImageChange={takePicture}
      />
    </>
  );
};

const styles = StyleSheet.create({
  change: {position: 'absolute', right: 0, bottom: 3},
});
