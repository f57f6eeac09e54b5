/*
 * Keeps the coins of a user as a list of movements and lets them be spent on rewards and gift
 * cards. No balance is stored: it is added up from the movements whenever it is needed, so a
 * movement is the one way to change it. Ordering and cancelling a reward move coins, stock and
 * status together, and setStatus writes down every status that a redemption gets here. Whatever
 * can refuse a purchase runs before the stock is lowered or a row for the purchase is added.
 */
import type {EngagementCoinHistory} from '@/model/coin';
import type {DemoRow} from '../demo';
import {add, where} from '../demo/table';
import {demandPending, findOwn, findRow, ofOrganisation, Refusal, type Call, type Resource} from '../resource';

type Redemption = DemoRow<'redemptions'>;
type GiftCard = DemoRow<'giftCards'>;

/** For `where`: the caller's own records in the organisation. */
const mine = ({organisationId, userId}: Pick<Call, 'organisationId' | 'userId'>) => ({organisationId, userId});

/**
 * Spent coins are negative entries, so the sum is what is left. Without entries it is 0.
 */
const balanceOf = (call: Call) =>
  where(call.demo.coinHistories, mine(call)).reduce((sum, {coinEffected}) => sum + coinEffected, 0);

/**
 * A negative coinEffected spends and a positive one gives back. With 80 coins, -100 would leave
 * -20 and is refused, while -80 leaves 0 and is allowed. The refusal comes before anything is
 * written.
 */
const moveCoins = (call: Call, type: EngagementCoinHistory['type'], coinEffected: number, details: string) => {
  if (balanceOf(call) + coinEffected < 0) throw new Refusal(400, 'You do not have enough coins');
  const createdAt = call.demo.time().toISOString();
  add(call.demo.coinHistories, {...mine(call), type, coinEffected, details, changedBy: call.userId, createdAt});
};

/** A gift card with its link: whoever has that can spend the card. */
const withLink = ({origin}: Call, card: GiftCard) => ({...card, voucherUrl: `${origin}/web/gift-card?code=${card.id}`});

/**
 * Changes the stored redemption itself and adds a line to its history, so the two stay in step
 * only if a status is set through here.
 */
const setStatus = (call: Call, redemption: Redemption, status: Redemption['status']) => {
  redemption.status = status;
  const createdAt = call.demo.time().toISOString();
  const applicationId = redemption.id;
  add(call.demo.redemptionHistories, {...mine(call), applicationId, status, createdAt, createdBy: call.userId});
  return redemption;
};

/** Coins, and the rewards and gift cards that they buy. */
export const rewards: Resource = {
  'GET /engagement-coins/own': call => ({
    id: `coins-${call.userId}`,
    userId: call.userId,
    availBalance: balanceOf(call),
    EngagementCoinHistories: where(call.demo.coinHistories, mine(call)).reverse(),
  }),
  'GET /engagement-rewards/available': call => ofOrganisation(call, call.demo.rewards),

  'GET /engagement-reward-redemption-applications/own': call => where(call.demo.redemptions, mine(call)),
  'GET /engagement-reward-redemption-applications/:id/histories': call =>
    where(call.demo.redemptionHistories, {applicationId: findOwn(call, call.demo.redemptions).id}),
  'PATCH /rewards-redemption-applications/creator-seen': (call: Call<{ids: string[]}>) =>
    call.body.ids.map(id =>
      Object.assign(findOwn(call, call.demo.redemptions, id), {hasCreatorSeenLastStatusChange: true}),
    ),
  'POST /rewards-redemption-applications/create/:id': call => {
    const {demo} = call;
    const reward = findRow(call, demo.rewards);
    // Only 0 means sold out. A reward without a quantity has no limit, and its stock is neither
    // counted down here nor up on cancelling.
    if (reward.quantity === 0) throw new Refusal(400, 'This reward is out of stock');
    // This throws when the coins do not suffice, so it has to stand before the stock is lowered.
    moveCoins(call, 'REWARD_REQUEST_CREATED', -reward.redemptionCost, reward.name);
    if (reward.quantity) reward.quantity--;
    // Name and cost are copied from the reward, so that a later change to it does not alter what
    // was ordered or what is paid back.
    const redemption = add(demo.redemptions, {
      ...mine(call),
      rewardId: reward.id,
      rewardName: reward.name,
      rewardDescription: reward.description,
      rewardType: reward.type,
      rewardImageUrl: reward.imageUrl,
      rewardCoinsCost: reward.redemptionCost,
      cashRewardAmount: reward.cashRewardAmount,
      status: 'PENDING',
      hasCreatorSeenLastStatusChange: true,
      createdAt: demo.time().toISOString(),
    });
    // The row has this status already. The call is for the history, which would otherwise begin
    // with the first change.
    return setStatus(call, redemption, 'PENDING');
  },
  'POST /rewards-redemption-applications/:id/cancel': call => {
    // Nothing further down looks at the status, so this check is what keeps a redemption from
    // being paid back twice.
    const redemption = demandPending(findOwn(call, call.demo.redemptions));
    moveCoins(call, 'REWARD_REQUEST_CANCELLED', redemption.rewardCoinsCost, redemption.rewardName);
    const reward = findRow(call, call.demo.rewards, redemption.rewardId);
    if (reward.quantity != null) reward.quantity++;
    return setStatus(call, redemption, 'CANCELLED');
  },

  // gift cards come from a vendor
  'GET /rfr/product-lines/available': ({demo}) => [...demo.giftCardBrands.values()],
  'GET /rfr/productLines/:id/products': ({demo, parameters}) =>
    where(demo.giftCardProducts, {productLineId: parameters.id}),
  'POST /rfr/redeem': (call: Call<{productId: string}>) => {
    const {demo, body} = call;
    const productDetail = demo.giftCardProducts.get(body.productId);
    if (!productDetail) throw new Refusal(400, 'This gift card is out of stock', {code: 'RFR-2'});
    const {coinPrice, name} = productDetail;
    // Takes the coins before the card exists: whoever has too few gets no card.
    moveCoins(call, 'RFR_REDEEMED', -coinPrice, name);
    const {validityDays} = productDetail;
    // The product is stored with the card. Without validityDays the card does not expire; with 30
    // it does so 30 days from now.
    const card = add(demo.giftCards, {
      ...mine(call),
      status: 'FULFILLED',
      coinPrice,
      linkOpened: false,
      expiryDate: validityDays ? demo.time().add(validityDays, 'days').toISOString() : null,
      createdAt: demo.time().toISOString(),
      productDetail,
    });
    return withLink(call, card);
  },
  'GET /rfr/virtual-cards/own': call => where(call.demo.giftCards, mine(call)).map(card => withLink(call, card)),
  'PATCH /rfr/virtual-cards/:id/link-opened': call =>
    withLink(call, Object.assign(findOwn(call, call.demo.giftCards), {linkOpened: true})),
};
