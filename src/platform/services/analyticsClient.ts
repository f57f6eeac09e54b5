import '../random'; // before the client, which needs its `crypto`
import {createClient, type JsonMap} from '@segment/analytics-react-native';
import {buildConfig} from '../buildConfig';
import {localServiceUrl} from './localService';

export type Properties = Record<string, unknown>;
export type Integrations = Record<string, boolean>;

/** The analytics service. It can pass events on to others; `integrations` names those that must not get the event. */
export interface AnalyticsClient {
  identify(userId: string, traits: Properties, integrations: Integrations): Promise<void>;
  track(event: string, properties: Properties, integrations: Integrations): Promise<void>;
  screen(name: string, properties: Properties, integrations: Integrations): Promise<void>;
  group(groupId: string, traits: Properties, integrations: Integrations): Promise<void>;
  reset(): Promise<void>;
}

export const startAnalytics = async (): Promise<AnalyticsClient> => {
  const client = createClient({
    writeKey: buildConfig.SEGMENT_WRITE_KEY,
    trackAppLifecycleEvents: false,
    ...(localServiceUrl && {
      proxy: `${localServiceUrl}/analytics/b`,
      cdnProxy: `${localServiceUrl}/analytics/projects`,
      allowInsecureProxy: true,
    }),
  });
  await client.init();
  const only = (integrations: Integrations) => (event: {integrations?: object}) => ({...event, integrations}) as never;
  return {
    identify: (userId, traits, integrations) => client.identify(userId, traits as JsonMap, only(integrations)),
    track: (event, properties, integrations) => client.track(event, properties as JsonMap, only(integrations)),
    screen: (name, properties, integrations) => client.screen(name, properties as JsonMap, only(integrations)),
    group: (groupId, traits, integrations) => client.group(groupId, traits as JsonMap, only(integrations)),
    reset: () => client.reset(),
  };
};
