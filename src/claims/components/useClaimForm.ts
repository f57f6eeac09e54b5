import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {useStoredPhotos} from '@/common/files/useStoredPhotos';
import {useSendForm} from '@/common/hooks/useSendForm';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {getDateKey} from '@/core/dates';
import type {TaxCategory} from '@/model/claim';
import {createClaim} from '@/store/claims/actions';
import {makeOrgMomenttz} from '@/store/profile/orgTime';

/** The state of the form for a new claim. Its photos are uploaded at once; the claim is sent with their links. */
export const useClaimForm = () => {
  const {t} = useTranslation();
  const {isSending, send} = useSendForm();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const [form, setForm] = useState(() => ({
    merchant: '',
    transactionDate: momenttz(),
    amount: 0,
    claimTypeId: '',
    sectionId: '',
    remarks: '',
    taxCategory: null as TaxCategory | null,
  }));
  const change = (changes: Partial<typeof form>) => setForm(held => ({...held, ...changes}));
  const {transactionDate, remarks, taxCategory, ...others} = form;
  const {merchant, amount, claimTypeId, sectionId} = others;

  const photos = useStoredPhotos({folder: 'Claim', most: 5, tooMany: t('Maximum of 5 images allowed')});

  const isFormValid = Boolean(photos.links.length && merchant && amount > 0 && claimTypeId && sectionId);
  const submit = () =>
    send(asker =>
      createClaim.request(
        {
          ...others,
          imageLinks: photos.links,
          transactionDate: getDateKey(transactionDate),
          ...(remarks && {remarks}),
          ...(taxCategory && {taxCategory}),
        },
        asker,
      ),
    );
  return {form, change, photos, isFormValid, isSending, submit};
};
