import type {AnalyticsClient, Integrations, Properties} from './analyticsClient';
import {localServiceUrl} from './localService';

/** The analytics library runs on phones only. In the browser the same events go straight to the local service. */
export const startAnalytics = async (): Promise<AnalyticsClient> => {
  const send = async (type: string, event: Properties, integrations: Integrations) => {
    await fetch(`${localServiceUrl}/analytics/b`, {
      method: 'POST',
      headers: {'Content-Type': 'application/json'},
      body: JSON.stringify({batch: [{type, ...event, integrations, timestamp: new Date().toISOString()}]}),
    });
  };
  return {
    identify: (userId, traits, integrations) => send('identify', {userId, traits}, integrations),
    track: (event, properties, integrations) => send('track', {event, properties}, integrations),
    screen: (name, properties, integrations) => send('screen', {name, properties}, integrations),
    group: (groupId, traits, integrations) => send('group', {groupId, traits}, integrations),
    reset: async () => undefined,
  };
};
