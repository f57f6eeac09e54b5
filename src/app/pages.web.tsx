import type {ComponentType} from 'react';
import {KitPage} from '../common/kit/KitPage';
import {BenchPage} from './BenchPage';

const ThrowPage = (): never => {
  throw new Error('Thrown while rendering');
};

const pages: Record<string, ComponentType> = {'/bench': BenchPage, '/kit': KitPage, '/throw': ThrowPage};

export const pageOf = (app: ComponentType) => pages[globalThis.location.pathname] ?? app;
