/*
 * Builds the reward tables of Matcha Stand for u2: coin entries, rewards, redemptions with their
 * history, and gift cards. Small helpers fill in the common fields and take overrides last, and
 * times are counted back in days from `now`. The tables tell the same story from several sides, so
 * a change to a purchase has to be made in each table that mentions it.
 */
import type {EngagementCoinHistory} from '@/model/coin';
import type {RedemptionApplication, RedemptionHistory, WogiVirtualCard} from '@/model/redemption';
import type {EngagementReward, WogiProduct, WogiProductLine} from '@/model/reward';
import {MATCHA} from './people';
import {table, type OfMember, type OfOrganisation} from './table';
import {daysFrom} from './times';

/**
 * `as const` makes this a tuple of exactly three, so that `createRewards` can take it apart into
 * three brands that are never undefined.
 */
const brands = [
  {id: 'books', name: 'Paper & Ink', catalogName: 'Books', cardUsage: 'ONE_TIME', color: '#3F91CB'},
  {id: 'market', name: 'Green Market', catalogName: 'Food', cardUsage: 'MULTIPLE', color: '#22AB9F'},
  {id: 'rides', name: 'City Rides', catalogName: 'Transport', cardUsage: 'ONE_TIME', color: '#FBA772'},
] as const;
/**
 * The drawing has to be encoded: the # of a colour would otherwise begin the fragment of the URL
 * and cut the image off. The letter is the first of the name, such as P for Paper & Ink.
 */
const logoOf = ({name, color}: (typeof brands)[number]) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><rect width="100" height="100" fill="${color}"/><text x="50" y="66" font-family="sans-serif" font-size="46" font-weight="bold" text-anchor="middle" fill="#fff">${name[0]}</text></svg>`,
  )}`;

/**
 * A card costs ten coins for each unit of its value, so 'market-5' costs 50. `others` is spread
 * last and can replace any default, as the cards with `validity: 'DAYS'` do.
 */
const giftCard = (brand: (typeof brands)[number], value: number, others: Partial<WogiProduct> = {}) => ({
  id: `${brand.id}-${value}`,
  productLineId: brand.id,
  name: `${brand.name} ${value}`,
  productImage: logoOf(brand),
  coinPrice: value * 10,
  baseValueAmount: value,
  validity: 'NEVER' as const,
  isRedemptionInStore: true,
  isRedemptionOnline: false,
  redemptionInStoreSteps: 'Show the code at the till.',
  termsAndCondition: 'Valid in every shop of the brand.',
  ...others,
});
const online = {
  isRedemptionInStore: false,
  isRedemptionOnline: true,
  redemptionOnlineSteps: 'Enter the code when you pay.',
};

