import {fileStore} from '@/platform/services/fileStore';
import {fetchOwnUser} from '@/store/auth/actions';
import {updateProfilePic} from '@/store/auth/signIn';
import {OnboardingRoutes} from '@/store/navigation/routes';
import {openApp} from '@/testing/openApp';
import {press} from '@/testing/screen';
import {until} from '@/testing/service';
import {UploadProfilePic} from './screens/UploadProfilePic';

test('nobody waits for their picture: one that comes after the sign-up is saved too', async () => {
  let finish = (_link: string) => {};
  jest.spyOn(fileStore, 'upload').mockReturnValue(new Promise(resolve => (finish = resolve)));
  const app = openApp({as: 'employee', answers: {'PATCH /users/own': {body: {user: {}}}}});
  void app.dispatch(updateProfilePic('file:///me.jpg'));
  app.openScreen(UploadProfilePic);
  press("I'll upload this later.");
  expect(app.destinations).toMatchObject([{name: OnboardingRoutes.FINISH_SETUP}]);

  app.dispatch(fetchOwnUser.success({uid: 'me', fcmToken: 'browser-push-token', completedSignUp: true}));
  finish('https://store/me.jpg');
  await until(() => app.sent('PATCH /users/own').length > 0);
  expect(app.sent('PATCH /users/own')).toEqual([{photoURL: 'https://store/me.jpg'}]);
});
