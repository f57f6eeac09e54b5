import type {TimeclockMethod} from '@/model/section';
import {DailyRoutes} from '@/store/navigation/routes';
import type {ClockMetadata} from './actions';

interface MethodOfProof {
  /** The screen that finds the proof and hands it over to the clock flow. */
  route: (typeof DailyRoutes)['GPS_CICO' | 'PHOTO_CAPTURE' | 'WIFI_CICO' | 'QR_CICO' | 'GEOFENCE_CICO'];
  isComplete: (metadata: ClockMetadata) => boolean;
  /** True when the screen asks nothing of the user, so that nobody needs to go back to it. */
  isPassing?: boolean;
}

const isNumber = (value: unknown) => Number.isFinite(Number.parseFloat(String(value)));

/** The ways in which people prove that they are at the outlet when they clock. A new way is one more row here. */
const methods: Record<TimeclockMethod, MethodOfProof> = {
  GPS: {
    route: DailyRoutes.GPS_CICO,
    isComplete: ({GPS}) => {
      const {latitude, longitude, accuracy}: Partial<NonNullable<typeof GPS>['geoData']> = GPS?.geoData ?? {};
      return [latitude, longitude, accuracy].every(isNumber);
    },
  },
  PHOTO: {route: DailyRoutes.PHOTO_CAPTURE, isComplete: ({PHOTO}) => Boolean(PHOTO?.attachmentLink)},
  WIFI: {
    route: DailyRoutes.WIFI_CICO,
    isComplete: ({WIFI}) => Boolean(WIFI?.accessPoint?.name || WIFI?.accessPoint?.address),
    isPassing: true,
  },
  QR: {route: DailyRoutes.QR_CICO, isComplete: ({QR}) => QR?.clientValidated === true},
  GEOFENCED: {
    route: DailyRoutes.GEOFENCE_CICO,
    isComplete: ({GEOFENCED}) => GEOFENCED?.clientValidated === true,
    isPassing: true,
  },
};

export const proofRoutes = Object.values(methods).map(({route}) => route);

type Method = TimeclockMethod | null | undefined;
/** Returns nothing for a method that only newer versions of the app know. */
export const methodOfProof = (method: Method): MethodOfProof | undefined => (method ? methods[method] : undefined);

/** Whether the proof for a method is there. No method needs no proof; an unknown method is never satisfied. */
const validateMetadataForMethod = (method: Method, metadata: ClockMetadata) =>
  method === null || (methodOfProof(method)?.isComplete(metadata) ?? false);

interface SectionMethods {
  firstTimeclockMethod?: TimeclockMethod | null;
  secondTimeclockMethod?: TimeclockMethod | null;
}
/** Returns the method that is done with, and the next one whose proof is missing: null once all proofs are there. */
export const getCurrentAndNextActionWithMetadata = (
  {firstTimeclockMethod: first = null, secondTimeclockMethod: second = null}: SectionMethods,
  metadata: ClockMetadata,
) => {
  if (!validateMetadataForMethod(first, metadata)) {
    return {currentTimeclockMethod: null, nextTimeclockMethod: first, metadata};
  }
  const isDone = validateMetadataForMethod(second, metadata);
  return {currentTimeclockMethod: first, nextTimeclockMethod: isDone ? null : second, metadata};
};
export const isMetadataComplete = ({nextTimeclockMethod}: {nextTimeclockMethod: Method}) =>
  nextTimeclockMethod === null;
