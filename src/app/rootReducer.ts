import {combineReducers} from 'redux';
import {entitiesReducer} from '../store/entities';
import {loadingReducer} from '../store/loading';

export const features = combineReducers({
  loading: loadingReducer,
  entities: entitiesReducer,
});

export type RootState = ReturnType<typeof features>;

export const rootReducer = features;
