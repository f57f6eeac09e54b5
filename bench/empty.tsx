// An app that loads the same packages and shows one line. Its start shows what the packages alone cost.
import 'react-native-gesture-handler';
import '@bugsnag/js';
import '@react-navigation/native';
import '@react-navigation/stack';
import '@reduxjs/toolkit';
import 'axios';
import 'firebase/auth';
import 'firebase/database';
import 'firebase/storage';
import 'i18next';
import 'libphonenumber-js';
import 'moment-timezone/builds/moment-timezone-with-data-1970-2030';
import 'react-i18next';
import 'react-native-popup-menu';
import 'react-native-reanimated';
import 'react-native-safe-area-context';
import 'react-native-svg';
import 'react-redux';
import 'redux-observable';
import 'rxjs';
import {AppRegistry, Text} from 'react-native';

AppRegistry.registerComponent('empty', () => () => <Text>Empty</Text>);
AppRegistry.runApplication('empty', {rootTag: document.getElementById('root')});
