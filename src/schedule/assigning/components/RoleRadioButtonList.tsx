import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import type {Role} from '@/model/role';
import {RadioRow} from '../../components/RadioRow';

interface RoleRadioButtonListProps {
  /** Any role can be chosen. Those that the person doesn't have are grey. */
  roles: readonly {role: Role; isAssigned: boolean}[];
  selectedRoleId?: string;
  setSelectedRoleId: (roleId: string) => void;
  /** The person is still to be chosen, so no role is grey. */
  isSupportStaff: boolean;
}

export const RoleRadioButtonList = ({
  roles,
  selectedRoleId,
  setSelectedRoleId,
  isSupportStaff,
}: RoleRadioButtonListProps) => {
  const {t} = useTranslation();
  return (
    <View role="radiogroup" style={styles.list}>
      <Typography.LabelS>{t('CHOOSE ROLE')}</Typography.LabelS>
      <ScrollView nestedScrollEnabled style={styles.rows}>
        {roles.map(({role: {id, name}, isAssigned}) => (
          <RadioRow key={id} label={name} isSelected={id === selectedRoleId} onPress={() => setSelectedRoleId(id)}>
            <Text numberOfLines={1} style={!isSupportStaff && !isAssigned && styles.other}>
              {name}
            </Text>
          </RadioRow>
        ))}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  list: {paddingBottom: theme.spacing.mini, paddingHorizontal: theme.spacing.medium},
  rows: {maxHeight: 244},
  other: {color: theme.color.gray2},
});
