import type {ComponentType} from 'react';
import {MenuProvider} from 'react-native-popup-menu';
import {KitPage} from '@/common/kit/KitPage';
import {dailySpecimens} from '@/daily/components/dailySpecimens';
import {profileSpecimens} from '@/profile/components/profileSpecimens';
import {timesheetSpecimens} from '@/timesheet/components/timesheetSpecimens';
import {BenchPage, LargeOrganisationPage} from './BenchPage';

const ThrowPage = (): never => {
  throw new Error('Thrown while rendering');
};

const Kit = () => (
  <MenuProvider>
    <KitPage more={{...dailySpecimens, ...profileSpecimens, ...timesheetSpecimens}} />
  </MenuProvider>
);

const pages: Record<string, ComponentType> = {
  '/bench': BenchPage,
  '/bench/large': LargeOrganisationPage,
  '/kit': Kit,
  '/throw': ThrowPage,
};

export const pageOf = (app: ComponentType) => pages[globalThis.location.pathname] ?? app;
