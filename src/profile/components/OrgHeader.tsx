import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {BaseAvatar} from '@/common/avatars/BaseAvatar';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {SwitchOrgModal} from '@/common/modals/SwitchOrgModal';
import {withModal, type WithModal} from '@/common/modals/withModal';
import {Spinner} from '@/common/placeholders/Spinner';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {AccessLevel} from '@/model/user';
import {sltCurrAccessLevel} from '@/store/auth/selectors';
import {ProfileRoutes} from '@/store/navigation/routes';
import {getCurrentOrg, sltIsOrgChanging} from '@/store/profile/selectors';
import {getUserCount} from '@/store/team/selectors';

const SwitchOrgButton = withModal(({showModal}: WithModal) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const isChanging = useTypedSelector(sltIsOrgChanging);
  return (
    <TextLink
      text={isChanging ? t('Updating...') : t('Change')}
      accessibilityRole="button"
      testID="SwitchOrgButton"
      onPress={() => showModal(SwitchOrgModal, {addOrganisation: () => navigate(ProfileRoutes.NEWORG)})}
    />
  );
});

const capitalised = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** Shows the organisation that the user is working in, with a button that changes to another one. */
export const OrgHeader = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const {name = '', photoURL} = useTypedSelector(getCurrentOrg);
  const accessLevel = useTypedSelector(sltCurrAccessLevel);
  const isChanging = useTypedSelector(sltIsOrgChanging);
  const userCount = useTypedSelector(getUserCount);
  return (
    <View style={styles.block}>
      <View style={styles.line}>
        <Typography.LabelL role="heading">{t('Your Organisation')}</Typography.LabelL>
        <SwitchOrgButton />
      </View>
      <Touchable
        disabled={isChanging}
        onPress={() => navigate(ProfileRoutes.ORG)}
        style={[styles.line, styles.organisation]}
      >
        {isChanging ? (
          <Spinner size="small" height={50} style={styles.spinner} />
        ) : (
          <BaseAvatar name={name} src={photoURL} size={50} />
        )}
        <View style={styles.texts}>
          {isChanging ? (
            <Typography.BodyL color={theme.color.navy}>{t('Changing\norganisations')}</Typography.BodyL>
          ) : (
            <>
              <Typography.BodyL testID="OrgName" color={theme.color.navy}>
                {name}
              </Typography.BodyL>
              <Typography.BodyS testID="UserAccessLevel">{capitalised(t(accessLevel))}</Typography.BodyS>
              {accessLevel !== AccessLevel.EMPLOYEE && (
                <Typography.BodyS>{t('Team: {{ userCount }}', {userCount})}</Typography.BodyS>
              )}
            </>
          )}
        </View>
        <Icon name="chevron-right" size={22} color={theme.color.gray2} />
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  block: {
    marginVertical: theme.spacing.tiny,
    paddingVertical: theme.spacing.tiny,
    paddingHorizontal: theme.spacing.regular,
    backgroundColor: theme.color.gray5,
  },
  line: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  organisation: {gap: theme.spacing.small, minHeight: 64},
  spinner: {width: 50},
  texts: {flex: 1},
});
