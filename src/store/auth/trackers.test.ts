import {setupSegment} from '@/core/analytics';
import {buildConfig} from '@/platform/buildConfig';
import * as analyticsClient from '@/platform/services/analyticsClient';
import {openApp} from '@/testing/openApp';
import {until} from '@/testing/service';

test('analytics hear who has signed in, but get no token', async () => {
  const track = jest.fn(async () => {});
  const client = {track, identify: track, screen: track, group: track, reset: track};
  jest.spyOn(analyticsClient, 'startAnalytics').mockResolvedValue(client);
  buildConfig.SEGMENT_WRITE_KEY = 'key';
  await setupSegment();
  openApp({as: 'employee'});
  const sent = () => JSON.stringify(track.mock.calls);
  await until(() => sent().includes('User Successfully Logged In'));
  expect(sent()).toMatch(/"user":{"uid":"me"/);
  expect(sent()).not.toMatch(/-token"/);
});
