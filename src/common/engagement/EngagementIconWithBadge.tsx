import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {sltIsManagerOrSupervisor} from '@/store/auth/selectors';
import {sltUnseenEngagementChallengeCount} from '@/store/engagement/challenges/challengeSelectors';
import {sltNumOfCreatorNotSeenChanges} from '@/store/engagement/rewards/redemptionSelectors';
import {EngageRoutes} from '@/store/navigation/routes';
import {sltEngagementModuleEnabled} from '@/store/profile/organisationDetailSelectors';
import {Badge} from '../buttons/IconButton';
import {useNavigate} from '../hooks/navigation';
import {useTypedSelector} from '../hooks/useTypedSelector';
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

/** Opens the engagement module for managers and supervisors, who have no tab for it. */
export const EngagementIconWithBadge = () => {
  const isShown = useTypedSelector(state => sltEngagementModuleEnabled(state) && sltIsManagerOrSupervisor(state));
  return isShown && <IconWithBadge />;
};

const styles = StyleSheet.create({
  button: {minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center'},
});
