import type {TimeclockMethod} from '@/model/section';
import {DailyRoutes} from '@/store/navigation/routes';
import type {ClockMetadata} from './actions';

interface MethodOfProof {
  /** The screen that finds the proof, and lays it into the clock flow with `setCicoMetadata`. */
  route: (typeof DailyRoutes)['GPS_CICO' | 'PHOTO_CAPTURE' | 'WIFI_CICO' | 'QR_CICO' | 'GEOFENCE_CICO'];
  isComplete: (metadata: ClockMetadata) => boolean;
  /** The screen asks nothing of the user: nobody goes back to it. */
  isPassing?: boolean;
}

const isNumber = (value: unknown) => Number.isFinite(Number.parseFloat(String(value)));

/** How an outlet makes sure that people are there when they clock. Another way of proof is one more row. */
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

type Method = TimeclockMethod | null | undefined;
/** Absent for a method that a newer service knows and this app does not. */
export const methodOfProof = (method: Method): MethodOfProof | undefined => (method ? methods[method] : undefined);

/** An outlet without a method asks for nothing; an unknown method is never satisfied. */
const validateMetadataForMethod = (method: Method, metadata: ClockMetadata) =>
  method === null || (methodOfProof(method)?.isComplete(metadata) ?? false);

interface SectionMethods {
  firstTimeclockMethod?: TimeclockMethod | null;
  secondTimeclockMethod?: TimeclockMethod | null;
}
/** The proof that has just been found, and the one that is still missing; nothing is next once all are there. */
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
