import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useDispatch} from 'react-redux';
import {Button, BUTTON_SIZES} from '@/common/buttons/Button';
import {ModalPickerImageCamera} from '@/common/files/ModalPickerImageCamera';
import {MultiAttachmentFieldWithCamera} from '@/common/files/MultiAttachmentField';
import {FramedInput} from '@/common/forms/FramedInput';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {BasePickerField, type PickerItem} from '@/common/pickers/BasePickerField';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {dateDisplayWithLetterMonths} from '@/core/dates';
import {noop} from '@/core/values';
import {TaxCategory} from '@/model/claim';
import {Countries} from '@/model/countries';
import {hideModalAction, showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {sltIsLoadingByActionName} from '@/store/app/selectors';
import {createClaim} from '@/store/claims/actions';
import {sltActiveClaimTypesListArr, sltClaimTypes} from '@/store/claims/claimSelectors';
import {sltCountry} from '@/store/profile/organisationDetailSelectors';
import {sltCurrentActiveUserSections} from '@/store/profile/sectionSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {AddClaimFormField} from '../components/AddClaimFormField';
import {InputMoney} from '../components/InputMoney';
import {MOST_PHOTOS, useClaimForm} from '../components/useClaimForm';

const itemsOf = (records: readonly {id: string; name: string}[]): Record<string, PickerItem> =>
  Object.fromEntries(records.map(({id, name}) => [id, {label: name}]));

/** The form stays open, as it was filled in, until the service has taken the claim. */
export const AddClaim = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {bottom} = useSafeAreaInsets();
  const isInSingapore = useTypedSelector(sltCountry) === Countries.Singapore;
  const activeTypes = useTypedSelector(sltActiveClaimTypesListArr);
  const types = useTypedSelector(sltClaimTypes);
  const sections = useTypedSelector(sltCurrentActiveUserSections);
  const isSending = useTypedSelector(state =>
    sltIsLoadingByActionName(state, {actionNames: [createClaim.request.type]}),
  );

  const {form, change, addPhotos, isUploading, isFormValid, submit} = useClaimForm();
  const {imageLinks, merchant, transactionDate, amount, claimTypeId, sectionId, remarks, taxCategory} = form;
  const description = types[claimTypeId]?.description;
  const imageLibraryOptions = {selectionLimit: MOST_PHOTOS - imageLinks.length};
  // a claim begins with its receipt
  const [isPicking, setIsPicking] = useState(true);

  const pickDate = () =>
    dispatch(
      showModalAction(ModalTypes.DATE_RANGE_PICKER_MODAL, {
        date: transactionDate,
        range: false,
        confirmRange: noop,
        onDatesChange: ({date}) => {
          change({transactionDate: date});
          dispatch(hideModalAction());
        },
      }),
    );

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
    <View style={styles.screen}>
      <KeyboardScreen style={styles.form}>
        <AddClaimFormField
          isRequired
          headerText={t('Upload Photo')}
          content={
            <MultiAttachmentFieldWithCamera
              isUploading={isUploading}
              attachments={imageLinks}
              maxAttachmentNumber={MOST_PHOTOS}
              imageLibraryOptions={imageLibraryOptions}
              handleUploadAttachment={addPhotos}
              handleDeleteAttachment={link => () => change({imageLinks: imageLinks.filter(other => other !== link)})}
            />
          }
        />
        <AddClaimFormField
          isRequired
          headerText={t('Merchant Name')}
          content={
            <FramedInput
              accessibilityLabel={t('Merchant Name')}
              value={merchant}
              onChangeText={text => change({merchant: text})}
              placeholder={t('Enter merchant name')}
            />
          }
        />
        <AddClaimFormField
          isRequired
          headerText={t('Transaction Date')}
          content={
            <Touchable onPress={pickDate} style={styles.date}>
              <Text>{dateDisplayWithLetterMonths(transactionDate)}</Text>
              <Icon name="calendar" size={20} />
            </Touchable>
          }
        />
        <AddClaimFormField
          isRequired
          headerText={t('Claim Type')}
          content={
            <>
              <BasePickerField
                accessibilityLabel={t('Claim Type')}
                items={itemsOf(activeTypes)}
                selectedValue={claimTypeId}
                onChange={id => change({claimTypeId: id ?? ''})}
                placeholder={t('Select claim type')}
              />
              {description ? <Typography.BodyS>{description}</Typography.BodyS> : null}
            </>
          }
        />
        <AddClaimFormField
          isRequired
          headerText={t('Amount')}
          content={
            <InputMoney
              accessibilityLabel={t('Amount')}
              amount={amount}
              onChangeNumber={number => change({amount: number})}
            />
          }
        />
        {isInSingapore && (
          <AddClaimFormField
            headerText={t('Tax Rate (Singapore)')}
            hint={t('Select the applicable tax rate for purchases based on Singapore GST regulations.')}
            content={
              <BasePickerField
                clearable
                accessibilityLabel={t('Tax Rate (Singapore)')}
                items={{
                  [TaxCategory.STANDARD_RATED_PURCHASES]: {label: `${t(TaxCategory.STANDARD_RATED_PURCHASES)} (9%)`},
                  [TaxCategory.NO_TAX]: {label: `${t(TaxCategory.NO_TAX)} (0%)`},
                }}
                selectedValue={taxCategory}
                onChange={category => change({taxCategory: category as TaxCategory | null})}
                placeholder={t('Select tax rate')}
              />
            }
          />
        )}
        <AddClaimFormField
          isRequired
          headerText={t('Location/Outlet of Claim')}
          hint={t('Choose the location/outlet that you have made the claim at.')}
          content={
            <BasePickerField
              accessibilityLabel={t('Location/Outlet of Claim')}
              items={itemsOf(sections)}
              selectedValue={sectionId}
              onChange={id => change({sectionId: id ?? ''})}
              placeholder={t('Select location/outlet')}
            />
          }
        />
        <AddClaimFormField
          headerText={t('Remarks')}
          content={
            <FramedInput
              multiline
              accessibilityLabel={t('Remarks')}
              value={remarks}
              onChangeText={text => change({remarks: text})}
              placeholder={t('Enter remarks (Optional)')}
            />
          }
        />
      </KeyboardScreen>
      <View style={[styles.bar, {paddingBottom: bottom}]}>
        <Button
          size={BUTTON_SIZES.FULL}
          text={isSending ? t('Processing...') : t('Submit')}
          disabled={!isFormValid || isUploading || isSending}
          onPress={showSubmitModal}
        />
      </View>
      <ModalPickerImageCamera
        isOpen={isPicking}
        closeModal={() => setIsPicking(false)}
        handleImageChange={addPhotos}
        imageLibraryOptions={imageLibraryOptions}
      />
    </View>
  );
};

const {color, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  form: {gap: spacing.medium},
  bar: {flexDirection: 'row'},
  date: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 50,
    paddingHorizontal: spacing.mini,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.gray3,
  },
});
