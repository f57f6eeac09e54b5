import {createStackNavigator} from '@react-navigation/stack';
import type {ComponentType} from 'react';
import {useTranslation} from 'react-i18next';
import {BaseHeader} from '@/common/header';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {theme} from '@/common/theme';
import {AppraisalReviewCycleDetails} from '@/engagement/appraisals/screens/AppraisalReviewCycleDetails';
import {Appraisals} from '@/engagement/appraisals/screens/Appraisals';
import {CompleteAppraisalContainer} from '@/engagement/appraisals/screens/CompleteAppraisalContainer';
import {ViewReview} from '@/engagement/appraisals/screens/ViewReview';
import {ChallengeDetails} from '@/engagement/challenges/screens/ChallengeDetails';
import {Challenges} from '@/engagement/challenges/screens/Challenges';
import {CoinTransactionHistory} from '@/engagement/rewards/screens/CoinTransactionHistory';
import {CoinTransactionHistoryDetail} from '@/engagement/rewards/screens/CoinTransactionHistoryDetail';
import {EngagementRedemption} from '@/engagement/rewards/screens/EngagementRedemption';
import {MyRewards} from '@/engagement/rewards/screens/MyRewards';
import {RedemptionDetails} from '@/engagement/rewards/screens/RedemptionDetails';
import {RewardDetails} from '@/engagement/rewards/screens/RewardDetails';
import {Rewards} from '@/engagement/rewards/screens/Rewards';
import {RfrRedemption} from '@/engagement/rewards/screens/RfrRedemption';
import {RFRVoucher} from '@/engagement/rewards/screens/RFRVoucher';
import {RFRVoucherList} from '@/engagement/rewards/screens/RFRVoucherList';
import {RFRWogiVirtualCardDetails} from '@/engagement/rewards/screens/RFRWogiVirtualCardDetails';
import {EngagementHome} from '@/engagement/screens/EngagementHome';
import {EngagementUserFeedbackForm} from '@/engagement/screens/EngagementUserFeedbackForm';
import {sltIsEmployee} from '@/store/auth/selectors';
import {EngageRoutes} from '@/store/navigation/routes';

const Stack = createStackNavigator();

interface EngageScreen {
  name: string;
  component: ComponentType;
  /** In English: it is translated when shown. Without one the screen has no header. */
  title?: string;
  hasTabs?: boolean;
}

/** One line a screen. */
const screens: readonly EngageScreen[] = [
  {name: EngageRoutes.ENGAGE_REWARDS, component: Rewards, title: 'Rewards'},
  {name: EngageRoutes.REWARD_DETAILS, component: RewardDetails, title: 'Reward Details'},
  {name: EngageRoutes.ENGAGEMENT_REDEMPTION, component: EngagementRedemption},
  {name: EngageRoutes.ENGAGEMENT_CHALLENGES, component: Challenges, title: 'Challenges', hasTabs: true},
  {name: EngageRoutes.CHALLENGE_DETAILS, component: ChallengeDetails, title: 'Challenges'},
  {name: EngageRoutes.USER_FEEDBACK, component: EngagementUserFeedbackForm},
  {name: EngageRoutes.TRANSACTION_HISTORY, component: CoinTransactionHistory, title: 'Transaction History'},
  {
    name: EngageRoutes.TRANSACTION_HISTORY_DETAIL,
    component: CoinTransactionHistoryDetail,
    title: 'Transaction Details',
  },
  {name: EngageRoutes.ENGAGEMENT_APPRAISALS, component: Appraisals, title: 'Appraisals'},
  {name: EngageRoutes.APPRAISALS_CYCLE_DETAILS, component: AppraisalReviewCycleDetails, title: 'View Cycle'},
  {name: EngageRoutes.COMPLETE_APPRAISALS, component: CompleteAppraisalContainer, title: 'Complete Appraisals'},
  {name: EngageRoutes.VIEW_REVIEW, component: ViewReview, title: 'View Results'},
  {name: EngageRoutes.MY_REWARDS, component: MyRewards, title: 'My Rewards'},
  {name: EngageRoutes.REDEMPTION_DETAILS, component: RedemptionDetails, title: 'Request Details'},
  {name: EngageRoutes.RFR_VOUCHER_LIST, component: RFRVoucherList, title: 'Brand Details'},
  {name: EngageRoutes.RFR_VOUCHER_DETAILS, component: RFRVoucher, title: 'Reward Details'},
  {name: EngageRoutes.RFR_REDEMPTION, component: RfrRedemption},
  {name: EngageRoutes.RFR_WOGI_VIRTUAL_CARD_DETAILS, component: RFRWogiVirtualCardDetails, title: 'Request Details'},
];

/** Challenges, coins and what they buy. Employees have it as a tab of their own, others come from elsewhere. */
export const EngageStack = () => {
  const {t} = useTranslation();
  const isTab = useTypedSelector(sltIsEmployee);
  return (
    <Stack.Navigator
      initialRouteName={EngageRoutes.MAIN}
      screenOptions={{cardStyle: {flex: 1, backgroundColor: theme.color.white}}}
    >
      <Stack.Screen
        name={EngageRoutes.MAIN}
        component={EngagementHome}
        options={{
          headerShown: !isTab,
          header: () => <BaseHeader backButtonPresent title="Plumora" testID="EngageMainComponent" />,
        }}
      />
      {screens.map(({name, component, title, hasTabs}) => (
        <Stack.Screen
          key={name}
          name={name}
          component={component}
          options={
            title
              ? {header: () => <BaseHeader backButtonPresent title={t(title)} hasTabs={hasTabs} testID={title} />}
              : {headerShown: false}
          }
        />
      ))}
    </Stack.Navigator>
  );
};
