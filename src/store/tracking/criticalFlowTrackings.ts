import {createAction} from '@reduxjs/toolkit';
import type {Action} from 'redux';
import type {TrackingEventType} from '@/core/analytics';
import {generateUuid} from '@/platform/random';

/** The steps of clocking in and out, as analytics know them. */
export const CICO_EVENTS = {
  CLOCK_BUTTON_PRESSED: 'Clock button pressed',
  CREATE_CLOCK_RECORD_REQUESTED: 'Create Clock Record Requested',
  CLOCK_ATTEMPTED: 'Clock Attempted',
  CLOCK_SUCCESSFUL: 'Clock Successful',
  CLOCK_UNSUCCESSFUL: 'Clock Unsuccessful',
  CLOCK_REQUEST_ATTEMPTED: 'Clock Request Attempted',
  CLOCK_REQUEST_SUCCESSFUL: 'Clock Request Successful',
  CLOCK_REQUEST_UNSUCCESSFUL: 'Clock Request Unsuccessful',
  BREAK_ATTEMPTED: 'Break Attempted',
  BREAK_SUCCESSFUL: 'Break Successful',
  BREAK_UNSUCCESSFUL: 'Break Unsuccessful',
  SHIFT_RECORD_EDITED: 'Shift Record Edited',
  WRONG_QR_CODE: 'Wrong QR Code',
  NO_CAMERA_PERMISSION: 'No Camera Permissions',
  PHOTO_CAPTURE_BEGIN: 'CICO Photo Capture Begin',
  PHOTO_CAPTURE_ERROR: 'CICO Photo Capture Error',
  PHOTO_CAPTURE_SUCCESSFUL: 'CICO Photo Capture Successful',
  PHOTO_UPLOAD_BEGIN: 'CICO Photo Upload Begin',
  PHOTO_UPLOAD_CANCELLED: 'CICO Photo Upload Cancelled',
  PHOTO_UPLOAD_SUCCESSFUL: 'CICO Photo Upload Successful',
  QR_SCAN_BEGIN: 'CICO QR Scan Begin',
  QR_ERROR: 'CICO QR Error',
  QR_SCAN_CHECKING: 'CICO QR Scan Checking',
  QR_SCAN_SUCCESSFUL: 'CICO QR Scan Successful',
  GEOFENCE_BEGIN: 'CICO Geofence Begin',
  GEOFENCE_LOCATION_REPORT: 'CICO Geofence Last Reported Location',
  GEOFENCE_ERROR: 'CICO Geofence Error',
  GEOFENCE_COMPLETED: 'CICO Geofence Completed',
  GPS_ERROR: 'CICO Gps Error',
  WIFI_SUCCESS: 'CICO Wifi Success',
} as const;

/** One step of a critical flow, as a screen reports it. */
export interface CriticalFlowStep {
  name: string;
  trackingType: TrackingEventType;
  /** The screen or handler that reports the step. */
  functionTriggerName: string;
  data: Record<string, unknown>;
}

export const updateCriticalFlow = createAction<CriticalFlowStep>('Update Critical Flow');
export const resetCriticalFlow = createAction('Reset Critical Flow');

interface CriticalFlowState {
  /** The steps since the flow began, oldest first. */
  readonly criticalTrackings: readonly Record<string, unknown>[];
  /** Empty until the first flow begins. */
  readonly flowId: string;
}

export const criticalFlowTrackingsReducer = (
  state: CriticalFlowState = {criticalTrackings: [], flowId: ''},
  action: Action,
): CriticalFlowState => {
  if (resetCriticalFlow.match(action)) return {criticalTrackings: [], flowId: generateUuid()};
  if (!updateCriticalFlow.match(action)) return state;
  const {data, ...step} = action.payload;
  return {...state, criticalTrackings: [...state.criticalTrackings, {...step, ...data}]};
};
