import {useDispatch} from 'react-redux';
import type {Dispatch} from '../../app/store';
import {sltCurrOrgId} from '../../auth/state/selectors';
import {sltShiftFieldsForOrg} from '../../cico/state/shiftFields';
import {useTypedCachedSelector, useTypedSelector} from '../../core/storeAccess';
import type {ClockRequest} from '../../timesheet/state/clockRequests';
import {breakRequest, changeOrg, clockRequestOut} from '../state/clockTaps';
import {ClockRequestCard} from './clockCard/ClockRequestCard';

/** The card of an attendance without a scheduled shift. */
export const ConnectedClockRequestCard = ({clockRequest}: {clockRequest: ClockRequest}) => {
  const dispatch = useDispatch<Dispatch>();
  const currOrgId = useTypedSelector(sltCurrOrgId);
  const questions = useTypedCachedSelector(sltShiftFieldsForOrg, {orgId: clockRequest.organisationId});
  return (
    <ClockRequestCard
      clockRequest={clockRequest}
      currOrgId={currOrgId}
      shouldShowShiftNotes={questions.length > 0}
      onClock={() => void dispatch(clockRequestOut(clockRequest))}
      onBreak={() => void dispatch(breakRequest(clockRequest))}
      changeOrg={id => dispatch(changeOrg(id))}
    />
  );
};
