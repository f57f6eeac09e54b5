import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {AvatarChoiceModal} from '@/common/modals/AvatarChoiceModal';
import {assignToShiftAndTagAsRole, type RoleChoices} from '@/store/schedule/assigning/shiftAssignment';
import {addAndAssignShiftSlot, assignShiftSlot} from '@/store/schedule/shifts/shiftSlotOperations';
import type {Dispatch} from '@/store/storeAccess';
import {getFirstNameFromId, getRoles, getRolesOfUser} from '@/store/team/selectors';

// Modals that ask which slot of a shift a person gets.

interface OfUser {
  userId: string;
  closeModal: () => void;
}

const useFirstName = (userId: string) => useTypedCachedSelector(getFirstNameFromId, {userId});
const useTaggedRoleNames = (userId: string) =>
  useTypedSelector(state =>
    getRolesOfUser(state, {userId})
      .flatMap(({name}) => name ?? [])
      .join(', '),
  );

/** One button for each role that has an open slot. */
const RoleChoiceModal = ({roleChoices, text, ...others}: OfUser & {roleChoices: RoleChoices; text: string}) => {
  const dispatch = useDispatch<Dispatch>();
  const roles = useTypedSelector(getRoles);
  const choices = Object.entries(roleChoices).flatMap(([key, {id}]) => {
    const role = roles[key];
    return role ? [{key, text: role.name, onPress: () => void dispatch(assignShiftSlot(id, others.userId))}] : [];
  });
  return <AvatarChoiceModal {...others} text={text} choices={choices} />;
};

export const QualifiedAssign = (props: OfUser & {roleChoices: RoleChoices}) => {
  const {t} = useTranslation();
  const name = useFirstName(props.userId);
  return <RoleChoiceModal {...props} text={t('Select a role for {{name}}!', {name})} />;
};

export const UnqualifiedMultiAssign = (props: OfUser & {roleChoices: RoleChoices}) => {
  const {t} = useTranslation();
  const name = useFirstName(props.userId);
  const taggedRoleNames = useTaggedRoleNames(props.userId);
  const text = t('Looks like {{name}} is tagged as {{taggedRoleNames}}!\n\nAssign {{name}} as', {
    name,
    taggedRoleNames,
  });
  return <RoleChoiceModal {...props} text={text} />;
};

export const UnqualifiedAssign = ({
  roleChoice: {id, roleId},
  ...others
}: OfUser & {roleChoice: RoleChoices[string]}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {userId} = others;
  const name = useFirstName(userId);
  const taggedRoleNames = useTaggedRoleNames(userId);
  const roleName = useTypedSelector(getRoles)[roleId]?.name ?? '';
  return (
    <AvatarChoiceModal
      {...others}
      text={t('Looks like {{name}} is tagged as {{taggedRoleNames}}!\n\nAssign {{name}} as a {{roleName}}', {
        name,
        taggedRoleNames,
        roleName,
      })}
      choices={[
        {
          key: 'once',
          text: t('Just for this shift'),
          onPress: () => void dispatch(assignShiftSlot(id, userId)),
        },
        {
          key: 'tag',
          text: t('Tag {{name}} as {{roleName}}', {name, roleName}),
          onPress: () => void dispatch(assignToShiftAndTagAsRole(id, roleId, userId)),
        },
      ]}
    />
  );
};

/** All slots are taken: asks for the role of an additional one. */
export const QualifiedAdd = ({shiftId, ...others}: OfUser & {shiftId: string}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {userId} = others;
  const name = useFirstName(userId);
  const roles = useTypedCachedSelector(getRolesOfUser, {userId});
  return (
    <AvatarChoiceModal
      {...others}
      text={t('The shift is already filled!\n\nAdd one more slot for {{name}} as', {name})}
      choices={roles.map(({UserRole: {roleId}, name: roleName = ''}) => ({
        key: roleId,
        text: roleName,
        onPress: () => void dispatch(addAndAssignShiftSlot(shiftId, roleId, userId)),
      }))}
    />
  );
};
