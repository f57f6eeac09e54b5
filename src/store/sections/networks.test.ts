import {readExportedScan} from './networks';

const HEAD = 'SSID, BSS, RSSI, Channel, Time';

test.each([
  [
    'its own example',
    ['"Wi-Fi Network 01", "00:11:22:33:44:AA", "-50", "50", "00:00:01"'],
    {'Wi-Fi Network 01': ['00:11:22:33:44:aa']},
  ],
  ['two routers of a network, one of them twice', ['"Kopi","aa"', '"Kopi","bb"', '"Kopi","aa"'], {Kopi: ['aa', 'bb']}],
  ['a name with a comma', ['"Kopi, upstairs", "aa"'], {'Kopi, upstairs': ['aa']}],
  ['a name with quotes', ['"Kopi ""upstairs""", "aa"'], {'Kopi "upstairs"': ['aa']}],
  ['a name that ends in a blank', ['"Kopi " , "aa"'], {'Kopi ': ['aa']}],
  ['values without quotes', ['Kopi, aa, -50'], {Kopi: ['aa']}],
  ['lines without a name or an address', ['"", "aa"', ',bb,-50', 'Kopi', ''], {}],
])('an exported scan is read: %s', (_what, lines, networks) => {
  expect(readExportedScan([HEAD, ...lines].join('\r\n'))).toEqual(networks);
});
