import {act, render, renderHook, screen} from '@testing-library/react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import '@/core/i18n';
import {fileStore} from '@/platform/services/fileStore';
import {openApp} from '@/testing/openApp';
import {dontSee, press} from '@/testing/screen';
import {MultiAttachmentFieldWithCamera} from './MultiAttachmentField';
import {useFirebaseBulkUpload} from './useFirebaseBulkUpload';
import {useStoredPhotos} from './useStoredPhotos';

const initialMetrics = {frame: {x: 0, y: 0, width: 390, height: 844}, insets: {top: 47, left: 0, right: 0, bottom: 34}};

test('pictures are added from the library, looked at and removed', async () => {
  jest.useFakeTimers();
  const add = jest.fn();
  const remove = jest.fn();
  const show = (attachments: readonly string[], isViewOnly = false) => (
    <MultiAttachmentFieldWithCamera
      attachments={attachments}
      isViewOnly={isViewOnly}
      maxAttachmentNumber={2}
      handleUploadAttachment={add}
      handleDeleteAttachment={address => () => remove(address)}
    />
  );
  const {rerender} = render(show(['a.jpg']), {
    wrapper: ({children}) => <SafeAreaProvider initialMetrics={initialMetrics}>{children}</SafeAreaProvider>,
  });
  press('Upload');
  press('Choose from Library');
  dontSee('Choose from Library');
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(add).toHaveBeenCalledWith([{uri: expect.stringMatching(/^data:/), mimeType: 'image/jpeg'}]);

  rerender(show(['a.jpg', 'b.jpg']));
  dontSee('Upload');
  press('Delete 2');
  expect(remove.mock.calls).toEqual([['b.jpg']]);

  rerender(show(['a.jpg'], true));
  expect([screen.queryByText('Upload'), screen.queryByLabelText('Delete 1')]).toEqual([null, null]);
  press('Photo 1');
  press('Close');
  expect(screen.queryByLabelText('Close')).toBeNull();
  jest.useRealTimers();
});

test('several files are uploaded at once: their links come in the order of the files, or not at all', async () => {
  const items = ['slow', 'fast'].map(filePath => ({mimeType: 'image/png', uploadPath: `claims/${filePath}`, filePath}));
  const finish: Record<string, () => void> = {};
  const store = jest
    .spyOn(fileStore, 'upload')
    .mockImplementation(
      (path, file) => new Promise(resolve => (finish[file] = () => resolve(`https://store/${path}`))),
    );
  const onUploaded = jest.fn();
  const {result} = renderHook(() => useFirebaseBulkUpload(onUploaded));
  const links = ['https://store/claims/slow', 'https://store/claims/fast'];

  let upload = Promise.resolve<readonly string[]>([]);
  act(() => void (upload = result.current[0](items)));
  expect(result.current.slice(1)).toEqual([true, []]);
  await act(async () => {
    finish.fast?.();
    finish.slow?.();
    await upload;
  });
  expect(result.current.slice(1)).toEqual([false, links]);
  expect(onUploaded.mock.calls).toEqual([[links]]);

  store.mockRejectedValueOnce(new Error('No space'));
  await act(() => expect(result.current[0](items)).rejects.toThrow('No space'));
  expect(result.current.slice(1)).toEqual([false, []]);
  expect(onUploaded).toHaveBeenCalledTimes(1);
});

test('photos of one name that are chosen together are stored side by side', async () => {
  const store = jest.spyOn(fileStore, 'upload').mockImplementation(async path => path);
  const {result} = renderHook(() => useStoredPhotos({folder: 'wall', most: 2, tooMany: ''}), {
    wrapper: openApp({as: 'employee'}).Providers,
  });
  const photo = {uri: 'file:///a', mimeType: 'image/jpeg', fileName: 'received'};
  await act(() => result.current.add([photo, photo]));
  expect(new Set(result.current.links).size).toBe(2);
  store.mockRestore();
});
