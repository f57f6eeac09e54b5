import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {CheckBox} from '@/common/forms/CheckBox';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {GenericModal} from '@/common/modals/GenericModal';
import {weekDetailActions} from '@/store/schedule/weeks/weekDetail';
import {getFilterRoleIds} from '@/store/schedule/weeks/weekDetailFilter';
import type {Dispatch} from '@/store/storeAccess';
import {getRolesArray} from '@/store/team/selectors';

/** Chooses the roles to filter by. To be opened through `withModal`. */
export const RoleListModal = ({closeModal}: {closeModal: () => void}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const roles = useTypedSelector(getRolesArray);
  const [chosen, setChosen] = useState(useTypedSelector(getFilterRoleIds));
  const toggle = (id: string) =>
    setChosen(chosen.includes(id) ? chosen.filter(other => other !== id) : [...chosen, id]);
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={t('Select Roles')}
      buttonText={t('OK')}
      buttonPress={() => dispatch(weekDetailActions.updateFilterRoles(chosen))}
    >
      {roles.map(({id, name}) => (
        <CheckBox key={id} label={name} checked={chosen.includes(id)} onPress={() => toggle(id)} style={styles.role} />
      ))}
    </GenericModal>
  );
};

const styles = StyleSheet.create({role: {flexDirection: 'row-reverse', justifyContent: 'space-between'}});
