import {useEffect, useRef, type ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {BaseAvatar} from '@/common/avatars/BaseAvatar';
import {Divider} from '@/common/Divider';
import {HeaderTextButton} from '@/common/header/HeaderTextButton';
import {useHeader} from '@/common/header/useHeader';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon, type IconName} from '@/common/Icon';
import {PROFILE_TEAL} from '@/common/styleConstants';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import type {Organisation} from '@/model/organisation';
import {sltIsOwner} from '@/store/auth/selectors';
import {ProfileRoutes} from '@/store/navigation/routes';
import {getCurrentOrg} from '@/store/profile/selectors';
import type {Dispatch} from '@/store/storeAccess';
import {fetchRoles} from '@/store/team/operations';
import {getUserList} from '@/store/team/selectors';

/** The organisation as its members see it. */
export const OrganisationProfileComponent = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const navigate = useNavigate();
  const organisation = useTypedSelector(getCurrentOrg);
  const isOwner = useTypedSelector(sltIsOwner);
  useHeader({
    title: organisation.name || t('Your Organisation'),
    right: isOwner && <HeaderTextButton title={t('Edit')} onPress={() => navigate(ProfileRoutes.EDIT_ORG)} />,
  });
  const staff = useTypedSelector(getUserList);

  // a change of the staff may have brought new roles
  const knownStaff = useRef(staff);
  useEffect(() => {
    if (knownStaff.current === staff) return;
    knownStaff.current = staff;
    void dispatch(fetchRoles());
  }, [dispatch, staff]);

  return (
    <ProfileTemplateComponent
      photoURL={organisation.photoURL}
      name={organisation.name}
      renderContent={() => (
        <>
          <Typography.Subheader color={theme.color.navy} style={styles.name}>
            {organisation.name}
          </Typography.Subheader>
          <OrganisationDetailsComponent currOrg={organisation} />
        </>
      )}
    />
  );
};

interface ProfileTemplateProps {
  photoURL?: string | null;
  /** Its initials are shown when there is no picture. */
  name?: string;
  renderContent: () => ReactNode;
}

/** A banner, with a picture on its lower edge and the content below. */
const ProfileTemplateComponent = ({photoURL, name, renderContent}: ProfileTemplateProps) => (
  <ScrollView>
    <View style={styles.banner} />
    <View style={styles.picture}>
      <BaseAvatar src={photoURL} name={name} size={PICTURE} />
    </View>
    <View style={styles.body}>{renderContent()}</View>
  </ScrollView>
);

const OrganisationDetailsComponent = ({currOrg}: {currOrg: Partial<Organisation>}) => {
  const {t} = useTranslation();
  return (
    <>
      <Divider size={1} />
      <Typography.LabelL role="heading" color={theme.color.navy}>
        {t('About Us')}
      </Typography.LabelL>
      <Text>{currOrg.description}</Text>
      <Row icon="phone" text={currOrg.phoneNumber} color={theme.color.turquoise} />
      <Row icon="map-pin" text={currOrg.address} />
      <Row icon="globe" text={currOrg.website} />
    </>
  );
};

const Row = ({icon, text, color}: {icon: IconName; text?: string | null; color?: string}) => (
  <View style={styles.row}>
    <Icon name={icon} size={20} color={theme.color.gray1} />
    <Text style={[styles.rowText, color !== undefined && {color}]}>{text}</Text>
  </View>
);

const PICTURE = 78;
const styles = StyleSheet.create({
  banner: {height: 110, backgroundColor: PROFILE_TEAL},
  picture: {alignItems: 'center', marginTop: -PICTURE / 2},
  body: {gap: theme.spacing.small, padding: theme.spacing.regular},
  name: {textAlign: 'center'},
  row: {flexDirection: 'row', alignItems: 'center', gap: theme.spacing.small},
  rowText: {flex: 1},
});
