import i18n from '@/core/i18n';
import {getPlatform} from '@/platform/platform';
import {PositionErrorCode} from '@/platform/positionError';

/**
 * A reason that the phone found why clocking in can't go on. Crash reports and screens know its kind by `className`.
 */
export class ClockError extends Error {
  constructor(
    message: string,
    readonly className: string,
    readonly displayTitle: string,
    readonly displayMsg: string,
  ) {
    super(message);
  }
}

const clockError = (className: string, detail: string, title: string, message: string) =>
  new ClockError(`${className}: ${detail}`, className, title, message);

const {PERMISSION_DENIED, POSITION_UNAVAILABLE, SETTINGS_NOT_SATISFIED, TIMEOUT} = PositionErrorCode;
const wentWrong = () => i18n.t('Something went wrong');

/** Turns an error of the location service into a `ClockError`. An error from elsewhere keeps its own message. */
export const GeoClockError = ({code, message}: {code?: number; message: string}) => {
  switch (code) {
    case undefined:
    case 0:
      return clockError('ClockUnknownError', message, wentWrong(), message);
    case PERMISSION_DENIED:
      return clockError(
        'ClockGpsPermissionDeniedError',
        'Location Permissions denied',
        i18n.t('Turn on your location settings in Rostiva'),
        getPlatform() === 'android'
          ? i18n.t(
              'Rostiva needs access to your location to help you clock in.\n\n1. Allow location permission in Rostiva\n2. Set GPS accuracy to High',
            )
          : i18n.t(
              'Rostiva needs access to your location to help you clock in.\n\n1. Select Location\n2. Tap Always or While Using the App',
            ),
      );
    case SETTINGS_NOT_SATISFIED:
      return clockError(
        'ClockSettingsNotSatisfiedError',
        'Settings not satisfied',
        i18n.t('Oops, Just One More Step! (Invalid Settings)'),
        i18n.t(
          'We need your help in finding your location accurately.\n\nEnsure that your GPS is turned on and switch on High Accuracy in your Location settings.\nIf this error persists, please try restarting your GPS or your phone',
        ),
      );
    case TIMEOUT:
      return clockError(
        'ClockTimeoutError',
        'Location request timed out',
        i18n.t('Oops, Just One More Step! (Location Timeout)'),
        i18n.t(
          'Ensure that your GPS is turned on and switch on High Accuracy in your Location settings.\nIf this error persists, please try restarting your GPS or your phone',
        ),
      );
    case POSITION_UNAVAILABLE:
      return clockError(
        'ClockPositionUnavailableError',
        'PositionUnavailable Error Occured',
        i18n.t('Oops, Just One More Step! (Position Unavailable)'),
        message,
      );
    default:
      return clockError(
        'ClockUnknownError',
        `Unknown PositionError ${code}`,
        wentWrong(),
        i18n.t(
          'Our technical team has been notified of this error, but please reach out to our support channels if you require assistance',
        ),
      );
  }
};

export type PermissionKind = 'location' | 'camera' | 'preciseLocation';

/** The error for a permission that a proof needs and the user has refused. */
export const permissionError = (kind: PermissionKind) => {
  switch (kind) {
    case 'location':
      return clockError(
        'ClockLocationPermissionDeniedError',
        'Location Permissions denied',
        i18n.t('We need your permission to access location for clock in'),
        i18n.t('Open Settings to give permission for us to access your location.'),
      );
    case 'camera':
      return clockError(
        'ClockCameraPermissionDeniedError',
        'Camera Permissions denied',
        i18n.t('We need your permission to access camera for clock in'),
        i18n.t('Open Settings to give permission for us to access your camera.'),
      );
    case 'preciseLocation':
      return clockError(
        'ClockPreciselocationPermissionDeniedError',
        'Precise location not enabled',
        i18n.t('We need your permission to access your precise location for clock in'),
        i18n.t('Open Settings to enable precise location for better accuracy.'),
      );
  }
};
