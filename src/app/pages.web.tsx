import type {ComponentType} from 'react';
import {KitPage} from '@/common/kit/KitPage';
import {dailySpecimens} from '@/daily/components/dailySpecimens';
import {profileSpecimens} from '@/profile/components/profileSpecimens';
import {timesheetSpecimens} from '@/timesheet/components/timesheetSpecimens';
import {BenchPage, LargeOrganisationPage} from './BenchPage';

const ThrowPage = (): never => {
  throw new Error('Thrown while rendering');
};

const Kit = () => <KitPage more={{...dailySpecimens, ...profileSpecimens, ...timesheetSpecimens}} />;

const pages: Record<string, ComponentType> = {
  '/bench': BenchPage,
  '/bench/large': LargeOrganisationPage,
  '/kit': Kit,
  '/throw': ThrowPage,
};

export const pageOf = (app: ComponentType) => pages[globalThis.location.pathname] ?? app;
