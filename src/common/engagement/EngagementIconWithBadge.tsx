import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {sltIsManagerOrSupervisor} from '../../auth/state/selectors';
import {EngageRoutes} from '../../core/routes';
import {useTypedSelector} from '../../core/storeAccess';
import {sltUnseenEngagementChallengeCount} from '../../engagement/state/challenges';
import {sltNumOfCreatorNotSeenChanges} from '../../engagement/state/redemptions';
import {sltEngagementModuleEnabled} from '../../profile/state/organisationDetailSelectors';
import {useNavigate} from '../hooks/navigation';
import {Badge} from '../IconButton';
import {Touchable} from '../Touchable';
import {getBadgeText} from './BadgeIcon';
import {EngagementIcon} from './EngagementIcon';

const IconWithBadge = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const news = useTypedSelector(
    state => sltUnseenEngagementChallengeCount(state) + sltNumOfCreatorNotSeenChanges(state),
  );
  return (
    <Touchable
      accessibilityLabel={t('Plumora')}
      testID="engagement-icon-with-badge"
      onPress={() => navigate(EngageRoutes.MAIN)}
      style={styles.button}
    >
      <View>
        <EngagementIcon isSelected />
        <Badge badgeContent={getBadgeText(news)} />
      </View>
    </Touchable>
  );
};

/** The way of managers and supervisors into the module: they have no tab for it. */
export const EngagementIconWithBadge = () => {
  const isShown = useTypedSelector(state => sltEngagementModuleEnabled(state) && sltIsManagerOrSupervisor(state));
  return isShown && <IconWithBadge />;
};

const styles = StyleSheet.create({
  button: {minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center'},
});
