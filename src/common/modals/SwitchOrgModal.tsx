import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {by} from '@/core/values';
import {sltCurrOrgId, sltIsManagerOrOwner} from '@/store/auth/selectors';
import {updateOrgClaim} from '@/store/profile/actions';
import {getAllOrgs} from '@/store/profile/selectors';
import {ButtonStatus} from '../buttons/RoundedButton';
import {TextInput} from '../forms/TextInput';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {Icon} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';
import {GenericModal} from './GenericModal';

interface SwitchOrgModalProps {
  closeModal: () => void;
  addOrganisation: () => void;
}

const ADD_NEW = {id: 'addNew', name: 'Add new organisation'};

/** Lets the user switch to another one of their organisations. */
export const SwitchOrgModal = ({closeModal, addOrganisation}: SwitchOrgModalProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const organisations = useTypedSelector(getAllOrgs);
  const currOrgId = useTypedSelector(sltCurrOrgId);
  const mayAdd = useTypedSelector(sltIsManagerOrOwner);
  const [search, setSearch] = useState('');
  const found = Object.values(organisations)
    .filter(({name}) => name.includes(search))
    .sort(by(({name}) => name));
  const rows = mayAdd ? [...found, {...ADD_NEW, name: t(ADD_NEW.name)}] : found;

  const choose = (newOrgId: string) => {
    closeModal();
    if (newOrgId === ADD_NEW.id) addOrganisation();
    else if (newOrgId !== currOrgId) dispatch(updateOrgClaim.request({newOrgId, currOrgId}));
  };

  return (
    <GenericModal
      closeModal={closeModal}
      title={t('Change Organisation')}
      buttonText={t('Cancel')}
      buttonStatus={ButtonStatus.GRAY}
    >
      <TextInput value={search} onChangeText={setSearch} placeholder={t('Search organisation')} style={styles.search} />
      {rows.map(({id, name}) => (
        <Touchable
          key={id}
          testID="SwitchOrgModal"
          aria-selected={id === currOrgId}
          onPress={() => choose(id)}
          style={styles.row}
        >
          <Text style={styles.name}>{name}</Text>
          {id === currOrgId && <Icon name="check" size={20} color={theme.color.turquoise} />}
        </Touchable>
      ))}
      {rows.length === 0 && <Text style={styles.row}>{t('No existing organisation found.')}</Text>}
    </GenericModal>
  );
};

const styles = StyleSheet.create({
  search: {paddingHorizontal: theme.spacing.small, borderRadius: 22, backgroundColor: theme.color.gray5},
  row: {flexDirection: 'row', alignItems: 'center', minHeight: 48},
  name: {flex: 1},
});
