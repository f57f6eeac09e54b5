import {createAction} from '@reduxjs/toolkit';
import type {Action} from 'redux';

interface Permissions {
  isLocationPermissionGranted: boolean;
  isCameraPermissionGranted: boolean;
  isPreciseLocationEnabled: boolean;
}
interface DeviceState {
  /** Whether the phone has Huawei's and Google's mobile services. Both are absent until it has answered. */
  readonly hasHms?: boolean;
  readonly hasGms?: boolean;
  readonly permissions: Readonly<Permissions>;
}

export const updateHmsSetting = createAction<boolean>('Update HMS Setting');
export const updateGmsSetting = createAction<boolean>('Update GMS Setting');
export const updatePermissionsSetting = createAction<Partial<Permissions>>('Update Permission Setting');

const initialState: DeviceState = {
  permissions: {isLocationPermissionGranted: false, isCameraPermissionGranted: false, isPreciseLocationEnabled: false},
};

export const device = (state = initialState, action: Action): DeviceState => {
  if (updateHmsSetting.match(action)) return {...state, hasHms: action.payload};
  if (updateGmsSetting.match(action)) return {...state, hasGms: action.payload};
  if (updatePermissionsSetting.match(action)) return {...state, permissions: {...state.permissions, ...action.payload}};
  return state;
};
