/*
 * Shows the current user's details as two groups of read-only fields, with a header button that
 * leads to the edit screen. The values come from Redux selectors, so the page redraws when the
 * store changes and keeps no state of its own. Each group is a record from translated label to
 * value, which `Group` turns into one input per entry.
 */
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {ProfilePic} from '@/common/avatars/ProfilePic';
import {Divider} from '@/common/Divider';
import {FormInput} from '@/common/forms/FormInput';
import {HeaderTextButton} from '@/common/header/HeaderTextButton';
import {useHeader} from '@/common/header/useHeader';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {noop} from '@/core/values';
import {CONTRACT_TYPES} from '@/model/user';
import {sltCurrUser} from '@/store/auth/selectors';
import {ProfileRoutes} from '@/store/navigation/routes';
import {sltUserLanguage} from '@/store/profile/userSettingSelectors';
import {getSectionNamesDisplay, sltContractType, sltCurrentUserSections} from '@/store/sections/sectionSelectors';
import {getRolesOfUser} from '@/store/team/selectors';
import {getFullName} from '@/store/team/users';

/**
 * The English texts are also the translation keys. They go through `t` while rendering, so they
 * follow the language in use.
 */
const contractTexts = {[CONTRACT_TYPES.FULLTIME]: 'Full-Time', [CONTRACT_TYPES.PARTTIME]: 'Part-Time'};

/**
 * Labels serve as record keys and as React keys, so within one group no two labels may translate
 * to the same text: the later value would replace the earlier one and a field would vanish.
 */
export const UserProfile = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  useHeader({right: <HeaderTextButton title={t('Edit')} onPress={() => navigate(ProfileRoutes.EDIT_USER)} />});
  const user = useTypedSelector(sltCurrUser);
  const language = useTypedSelector(sltUserLanguage);
  // The id may be absent, and the fallback keeps the argument a string. The names are joined below
  // with a line break, so "Cook" and "Cashier" become one value of two lines.
  const roles = useTypedSelector(state => getRolesOfUser(state, {userId: user.uid ?? ''}));
  const sections = useTypedSelector(sltCurrentUserSections);
  // May be empty: the `&&` below then passes the empty value on without looking up a text, and
  // `Group` shows a blank field.
  const contractType = useTypedSelector(sltContractType);
  return (
    <ScrollView contentContainerStyle={styles.screen}>
      <ProfilePic source={user.photoURL} name={getFullName(user)} editable={false} onChangeImageUrl={noop} />
      <Group
        title={t('Personal Details')}
        values={{
          [t('First Name')]: user.firstName,
          [t('Last Name')]: user.lastName,
          [t('Phone Number')]: user.phoneNumber,
          [t('Email')]: user.email,
          [t('Address')]: user.address,
          [t('Language')]: language,
        }}
      />
      <Group
        title={t('Organisation Details')}
        values={{
          [t('Roles')]: roles.map(({name}) => name).join('\n'),
          [t('Contract Type')]: contractType && t(contractTexts[contractType]),
          [t('Sections')]: getSectionNamesDisplay(sections),
        }}
      />
    </ScrollView>
  );
};

/** Read-only labelled values under a heading. */
const Group = ({title, values}: {title: string; values: Record<string, string | null | undefined>}) => (
  <View>
    <Typography.BodyL role="heading" color={theme.color.navy}>
      {title}
    </Typography.BodyL>
    <Divider />
    {Object.entries(values).map(([label, value]) => (
      <FormInput key={label} label={label} value={value ?? ''} editable={false} />
    ))}
  </View>
);

const styles = StyleSheet.create({screen: {gap: theme.spacing.medium, padding: theme.spacing.regular}});
