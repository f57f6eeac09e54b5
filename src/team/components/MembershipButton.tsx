import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {IconButton} from '@/common/buttons/IconButton';
import {useCloseForm} from '@/common/hooks/navigation';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import {ACCOUNT_STATUS, type User} from '@/model/user';
import {ModalTypes} from '@/store/app/modalTypes';
import {showModal} from '@/store/app/showModal';
import {isManagerAccess, isManagerOwnerAccess} from '@/store/auth/accessLevels';
import {sltCurrAccessLevel, sltCurrOrgId, sltCurrUserId} from '@/store/auth/selectors';
import {sltCurrOrgName} from '@/store/profile/selectors';
import type {Dispatch} from '@/store/storeAccess';
import {reactivateUserAction, removeUserAction} from '@/store/team/operations';
import {sltUserById} from '@/store/team/selectors';
import {getAccessLevel, getFullName, isAccountStatusMatch} from '@/store/team/users';

const {color, fontSizes} = theme;

/** Deactivates a staff member, or reactivates them. Managers can't do so with owners and other managers. */
export const MembershipButton = ({user}: {user: User}) => {
  const dispatch = useDispatch<Dispatch>();
  const goBack = useCloseForm();
  const orgId = useTypedSelector(sltCurrOrgId) ?? '';
  const currOrgName = useTypedSelector(sltCurrOrgName);
  const accessLevel = useTypedSelector(sltCurrAccessLevel);
  const theirLevel = getAccessLevel(useTypedCachedSelector(sltUserById, {userId: user.uid}));
  const isCurrUser = useTypedSelector(sltCurrUserId) === user.uid;
  const isForbidden = isManagerAccess(accessLevel) && isManagerOwnerAccess(theirLevel) && !isCurrUser;
  const isInactive = isAccountStatusMatch(user, ACCOUNT_STATUS.INACTIVE);
  const person = {name: getFullName(user), currOrgName, goBack};

  const reactivate = () =>
    dispatch(
      showModal(ModalTypes.ACTIVATE_USER_ORG_MODAL, {
        ...person,
        onJoinOrg: () => void dispatch(reactivateUserAction(user.uid, orgId)),
      }),
    );
  const leave = () =>
    dispatch(
      showModal(ModalTypes.DEACTIVATE_USER_ORG_MODAL, {
        ...person,
        isCurrUser,
        onLeaveOrg: () => void dispatch(removeUserAction(user.uid, orgId)),
      }),
    );
  const deactivate = () =>
    dispatch(showModal(ModalTypes.DEACTIVATE_USER_MODAL, {userId: user.uid, orgId, orgName: currOrgName, goBack}));
  const explain = () =>
    dispatch(
      showModal(ModalTypes.TEXT_MODAL, {
        title: 'No Permission',
        subtitle: 'You do not have permission to activate or deactivate other Managers & Owners',
        buttonText: 'Got it',
      }),
    );

  const [text, ink, press] = isInactive
    ? ['Reactivate Staff', color.turquoise, reactivate]
    : isCurrUser
      ? ['Leave Organisation', color.red, leave]
      : ['Deactivate Staff', color.red, deactivate];
  return (
    <View style={styles.row}>
      <TextLink
        text={text}
        accessibilityRole="button"
        onPress={isForbidden ? undefined : () => void press()}
        textStyle={[styles.text, {color: isForbidden ? color.gray2 : ink}]}
      />
      {isForbidden && (
        <IconButton
          name="info"
          iconStyle={{fontSize: 18, color: color.gray1}}
          accessibilityLabel="No Permission"
          onPress={() => void explain()}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center'},
  text: {fontSize: fontSizes.kilo},
});
