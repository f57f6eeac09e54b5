import type {Moment} from 'moment';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {BoxButton} from '@/common/buttons/BoxButton';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {BasePickerField, type PickerItem} from '@/common/pickers/BasePickerField';
import {Typography} from '@/common/Typography';
import {dateDisplayWithLetterMonths} from '@/core/dates';
import {noop} from '@/core/values';
import {TaxCategory} from '@/model/claim';
import {Countries} from '@/model/countries';
import {hideModalAction, showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {sltActiveClaimTypesListArr, sltClaimTypes} from '@/store/claims/claimSelectors';
import {sltCountry} from '@/store/profile/organisationDetailSelectors';
import {sltCurrentActiveUserSections} from '@/store/sections/sectionSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {AddClaimFormField} from './AddClaimFormField';

interface ClaimFieldProps<Value> {
  value: Value;
  onChange: (value: Value) => void;
}

const itemsOf = (records: readonly {id: string; name: string}[]): Record<string, PickerItem> =>
  Object.fromEntries(records.map(({id, name}) => [id, {label: name}]));

/** Opens a calendar, which closes with the first day that is pressed. */
export const TransactionDateField = ({value, onChange}: ClaimFieldProps<Moment>) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const pickDate = () =>
    dispatch(
      showModalAction(ModalTypes.DATE_RANGE_PICKER_MODAL, {
        date: value,
        range: false,
        confirmRange: noop,
        onDatesChange: ({date}) => {
          onChange(date);
          dispatch(hideModalAction());
        },
      }),
    );
  return (
    <AddClaimFormField isRequired title={t('Transaction Date')}>
      <BoxButton
        label={t('Transaction Date')}
        text={dateDisplayWithLetterMonths(value)}
        icon="calendar"
        onPress={pickDate}
      />
    </AddClaimFormField>
  );
};

/** Shows the description of the chosen type below it. */
export const ClaimTypeField = ({value, onChange}: ClaimFieldProps<string>) => {
  const {t} = useTranslation();
  const activeTypes = useTypedSelector(sltActiveClaimTypesListArr);
  const description = useTypedSelector(sltClaimTypes)[value]?.description;
  return (
    <AddClaimFormField isRequired title={t('Claim Type')}>
      <BasePickerField
        label={t('Claim Type')}
        items={itemsOf(activeTypes)}
        selectedValue={value}
        onChange={id => onChange(id ?? '')}
        placeholder={t('Select claim type')}
      />
      {description ? <Typography.BodyS>{description}</Typography.BodyS> : null}
    </AddClaimFormField>
  );
};

/** Only organisations in Singapore are asked for a tax rate. */
export const TaxRateField = ({value, onChange}: ClaimFieldProps<TaxCategory | null>) => {
  const {t} = useTranslation();
  if (useTypedSelector(sltCountry) !== Countries.Singapore) return null;
  return (
    <AddClaimFormField
      title={t('Tax Rate (Singapore)')}
      hint={t('Select the applicable tax rate for purchases based on Singapore GST regulations.')}
    >
      <BasePickerField
        clearable
        label={t('Tax Rate (Singapore)')}
        items={{
          [TaxCategory.STANDARD_RATED_PURCHASES]: {label: `${t(TaxCategory.STANDARD_RATED_PURCHASES)} (9%)`},
          [TaxCategory.NO_TAX]: {label: `${t(TaxCategory.NO_TAX)} (0%)`},
        }}
        selectedValue={value}
        onChange={category => onChange(category as TaxCategory | null)}
        placeholder={t('Select tax rate')}
      />
    </AddClaimFormField>
  );
};

export const ClaimSectionField = ({value, onChange}: ClaimFieldProps<string>) => {
  const {t} = useTranslation();
  const sections = useTypedSelector(sltCurrentActiveUserSections);
  return (
    <AddClaimFormField
      isRequired
      title={t('Location/Outlet of Claim')}
      hint={t('Choose the location/outlet that you have made the claim at.')}
    >
      <BasePickerField
        label={t('Location/Outlet of Claim')}
        items={itemsOf(sections)}
        selectedValue={value}
        onChange={id => onChange(id ?? '')}
        placeholder={t('Select location/outlet')}
      />
    </AddClaimFormField>
  );
};
