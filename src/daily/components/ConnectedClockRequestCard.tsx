import {useDispatch} from 'react-redux';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import type {ClockRequest} from '@/model/clockRequest';
import {sltCurrOrgId} from '@/store/auth/selectors';
import {sltShiftFieldsForOrg} from '@/store/cico/shiftFieldSelectors';
import {breakRequest, changeOrg, clockRequestOut} from '@/store/daily/clockTaps';
import type {Dispatch} from '@/store/storeAccess';
import {ClockRequestCard} from './ClockRequestCard';

/** The card of a clock-in without a scheduled shift. */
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
