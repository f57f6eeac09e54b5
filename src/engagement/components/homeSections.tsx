import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {ButtonStatus, RoundedButton} from '@/common/buttons/RoundedButton';
import {getBadgeText} from '@/common/engagement/BadgeIcon';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {fetchAppraisalCycles, fetchAvailableChallenges} from '@/store/engagement/actions';
import {sltOwnPendingReviewCycleActions} from '@/store/engagement/appraisals/appraisalSelectors';
import {
  sltAvailableEngagementChallengeList,
  sltUnseenEngagementChallengeCount,
} from '@/store/engagement/challenges/challengeSelectors';
import {sltActiveWogiProductLine, sltAvailableEngagementRewardList} from '@/store/engagement/rewards/rewardSelectors';
import {EngageRoutes} from '@/store/navigation/routes';
import type {ScreenWithoutParams} from '@/store/navigation/screenParams';
import {fetchOwnOrgUserDetail} from '@/store/team/actions';
import {AppraisalWideCard} from '../appraisals/components/AppraisalWideCard';
import {PerformanceGraph} from './comingSoonPictures';
import {EmptyOrNotLoaded} from './EmptyOrNotLoaded';
import {EmptyStateContainer, EmptyStateWithEndedChallengeContainer} from './emptyStates';
import {GridRow} from './GridCard';
import {HomeChallengeCard} from './HomeChallengeCard';
import {BrandCard, RewardCard} from './homeRewardCards';
import {useComingSoon} from './useComingSoon';

// The sections of the home screen. Each shows a part of a feature, and a button that opens the rest

const MainSubTitle = ({subTitle, badgeText}: {subTitle: string; badgeText?: string}) => (
  <View style={styles.subTitle}>
    <Typography.LabelL role="heading" color={theme.color.navy}>
      {subTitle}
    </Typography.LabelL>
    {badgeText && (
      <View style={styles.badge}>
        <Text style={styles.badgeText}>{badgeText}</Text>
      </View>
    )}
  </View>
);

interface SectionProps {
  title: string;
  /** How many entries are new, or wait for the user. */
  count?: number;
  children: ReactNode;
}
const Section = ({title, count = 0, children}: SectionProps) => (
  <View style={styles.section}>
    <MainSubTitle subTitle={title} badgeText={getBadgeText(count)} />
    {children}
  </View>
);

const useMoreButton = (text: string, route: ScreenWithoutParams) => {
  const navigate = useNavigate();
  return {long: true, status: ButtonStatus.GRAY, text, onPress: () => navigate(route)};
};

export const ChallengesSection = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const challenges = useTypedSelector(sltAvailableEngagementChallengeList);
  const unseen = useTypedSelector(sltUnseenEngagementChallengeCount);
  const moreButton = useMoreButton(t('See More'), EngageRoutes.ENGAGEMENT_CHALLENGES);
  const running = challenges.filter(({status}) => status === 'RUNNING');
  const hasEnded = challenges.some(({status}) => status === 'ENDED');
  return (
    <Section title={t('My Challenges')} count={unseen}>
      {running.length > 0 ? (
        <>
          <GridRow>
            {running.slice(0, 2).map(challenge => (
              <HomeChallengeCard key={challenge.id} challenge={challenge} />
            ))}
          </GridRow>
          <RoundedButton {...moreButton} />
        </>
      ) : (
        <EmptyOrNotLoaded
          isOneOfSeveral
          fetch={fetchAvailableChallenges}
          retry={() => dispatch(fetchAvailableChallenges.request())}
          failure={t('Your challenges could not be loaded.')}
        >
          {hasEnded ? (
            <EmptyStateWithEndedChallengeContainer />
          ) : (
            <EmptyStateContainer text={t('You are not participating in any challenge.')} />
          )}
        </EmptyOrNotLoaded>
      )}
    </Section>
  );
};

export const AppraisalsSection = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const {length} = useTypedSelector(sltOwnPendingReviewCycleActions);
  const buttonProps = useMoreButton(t('See More'), EngageRoutes.ENGAGEMENT_APPRAISALS);
  const unknown = {isOneOfSeveral: true, failure: t('Your appraisals could not be loaded.')};
  return (
    <Section title={t('Appraisals')} count={length}>
      {length > 0 ? (
        <AppraisalWideCard mainPageCard headerText="You have some reviews to complete." buttonProps={buttonProps} />
      ) : (
        <EmptyOrNotLoaded
          {...unknown}
          fetch={fetchAppraisalCycles}
          retry={() => dispatch(fetchAppraisalCycles.request())}
        >
          <EmptyOrNotLoaded
            {...unknown}
            fetch={fetchOwnOrgUserDetail}
            retry={() => dispatch(fetchOwnOrgUserDetail.request())}
          >
            <AppraisalWideCard
              mainPageCard
              headerText="You do not have reviews to complete."
              buttonProps={buttonProps}
            />
          </EmptyOrNotLoaded>
        </EmptyOrNotLoaded>
      )}
    </Section>
  );
};

/** Shows two rewards. If the organisation has fewer, brands of gift cards fill their places. */
export const RewardsSection = () => {
  const {t} = useTranslation();
  const rewards = useTypedSelector(sltAvailableEngagementRewardList);
  const brands = useTypedSelector(sltActiveWogiProductLine);
  const moreButton = useMoreButton(t('View Catalogue'), EngageRoutes.ENGAGE_REWARDS);
  return (
    <Section title={t('Rewards')}>
      <GridRow>
        {brands.slice(0, Math.max(2 - rewards.length, 0)).map(item => (
          <BrandCard key={item.id} item={item} />
        ))}
        {rewards.slice(0, 2).map(item => (
          <RewardCard key={item.id} item={item} />
        ))}
      </GridRow>
      <RoundedButton {...moreButton} />
    </Section>
  );
};

export const PerformanceSection = () => {
  const {t} = useTranslation();
  const announce = useComingSoon();
  return (
    <Section title={t('My Performance')}>
      <Touchable onPress={() => announce('MY_PERFORMANCE')} style={styles.performance}>
        <Text>{t('Punctuality Rate')}</Text>
        <PerformanceGraph size={240} />
      </Touchable>
    </Section>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  section: {gap: spacing.mini, paddingVertical: spacing.mini, paddingHorizontal: spacing.regular},
  subTitle: {flexDirection: 'row', alignItems: 'center', gap: spacing.tiny},
  badge: {
    minWidth: 24,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 10,
    backgroundColor: color.red,
  },
  badgeText: {fontFamily: fontFamily.bold, fontSize: fontSizes.milli, color: color.white},
  performance: {
    alignItems: 'center',
    gap: spacing.mini,
    padding: spacing.mini,
    borderWidth: 1,
    borderRadius: 7,
    borderColor: color.gray3,
  },
});
