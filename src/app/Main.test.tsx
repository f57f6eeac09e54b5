import {Profiler} from 'react';
import {ModalRoot} from '@/common/modals/ModalRoot';
import {wait} from '@/core/retry';
import {hideModalAction, showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {openApp} from '@/testing/openApp';
import {see} from '@/testing/screen';
import {Main} from './Main';
import {MODAL_COMPONENTS_MAP} from './modals';

test('a modal redraws nothing of the tabs behind it', async () => {
  const app = openApp({as: 'owner'});
  const onRender = jest.fn();
  app.show(
    <>
      <ModalRoot components={MODAL_COMPONENTS_MAP} />
      <Profiler id="tabs" onRender={onRender}>
        <Main />
      </Profiler>
    </>,
  );
  // until the start-up loads have ended
  let drawn;
  do {
    drawn = onRender.mock.calls.length;
    await wait(1000);
  } while (onRender.mock.calls.length > drawn);
  expect(onRender).toHaveBeenCalled();

  onRender.mockClear();
  app.dispatch(showModalAction(ModalTypes.TEXT_MODAL, {title: 'Saved'}));
  see('Saved');
  app.dispatch(hideModalAction());
  expect(onRender).not.toHaveBeenCalled();
});