/** Mei Ling's coins at Matcha Stand, the rewards and gift cards that they can buy, and those that they have bought. */
export const createRewards = (now: Date) => {
  const daysAgo = (days: number) => daysFrom(now, -days);
  const mine = {organisationId: MATCHA, userId: 'u2'};
  // `coinEffected` is signed: negative for coins spent, positive for coins earned or given back.
  // The id consists of the days and the type, so two entries of one type on the same day would get
  // the same id.
  const coins = (
    days: number,
    type: EngagementCoinHistory['type'],
    coinEffected: number,
    details?: string,
    others: Partial<EngagementCoinHistory> = {},
  ) => {
    const time = daysAgo(days);
    const id = `coins-${days}-${type}`;
    return {...mine, id, type, coinEffected, details, changedBy: 'u2', createdAt: time, updatedAt: time, ...others};
  };

  // Ten pieces are in stock unless `others` says otherwise; the umbrella passes 0 to show a reward
  // that has run out.
  const reward = (id: string, name: string, redemptionCost: number, others: Partial<EngagementReward> = {}) => ({
    id,
    organisationId: MATCHA,
    name,
    type: 'OTHERS' as const,
    status: 'ACTIVE' as const,
    redemptionCost,
    quantity: 10,
    ...others,
  });
  // `days` is when the reward was requested, while `status` is where the request stands now; the
  // steps in between are in `redemptionHistories`. The last change counts as seen unless
  // overridden, as it is for the bonus.
  const redemption = (
    id: string,
    rewardName: string,
    rewardCoinsCost: number,
    days: number,
    status: RedemptionApplication['status'],
    others: Partial<RedemptionApplication> & {rewardId?: string} = {},
  ) => ({
    ...mine,
    id,
    rewardId: 'mug',
    rewardName,
    rewardType: 'OTHERS' as const,
    rewardCoinsCost,
    status,
    hasCreatorSeenLastStatusChange: true,
    createdAt: daysAgo(days),
    ...others,
  });
  // The id joins request and status, so a request can have one step of each status. The request
  // itself is made by u2, and later steps are by u41, the manager of Matcha Stand.
  const step = (
    applicationId: string,
    days: number,
    status: RedemptionHistory['status'],
    others: Partial<RedemptionHistory> = {},
  ) => ({
    ...mine,
    id: `${applicationId}-${status}`,
    applicationId,
    status,
    createdAt: daysAgo(days),
    createdBy: status === 'PENDING' ? 'u2' : 'u41',
    ...others,
  });

  const [books, market, rides] = brands;
  const products = [
    giftCard(books, 10),
    giftCard(books, 25),
    giftCard(market, 5, {...online, validity: 'DAYS', validityDays: 90}),
    giftCard(market, 50, {...online, validity: 'DAYS', validityDays: 365}),
    giftCard(rides, 15, {...online, validity: 'BASED_ON_INVENTORY'}),
  ];
  // The expiry is 90 days after the purchase: a card bought 13 days ago gives `daysAgo(-77)`,
  // which is 77 days ahead. An unknown product id does not fail but falls back to the books card
  // of 10.
  const bought = (id: string, productId: string, days: number, status: WogiVirtualCard['status']) => {
    const productDetail = products.find(product => product.id === productId) ?? giftCard(books, 10);
    return {
      ...mine,
      id,
      status,
      coinPrice: productDetail.coinPrice,
      linkOpened: false,
      expiryDate: daysAgo(days - 90),
      createdAt: daysAgo(days),
      productDetail,
    };
  };
  // Used with the month for the bonus's payrun. Both are read in the time zone of the process, and
  // `getMonth` counts from 0, hence the 1 added there.
  const year = now.getFullYear();

  // The entries add up to 200 coins, enough for the mug at 120 but not for the apron at 300. Costs
  // and days agree between tables: the cinema tickets take 50 coins six days ago, both here and in
  // the redemption, and the decline a day later gives the 50 back.
  return {
    coinHistories: table<OfMember<EngagementCoinHistory>>([
      coins(40, 'TOP_UP', 150, undefined, {remark: 'Welcome!'}),
      coins(21, 'CHALLENGE', 120, 'On time for a month'),
      coins(20, 'REWARD_REQUEST_CREATED', -40, 'Tote bag'),
      coins(14, 'CHALLENGE', 80, 'Ten cups of sencha'),
      coins(13, 'RFR_REDEEMED', -50, 'Green Market 5'),
      coins(6, 'REWARD_REQUEST_CREATED', -50, 'Cinema tickets'),
      coins(5, 'REWARD_REQUEST_DECLINED', 50, 'Cinema tickets', {remark: 'The cinema has closed, sorry!'}),
      coins(3, 'REWARD_REQUEST_CREATED', -60, 'Cash bonus'),
    ]),
    rewards: table<OfOrganisation<EngagementReward>>([
      reward('mug', 'A mug of your own', 120, {description: 'With your name on it, and the first tea for free.'}),
      reward('apron', 'An apron with your name', 300),
      reward('cash', 'Cash bonus', 60, {type: 'CASH', cashRewardAmount: 10, description: 'Paid with your salary.'}),
      reward('day-off', 'A day off', 500, {type: 'OIL'}),
      reward('umbrella', 'Umbrella', 90, {quantity: 0}),
    ]),
    redemptions: table<OfMember<RedemptionApplication> & {rewardId: string}>([
      redemption('tote-bag', 'Tote bag', 40, 20, 'FULFILLED'),
      redemption('cinema', 'Cinema tickets', 50, 6, 'DECLINED'),
      redemption('bonus', 'Cash bonus', 60, 3, 'APPROVED', {
        rewardId: 'cash',
        rewardType: 'CASH',
        cashRewardAmount: 10,
        payrunMonth: now.getMonth() + 1,
        payrunYear: year,
        hasCreatorSeenLastStatusChange: false,
      }),
    ]),
    redemptionHistories: table<OfMember<RedemptionHistory> & {applicationId: string}>([
      step('tote-bag', 20, 'PENDING'),
      step('tote-bag', 18, 'FULFILLED', {remarks: 'It hangs in your locker.'}),
      step('cinema', 6, 'PENDING'),
      step('cinema', 5, 'DECLINED', {remarks: 'The cinema has closed, sorry!'}),
      step('bonus', 3, 'PENDING'),
      step('bonus', 1, 'APPROVED'),
    ]),
    giftCardBrands: table<WogiProductLine>(
      brands.map(brand => ({...brand, brandLogo: logoOf(brand), description: `Gift cards for ${brand.name}.`})),
    ),
    giftCardProducts: table<WogiProduct & {productLineId: string}>(products),
    /** A card's link is made for each reply, since it names the service's own address. */
    giftCards: table<OfMember<Omit<WogiVirtualCard, 'voucherUrl'>>>([
      bought('g7k2m9', 'market-5', 13, 'FULFILLED'),
      bought('p4x8w1', 'rides-15', 30, 'REFUNDED'),
    ]),
  };
};
