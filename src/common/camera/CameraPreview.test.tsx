import {screen} from '@testing-library/react-native';
import {openApp} from '@/testing/openApp';
import {press, see} from '@/testing/screen';
import {CameraPreview} from './CameraPreview';

test('a camera that can’t start is told, and can be tried again', () => {
  window.phone.set({cameraError: 'Another app uses the camera'});
  openApp().show(<CameraPreview />);
  see('Cannot use camera!');
  window.phone.set({cameraError: null});
  press('Try again');
  screen.getByLabelText('Camera');
});
