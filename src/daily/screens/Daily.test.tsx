import {act, screen} from '@testing-library/react-native';
import {MODAL_COMPONENTS_MAP} from '@/app/modals';
import {ModalRoot} from '@/common/modals/ModalRoot';
import {setupCicoState} from '@/store/cico/clockFlow';
import {fetchSections} from '@/store/sections/actions';
import {openApp} from '@/testing/openApp';
import {press} from '@/testing/screen';
import {refusal, until} from '@/testing/service';
import {Daily} from './Daily';

test('a day that is loaded again leaves the clock action alone that a modal is asking about', async () => {
  const app = openApp({as: 'employee', answers: {'POST /cico': refusal(409), 'GET /shift-fields': refusal(500)}});
  app.dispatch(fetchSections.success({Sections: {orchard: {id: 'orchard', name: 'Orchard'}}}));
  app.openScreen(() => (
    <>
      <Daily />
      <ModalRoot components={MODAL_COMPONENTS_MAP} />
    </>
  ));
  app.dispatch(setupCicoState('CLOCK_OUT', 'orchard', 'slot'));
  await screen.findByText('Submit');

  const loads = () => app.sent('GET /own-clockable-shift-slots').length;
  const before = loads();
  await until(() => loads() > before);
  press('Submit');
  await until(() => app.sent('POST /cico').length === 2);
  expect(app.sent('POST /cico')[1]).toMatchObject({type: 'WORK_MORE'});
});

test('whoever looks at the screen over midnight sees the new day', async () => {
  jest.useFakeTimers({now: Date.parse('2024-03-04T15:58:30Z'), advanceTimers: true});
  const app = openApp({as: 'employee'});
  app.openScreen(Daily);
  const loads = () => app.sent('GET /own-clockable-shift-slots').length;
  await until(() => loads() === 1);
  act(() => jest.advanceTimersByTime(100_000)); // the service's clock may be behind
  expect(loads()).toBe(1);
  act(() => jest.advanceTimersByTime(60_000));
  await until(() => loads() === 2);
  jest.useRealTimers();
});
