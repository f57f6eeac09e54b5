import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {ModalPickerImageCamera} from '@/common/files/ModalPickerImageCamera';
import {MultiAttachmentFieldWithCamera} from '@/common/files/MultiAttachmentField';
import {FramedInput} from '@/common/forms/FramedInput';
import {ActionBar} from '@/common/layout/ActionBar';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {theme} from '@/common/theme';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import type {Dispatch} from '@/store/storeAccess';
import {AddClaimFormField} from '../components/AddClaimFormField';
import {ClaimSectionField, ClaimTypeField, TaxRateField, TransactionDateField} from '../components/claimFields';
import {InputMoney} from '../components/InputMoney';
import {useClaimForm} from '../components/useClaimForm';

/** The form stays open, as it was filled in, until the service has taken the claim. */
export const AddClaim = () => {
  const {t} = useTranslation();
  const {form, change, photos, isFormValid, isSending, submit} = useClaimForm();
  // a claim begins with its receipt
  const [isPicking, setIsPicking] = useState(true);
  return (
    <View style={styles.screen}>
      <KeyboardScreen isSending={isSending} style={styles.form}>
        <AddClaimFormField isRequired title={t('Upload Photo')}>
          <MultiAttachmentFieldWithCamera {...photos.field} />
        </AddClaimFormField>
        <AddClaimFormField isRequired title={t('Merchant Name')}>
          <FramedInput
            accessibilityLabel={t('Merchant Name')}
            value={form.merchant}
            onChangeText={merchant => change({merchant})}
            placeholder={t('Enter merchant name')}
          />
        </AddClaimFormField>
        <TransactionDateField value={form.transactionDate} onChange={transactionDate => change({transactionDate})} />
        <ClaimTypeField value={form.claimTypeId} onChange={claimTypeId => change({claimTypeId})} />
        <AddClaimFormField isRequired title={t('Amount')}>
          <InputMoney
            accessibilityLabel={t('Amount')}
            amount={form.amount}
            onChangeNumber={amount => change({amount})}
          />
        </AddClaimFormField>
        <TaxRateField value={form.taxCategory} onChange={taxCategory => change({taxCategory})} />
        <ClaimSectionField value={form.sectionId} onChange={sectionId => change({sectionId})} />
        <AddClaimFormField title={t('Remarks')}>
          <FramedInput
            multiline
            accessibilityLabel={t('Remarks')}
            value={form.remarks}
            onChangeText={remarks => change({remarks})}
            placeholder={t('Enter remarks (Optional)')}
          />
        </AddClaimFormField>
      </KeyboardScreen>
      <SubmitBar isReady={isFormValid && !photos.isUploading} isSending={isSending} submit={submit} />
      <ModalPickerImageCamera
        isOpen={isPicking}
        closeModal={() => setIsPicking(false)}
        handleImageChange={photos.add}
        imageLibraryOptions={photos.field.imageLibraryOptions}
      />
    </View>
  );
};

interface SubmitBarProps {
  isReady: boolean;
  isSending: boolean;
  submit: () => void;
}
/** Asks once more before the claim is sent. */
const SubmitBar = ({isReady, isSending, submit}: SubmitBarProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const showSubmitModal = () =>
    dispatch(
      showModalAction(ModalTypes.GENERIC_MODAL, {
        exitCross: true,
        title: t('Submit Claim'),
        description: t('You are about to submit a claim. Do you wish to continue?'),
        buttonText: t('Submit'),
        buttonPress: submit,
      }),
    );
  return (
    <ActionBar
      text={isSending ? t('Processing...') : t('Submit')}
      disabled={!isReady || isSending}
      onPress={showSubmitModal}
    />
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: theme.color.white},
  form: {gap: theme.spacing.medium},
});
