import type {AxiosError} from 'axios';
import {buildConfig} from '@/platform/buildConfig';
import {
  startAnalytics,
  type AnalyticsClient,
  type Integrations,
  type Properties,
} from '@/platform/services/analyticsClient';
import {SECRET_FIELD} from './redact';

/** The flows that matter most to the business. The events of their steps and screens carry these names. */
export const TrackingEventTypes = {
  CRITICAL_FLOW_AUTH: 'CRITICAL_FLOW_AUTH',
  CRITICAL_FLOW_JOIN_ORG: 'CRITICAL_FLOW_JOIN_ORG',
  CRITICAL_FLOW_CICO: 'CRITICAL_FLOW_CICO',
} as const;
export type TrackingEventType = keyof typeof TrackingEventTypes;

/** The code name of this app, which the other systems know it by. */
const SOURCE = 'ZORVEL';
/** Events are not passed on to the support chat (Intercom): the app tells it about the user directly. */
const INTEGRATIONS: Integrations = {Intercom: false};

let client: Promise<AnalyticsClient> | undefined;

/** Starts the analytics service (Segment). In a build without its key all functions below do nothing. */
export const setupSegment = async () => {
  if (buildConfig.SEGMENT_WRITE_KEY) client = startAnalytics();
  await client;
};

const send = async (call: (started: AnalyticsClient) => Promise<void>) => {
  const started = await client;
  if (started) await call(started);
};
const unwaited = (work: Promise<void>) => void work.catch(() => undefined);

/** Copies a value into one that can be sent as JSON, without tokens. A record that contains itself is cut off there. */
const copy = (value: unknown, path: readonly object[] = []): unknown => {
  if (typeof value !== 'object' || value === null) return value;
  if (path.includes(value)) return '[Circular]';
  const inner = [...path, value];
  if (Array.isArray(value)) return value.map(item => copy(item, inner));
  const sent = Object.entries(value).filter(([key, content]) => typeof content !== 'string' || !SECRET_FIELD.test(key));
  return Object.fromEntries(sent.map(([key, content]) => [key, copy(content, inner)]));
};

export const trackWithPromise = (event: string, properties: Properties = {}) => {
  const copied = {...(copy(properties) as Properties), source: SOURCE};
  return send(started => started.track(event, copied, INTEGRATIONS));
};
export const track = (event: string, properties?: Properties) => unwaited(trackWithPromise(event, properties));

export const identify = (userId: string, traits: Properties = {}) =>
  unwaited(send(started => started.identify(userId, {...traits, source: SOURCE}, INTEGRATIONS)));
export const screen = (name: string, properties: Properties = {}) =>
  unwaited(send(started => started.screen(name, {...properties, source: SOURCE}, INTEGRATIONS)));
export const group = (groupId: string, traits: Properties = {}) =>
  unwaited(send(started => started.group(groupId, {...traits, source: SOURCE}, INTEGRATIONS)));
/** Forgets the user and the organisation, after a sign-out. */
export const reset = () => unwaited(send(started => started.reset()));

/** Reports a failed request. Its body and headers stay out: they may hold personal data. */
export const trackError = ({config, response, message}: AxiosError) =>
  track('Api Error', {url: config?.url, method: config?.method, status: response?.status, message});
