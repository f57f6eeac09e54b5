import {useRoute} from '@react-navigation/native';
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {useFirebaseBulkUpload} from '@/common/files/useFirebaseBulkUpload';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {messageOf} from '@/core/apiError';
import {getDateKey} from '@/core/dates';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import type {TaxCategory} from '@/model/claim';
import type {Photo} from '@/platform/photos';
import {sltCurrUserId} from '@/store/auth/selectors';
import {createClaim} from '@/store/claims/actions';
import {toUploads} from '@/store/claims/receiptUploads';
import {makeOrgMomenttz} from '@/store/profile/orgTime';

export const MOST_PHOTOS = 5;

/** The state of the form for a new claim. Its photos are uploaded at once; the claim is sent with their links. */
export const useClaimForm = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const {key: screen} = useRoute();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const uid = useTypedSelector(sltCurrUserId) ?? '';
  const [form, setForm] = useState(() => ({
    imageLinks: [] as readonly string[],
    merchant: '',
    transactionDate: momenttz(),
    amount: 0,
    claimTypeId: '',
    sectionId: '',
    remarks: '',
    taxCategory: null as TaxCategory | null,
  }));
  const change = (changes: Partial<typeof form>) => setForm(held => ({...held, ...changes}));
  const {imageLinks, transactionDate, remarks, taxCategory, ...others} = form;
  const {merchant, amount, claimTypeId, sectionId} = others;

  const [upload, isUploading] = useFirebaseBulkUpload(links =>
    setForm(held => ({...held, imageLinks: [...held.imageLinks, ...links]})),
  );
  const addPhotos = async (photos: readonly Photo[]) => {
    if (photos.length + imageLinks.length > MOST_PHOTOS) return showToast(t('Maximum of 5 images allowed'));
    try {
      await upload(toUploads(uid, photos));
    } catch (error) {
      if (!isCancelled(error)) showToast(messageOf(error));
    }
  };

  const isFormValid = Boolean(imageLinks.length && merchant && amount > 0 && claimTypeId && sectionId);
  const submit = () =>
    dispatch(
      createClaim.request(
        {
          ...others,
          imageLinks,
          transactionDate: getDateKey(transactionDate),
          ...(remarks && {remarks}),
          ...(taxCategory && {taxCategory}),
        },
        {screen},
      ),
    );
  return {form, change, addPhotos, isUploading, isFormValid, submit};
};
