import type {ClockMetadata} from './actions';
import {getCurrentAndNextActionWithMetadata} from './timeclockMethods';

const geoData = {latitude: 1.3, longitude: 103.8, accuracy: -1};
const GPS = {geoData};
const QR = {clientValidated: true};

test.each<[string, Parameters<typeof getCurrentAndNextActionWithMetadata>[0], ClockMetadata, string | null]>([
  ['an outlet without methods asks for nothing', {}, {}, null],
  ['the first is missing', {firstTimeclockMethod: 'GPS', secondTimeclockMethod: 'QR'}, {QR}, 'GPS'],
  ['then the second', {firstTimeclockMethod: 'GPS', secondTimeclockMethod: 'QR'}, {GPS}, 'QR'],
  ['both are there', {firstTimeclockMethod: 'GPS', secondTimeclockMethod: 'QR'}, {GPS, QR}, null],
  [
    'half a position is none',
    {firstTimeclockMethod: 'GPS'},
    {GPS: {geoData: {...geoData, latitude: undefined as never}}},
    'GPS',
  ],
  ['a network has a name or an address', {firstTimeclockMethod: 'WIFI'}, {WIFI: {accessPoint: {address: 'aa'}}}, null],
  ['a method of a later service is never satisfied', {firstTimeclockMethod: 'FACE' as never}, {GPS, QR}, 'FACE'],
])('%s', (_name, section, metadata, next) => {
  expect(getCurrentAndNextActionWithMetadata(section, metadata).nextTimeclockMethod).toBe(next);
});
