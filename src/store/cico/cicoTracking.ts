import {createSelector} from 'reselect';
import {TrackingEventTypes} from '@/core/analytics';
import type {Section} from '@/model/section';
import {sltOrgSettingsProperties, sltReferralProperties} from '@/store/profile/selectors';
import type {RootState} from '@/store/rootReducer';
import {sltSectionById} from '@/store/sections/sectionSelectors';
import type {Dispatch, GetState} from '@/store/storeAccess';
import {
  CICO_EVENTS,
  resetCriticalFlow,
  updateCriticalFlow,
  type CriticalFlowStep,
} from '@/store/tracking/criticalFlowTrackings';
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

export const clockStep = (functionTriggerName: string, name: string, data: CriticalFlowStep['data']) =>
  updateCriticalFlow({name, trackingType: TrackingEventTypes.CRITICAL_FLOW_CICO, functionTriggerName, data});

/** Sends a step of the clock flow to analytics. */
export const trackCicoStep = (name: string, otherData?: unknown) => (dispatch: Dispatch, getState: GetState) =>
  dispatch(clockStep('trackCicoStep', name, {otherData, ...sltClockTracking(getState())}));
/** Begins a new clock flow: the clock button of a card was pressed. */
export const trackCicoStart =
  (card: string, target: Pick<CicoTarget, 'sectionId' | 'shiftSlotId' | 'cicoActionType'>) =>
  (dispatch: Dispatch, getState: GetState) => {
    dispatch(resetCriticalFlow());
    dispatch(
      clockStep(card, CICO_EVENTS.CLOCK_BUTTON_PRESSED, {
        ...sltClockTracking(getState()),
        // the state doesn't hold the section yet
        ...sltOrgCicoBySectionId(getState(), {sectionId: target.sectionId ?? ''}),
        ...target,
        actionType: target.cicoActionType,
      }),
    );
  };
