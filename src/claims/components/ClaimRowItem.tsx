import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedCachedSelector} from '@/common/hooks/useTypedSelector';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import type {Claim, ClaimStatus} from '@/model/claim';
import {sltClaimTypeById} from '@/store/claims/claimSelectors';
import {ProfileRoutes} from '@/store/navigation/routes';
import {useClaimSummary} from './useClaimSummary';

const {turquoise, yellow, red, navy} = theme.color;

/** The label and the colour of each status. A withdrawn claim has none. */
const statusLooks: Partial<Record<ClaimStatus, {label: string; color: string}>> = {
  APPROVED: {label: 'Approved', color: turquoise},
  PENDING: {label: 'Pending', color: yellow},
  REJECTED: {label: 'Declined', color: red},
  PUBLISHED: {label: 'Published', color: turquoise},
};

export const ClaimRowItem = ({claim}: {claim: Claim}) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const type = useTypedCachedSelector(sltClaimTypeById, {id: claim.claimTypeId});
  const summary = useClaimSummary(claim);
  const {label, color} = statusLooks[claim.status] ?? {label: '', color: navy};
  return (
    <Touchable onPress={() => navigate(ProfileRoutes.CLAIM_DETAILS, {claimId: claim.id})} style={styles.row}>
      <View style={styles.texts}>
        <Typography.LabelM color={navy}>{type.name ?? ''}</Typography.LabelM>
        <Typography.BodyM>{summary}</Typography.BodyM>
      </View>
      <Typography.LabelM color={color}>{label && t(label)}</Typography.LabelM>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing.mini,
    paddingVertical: theme.spacing.mini,
    paddingHorizontal: theme.spacing.regular,
    borderBottomWidth: 1,
    borderColor: theme.color.gray4,
  },
  texts: {flex: 1},
});
