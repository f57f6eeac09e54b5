import {useRoute, type RouteProp} from '@react-navigation/native';
import {useEffect} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import type {Dispatch} from '../../app/store';
import {sltCurrOrgId} from '../../auth/state/selectors';
import {Field} from '../../common/forms/Field';
import {KeyboardScreen} from '../../common/layout/KeyboardScreen';
import {Spinner} from '../../common/Spinner';
import {Text} from '../../common/Text';
import {theme} from '../../common/theme';
import {Touchable} from '../../common/Touchable';
import {useTypedCachedSelector, useTypedSelector} from '../../core/storeAccess';
import type {ContractType} from '../../store/constants';
import {ContractTypeToggleGroup} from '../components/employee/ContractTypeToggleGroup';
import {MembershipButton} from '../components/employee/MembershipButton';
import {RoleToggles} from '../components/employee/RoleToggles';
import {SectionToggles} from '../components/employee/SectionToggles';
import {fetchUserSections, refreshStaffSessionAction, updateUserContractType} from '../state/operations';
import {getIsRefreshingStaffSession, getOrgUserId, sltUserById} from '../state/selectors';
import {getAccessLevel, getContractType, type User} from '../state/users';

/** Every change is sent at once. */
export const EditEmployeeComponent = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {user} = useRoute<RouteProp<{employee: {name: string; user: User}}, 'employee'>>().params;
  const userId = user.uid;
  const orgId = useTypedSelector(sltCurrOrgId) ?? '';
  const orgUserId = useTypedCachedSelector(getOrgUserId, {userId, orgId});
  const stored = useTypedCachedSelector(sltUserById, {userId});
  useEffect(() => void dispatch(fetchUserSections()), [dispatch]);

  const changeContract = (contractType: ContractType) =>
    dispatch(updateUserContractType(orgUserId, getAccessLevel(stored), contractType, userId));
  return (
    <KeyboardScreen style={styles.page}>
      <Field title={t('Phone Number')}>
        <Text>{user.phoneNumber}</Text>
      </Field>
      <Field title="Role">
        <RoleToggles userId={userId} />
      </Field>
      <Field title={t('Section')}>
        <SectionToggles userId={userId} />
      </Field>
      <Field title={t('Contract')}>
        <ContractTypeToggleGroup contractType={getContractType(stored)} onPress={changeContract} />
      </Field>
      <View style={styles.actions}>
        <RefreshAccount userId={userId} />
        <MembershipButton user={user} />
      </View>
    </KeyboardScreen>
  );
};

/** Helps somebody whose phone still shows what held before. */
const RefreshAccount = ({userId}: {userId: string}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  if (useTypedSelector(getIsRefreshingStaffSession)) return <Spinner height={44} size="small" />;
  return (
    <Touchable onPress={() => void dispatch(refreshStaffSessionAction(userId))} style={styles.refresh}>
      <Text style={styles.refreshText}>
        {t('Refresh Account')}
        {'\u00a0'}
        <Text style={styles.remark}>{t("(Data won't be affected)")}</Text>
      </Text>
    </Touchable>
  );
};

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  page: {gap: spacing.medium},
  actions: {alignItems: 'center', gap: spacing.small},
  refresh: {minHeight: 44, justifyContent: 'center'},
  refreshText: {textAlign: 'center', fontFamily: fontFamily.semiBold, color: color.turquoise},
  remark: {fontFamily: fontFamily.light, color: color.turquoise},
});
