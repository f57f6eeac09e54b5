import {createSelector} from 'reselect';
import {trackWithPromise, TrackingEventTypes} from '@/core/analytics';
import {notify} from '@/core/notify';
import type {Section} from '@/model/section';
import {generateUuid} from '@/platform/random';
import {sltSectionById} from '@/store/profile/sectionSelectors';
import {sltOrgSettingsProperties, sltReferralProperties} from '@/store/profile/selectors';
import type {RootState} from '@/store/rootReducer';
import type {Dispatch, GetState} from '@/store/storeAccess';
import {CICO_EVENTS, resetCriticalFlow} from '@/store/tracking/criticalFlowTrackings';
import {sltCommonCurrentTrackingData} from '@/store/tracking/trackingSelectors';
import type {CicoTarget} from './actions';
import {sltCicoState} from './cicoSelectors';

const sltCicoSection = (state: RootState) => sltSectionById(state, {sectionId: sltCicoState(state).sectionId ?? ''});

export const sltOrgAndCicoSectionProperties = createSelector(
  [sltCicoSection, sltReferralProperties],
  (section, referral) => ({
    sectionName: section?.name ?? '',
    sectionId: section?.id ?? '',
    sectionFirstTimeclockMethod: section?.firstTimeclockMethod ?? '',
    sectionSecondTimeclockMethod: section?.secondTimeclockMethod ?? '',
    ...referral,
  }),
);

/** The organisation's rules, the section and how far the clock action has come. */
export const sltCriticalFlowCICOTracking = createSelector(
  [sltOrgSettingsProperties, sltOrgAndCicoSectionProperties, sltCicoState],
  (settings, properties, cico) => ({...settings, ...properties, ...cico, cicoActionType: cico.actionType}),
);

const sltOrgCicoBySectionId = createSelector(
  [sltOrgSettingsProperties, sltCicoState, sltSectionById],
  (settings, cico, section) => {
    const {id: sectionId = '', name: sectionName = '', ...details}: Partial<Section> = section ?? {};
    return {...settings, ...cico, ...details, cicoActionType: cico.actionType, sectionId, sectionName};
  },
);

/** The data that goes with every clock request and with every step of the clock flow. */
export const sltClockTracking = createSelector(
  [sltCommonCurrentTrackingData, sltCriticalFlowCICOTracking],
  (common, clock): Readonly<Record<string, unknown>> => ({...common, ...clock}),
);

interface Step {
  name: string;
  [detail: string]: unknown;
}

/** The steps since the clock button was last pressed. Each step is sent together with those before it. */
let flow: {flowId: string; prevTrackings: readonly Step[]} = {flowId: generateUuid(), prevTrackings: []};

const trackCicoCriticalStep = async (step: Step) => {
  const {flowId, prevTrackings} = flow;
  const recorded = {...step, flowId};
  flow = {flowId, prevTrackings: [...prevTrackings, recorded]};
  try {
    const data = {
      ...recorded,
      timestamp: Date.now(),
      eventLocalId: generateUuid(),
      trackingType: TrackingEventTypes.CRITICAL_FLOW_CICO,
      prevTrackings,
    };
    await trackWithPromise(step.name, {data});
  } catch (error) {
    flow = {...flow, prevTrackings: flow.prevTrackings.filter(sent => sent !== recorded)};
    notify(new Error('Tracking Error'), {error});
  }
};
const trackFirstCicoCriticalStep = (step: Step) => {
  flow = {flowId: generateUuid(), prevTrackings: []};
  return trackCicoCriticalStep(step);
};

/** Sends a step of the clock flow to analytics. */
export const trackCicoStep = (name: string, otherData?: unknown) => (_dispatch: Dispatch, getState: GetState) =>
  void trackCicoCriticalStep({otherData, ...sltClockTracking(getState()), name});
/** Begins a new clock flow: the clock button was pressed. */
export const trackCicoStart =
  (target: Pick<CicoTarget, 'sectionId' | 'shiftSlotId' | 'cicoActionType'>) =>
  (dispatch: Dispatch, getState: GetState) => {
    dispatch(resetCriticalFlow());
    void trackFirstCicoCriticalStep({
      ...sltClockTracking(getState()),
      // the state doesn't hold the section yet
      ...sltOrgCicoBySectionId(getState(), {sectionId: target.sectionId ?? ''}),
      ...target,
      actionType: target.cicoActionType,
      name: CICO_EVENTS.CLOCK_BUTTON_PRESSED,
    });
  };
