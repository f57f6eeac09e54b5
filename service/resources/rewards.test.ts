/*
 * Follows one user's coins through a refused order, an order that is cancelled and a gift card,
 * reading the balance after the steps that should move it.
 */
import {startTestService, type TestService} from '../testing';

let service: TestService;
beforeEach(async () => {
  service = await startTestService();
});
afterEach(() => service.stop());

test('a reward that costs too much is refused, and a cancelled one gives its coins back', async () => {
  await service.send('PATCH', '/demo/users/u2', {orgId: 'matcha-stand'});
  const meiLing = service.as('u2');
  const balance = async () => (await meiLing('GET', '/engagement-coins/own')).body.availBalance;
  const order = (reward: string) => meiLing('POST', `/rewards-redemption-applications/create/${reward}`);
  expect((await order('apron')).status).toBe(400);
  const {body: application} = await order('mug');
  // The refused apron must not have cost anything, or the balance would be lower than the mug
  // alone makes it.
  expect(await balance()).toBe(80);
  await meiLing('POST', `/rewards-redemption-applications/${application.id}/cancel`);
  const history = `/engagement-reward-redemption-applications/${application.id}/histories`;
  expect((await meiLing('GET', history)).body).toMatchObject([{status: 'PENDING'}, {status: 'CANCELLED'}]);

  const [card] = (await meiLing('GET', '/rfr/productLines/books/products')).body;
  // Only productId decides what is bought and what it costs: the service takes the price from its
  // own product list, whatever coinPrice says.
  await meiLing('POST', '/rfr/redeem', {productId: card.id, amount: 10, coinPrice: 100});
  expect(await balance()).toBe(100);
  const {body: cards} = await meiLing('GET', '/rfr/virtual-cards/own');
  expect(cards.at(-1)).toMatchObject({productDetail: {name: card.name}});
});
