import {useCallback} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {UserIdAvatar} from '@/common/avatars/UserIdAvatar';
import {MultiAttachmentField} from '@/common/files/MultiAttachmentField';
import {useHeader} from '@/common/header/useHeader';
import {useScreenParams} from '@/common/hooks/navigation';
import {useCurrencyFormatter} from '@/common/hooks/useCurrencyFormatter';
import {useLoadWhenShown} from '@/common/hooks/useLoadWhenShown';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {BorderedRowItem} from '@/common/info/BorderedRowItem';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {dateDisplayWithLetterMonths} from '@/core/dates';
import {noop} from '@/core/values';
import {Countries} from '@/model/countries';
import {fetchOwnClaimApprovers, fetchOwnClaims} from '@/store/claims/actions';
import {sltClaimById, sltClaimTypeById} from '@/store/claims/claimSelectors';
import {ProfileRoutes} from '@/store/navigation/routes';
import {sltCountry} from '@/store/profile/organisationDetailSelectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltSectionNameById} from '@/store/sections/sectionSelectors';
import {sltUserByIdOrCurrUser} from '@/store/team/selectors';
import {getFullName} from '@/store/team/users';
import {ApprovalStageAccordion} from '../components/ApprovalStageAccordion';
import {useClaimSummary} from '../components/useClaimSummary';
import {WithdrawClaimButton} from '../components/WithdrawClaimModal';

const {navy} = theme.color;

/** One claim, and who decides on it. */
export const ClaimDetails = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const {claimId} = useScreenParams(ProfileRoutes.CLAIM_DETAILS);
  useHeader({right: <WithdrawClaimButton claimId={claimId} />});
  const claim = useTypedCachedSelector(sltClaimById, {id: claimId});
  const {userId = '', claimTypeId = '', sectionId = '', amount, transactionDate, ClaimTaxCategory: tax} = claim;
  const type = useTypedCachedSelector(sltClaimTypeById, {id: claimTypeId});
  const claimant = useTypedCachedSelector(sltUserByIdOrCurrUser, {userId});
  const sectionName = useTypedCachedSelector(sltSectionNameById, {sectionId});
  const isInSingapore = useTypedSelector(sltCountry) === Countries.Singapore;
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {getFormattedCurrency} = useCurrencyFormatter();
  const summary = useClaimSummary(claim);
  const load = useCallback(() => {
    dispatch(fetchOwnClaims.request());
    dispatch(fetchOwnClaimApprovers.request());
  }, [dispatch]);
  useLoadWhenShown(load);

  return (
    <ScrollView style={styles.screen}>
      <View style={styles.claimant}>
        <UserIdAvatar userId={userId} size={56} />
        <View style={styles.texts}>
          <Typography.LabelM color={navy}>{getFullName(claimant)}</Typography.LabelM>
          <Typography.LabelM color={navy}>{type.name ?? ''}</Typography.LabelM>
          <Typography.LabelM color={navy}>{summary}</Typography.LabelM>
        </View>
      </View>
      <ApprovalStageAccordion claim={claim} />
      <BorderedRowItem
        header={t('Photo')}
        content={<MultiAttachmentField isViewOnly attachments={claim.imageLinks ?? []} handleUploadAttachment={noop} />}
      />
      <BorderedRowItem header={t('Merchant')} content={claim.merchant} />
      <BorderedRowItem
        header={t('Transaction Date')}
        content={transactionDate && dateDisplayWithLetterMonths(momenttz(transactionDate))}
      />
      <BorderedRowItem header={t('Claim Type')} content={type.name} />
      <BorderedRowItem
        header={t('Amount')}
        content={amount !== undefined && getFormattedCurrency(amount, {withSuffix: false})}
      />
      {isInSingapore && (
        <BorderedRowItem
          header={t('Tax Rate (Singapore)')}
          content={tax?.category ? `${t(tax.category)} (${tax.rateInPercent}%)` : ''}
        />
      )}
      <BorderedRowItem header={t('Location/Outlet of Claim')} content={sectionName} />
      <BorderedRowItem header={t('Remarks')} content={claim.remarks || t('No remarks')} />
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: theme.color.white},
  claimant: {flexDirection: 'row', alignItems: 'center', gap: theme.spacing.small, padding: theme.spacing.regular},
  texts: {flex: 1},
});
