/*
 * Lets the user tick roles in a local copy of the store's filter and writes the copy back when OK
 * is pressed. Until then the filter in the store is unchanged, so closing with the cross drops the
 * ticks.
 */
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import type {Dispatch} from '../../../app/store';
import {CheckBox} from '../../../common/CheckBox';
import {GenericModal} from '../../../common/modals/GenericModal';
import {useTypedSelector} from '../../../core/storeAccess';
import {getRolesArray} from '../../../team/state/selectors';
import {actions, getFilterRoleIds} from '../../state/weekDetail';

/** The jobs that the manager is looking for. For `withModal`. */
export const RoleListModal = ({closeModal}: {closeModal: () => void}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const roles = useTypedSelector(getRolesArray);
  // The selector runs on each render, but useState takes only its first value, so a later change
  // in the store doesn't overwrite the ticks.
  const [chosen, setChosen] = useState(useTypedSelector(getFilterRoleIds));
  // Builds a new array each time, as the initial one belongs to the store.
  const toggle = (id: string) =>
    setChosen(chosen.includes(id) ? chosen.filter(other => other !== id) : [...chosen, id]);
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={t('Select Roles')}
      buttonText={t('OK')}
      buttonPress={() => dispatch(actions.updateFilterRoles(chosen))}
    >
      {roles.map(({id, name}) => (
        <CheckBox key={id} label={name} checked={chosen.includes(id)} onPress={() => toggle(id)} style={styles.role} />
      ))}
    </GenericModal>
  );
};

const styles = StyleSheet.create({role: {flexDirection: 'row-reverse', justifyContent: 'space-between'}});
