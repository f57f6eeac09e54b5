import {combineReducers} from 'redux';
import {entitySlice} from '../../core/entitySlice';

/** Everything that the service has sent, by kind and id. */
export const entitiesReducer = combineReducers({
  notes: entitySlice('Notes', {}),
});
