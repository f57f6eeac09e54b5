import {Profiler} from 'react';
import {ModalRoot} from '@/common/modals/ModalRoot';
import {wait} from '@/core/retry';
import {hideModalAction, showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {getModalType} from '@/store/app/selectors';
import {setSessionToken} from '@/store/auth/actions';
import {openApp} from '@/testing/openApp';
import {see} from '@/testing/screen';
import {until} from '@/testing/service';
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

test('a question that only a manager may answer closes when its reader is one no more', async () => {
  const app = openApp({as: 'manager'});
  app.show(<Main />);
  app.dispatch(showModalAction(ModalTypes.TEXT_MODAL, {title: 'Publish?'}));
  app.dispatch(setSessionToken({orgId: 'kopi', accessLevel: 'employee', data: ''}));
  await until(() => getModalType(app.getState()) === null);
});
