import {useCallback, useRef} from 'react';
import {useDispatch} from 'react-redux';
import type {Dispatch} from '../../app/store';
import {sltCurrOrgId} from '../../auth/state/selectors';
import {getOngoingBreakRecord} from '../../cico/state/breaks';
import {sltShiftFieldsForOrg} from '../../cico/state/shiftFields';
import {AppTourOverlay} from '../../common/header/AppTourOverlay';
import {TourZone} from '../../common/tour/TourZone';
import {useTypedCachedSelector, useTypedSelector} from '../../core/storeAccess';
import {
  useAppTour,
  useDisableAndroidBackOnAppTour,
  useFixedCicoAppTour,
  useScheduledCicoAppTour,
} from '../../onboarding/components/useAppTour';
import {sltCanStartAppTour} from '../../onboarding/state/selectors';
import {sltEarlyClockInLimit, sltEnablePreventEarlyClockIn} from '../../profile/state/organisationDetailSelectors';
import {getOrgNameById, sltSectionNameById, sltSectionTagById} from '../../profile/state/selectors';
import type {ClockRecord} from '../../store/entities/clockRecords';
import type {ShiftSlot} from '../../store/entities/shiftSlots';
import {ShiftRecordStatus} from '../../store/enums';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import {getShiftRecordOfShiftSlot} from '../../store/selectors/shiftRecords';
import {getShiftByShiftId} from '../../store/selectors/shifts';
import {sltIsAllowSubmitEAR} from '../../team/state/selectors';
import {breakShift, changeOrg, clockShift} from '../state/clockTaps';
import {sltPendingOwnEARbyShiftRecordId} from '../state/editAttendance';
import {ClockCard} from './clockCard/ClockCard';

/** Runs at the first of several quick taps. */
export const useFirstTap = (run: () => void) => {
  const last = useRef(0);
  return () => {
    const isFirst = Date.now() - last.current >= 1000;
    last.current = Date.now();
    if (isFirst) run();
  };
};

const recordOf = (record?: string | ClockRecord | null) => (typeof record === 'object' ? record : null);

/** The card of one of the user's shifts of the day. */
export const ConnectedClockCard = ({shiftSlot}: {shiftSlot: ShiftSlot}) => {
  const dispatch = useDispatch<Dispatch>();
  const {id: shiftSlotId, shiftId} = shiftSlot;
  const record = useTypedCachedSelector(getShiftRecordOfShiftSlot, {shiftSlotId});
  const shift = useTypedCachedSelector(getShiftByShiftId, {shiftId});
  const {organisationId: orgId = '', sectionId = ''} = shift;
  const texts = {
    orgName: useTypedCachedSelector(getOrgNameById, {orgId}),
    sectionName: useTypedCachedSelector(sltSectionNameById, {sectionId}),
    sectionTag: useTypedCachedSelector(sltSectionTagById, {sectionId}),
  };
  const rules = {
    earlyClockInLimit: useTypedSelector(sltEarlyClockInLimit),
    enablePreventEarlyClockIn: useTypedSelector(sltEnablePreventEarlyClockIn),
    isAllowSubmitEAR: useTypedSelector(sltIsAllowSubmitEAR),
    shouldShowShiftNotes: useTypedCachedSelector(sltShiftFieldsForOrg, {orgId}).length > 0,
  };
  const currOrgId = useTypedSelector(sltCurrOrgId);
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const pendingEAR = useTypedCachedSelector(sltPendingOwnEARbyShiftRecordId, {shiftRecordId: record?.id ?? ''});
  const isTourGuide = useTypedSelector(sltCanStartAppTour);
  useAppTour(4);
  useScheduledCicoAppTour(3);
  useFixedCicoAppTour(3);
  useDisableAndroidBackOnAppTour();

  const onBreak = useFirstTap(() => void dispatch(breakShift(shiftSlot)));
  const askToChangeOrg = useCallback((id: string) => void dispatch(changeOrg(id)), [dispatch]);
  if (!record) return null;

  const ongoingBreak = getOngoingBreakRecord(record.BreakRecords);
  return (
    <TourZone
      zone={4}
      isTourGuide={isTourGuide}
      text={
        'You can now clock out when your shift ends, or start the unpaid break timer to calculate your work hours accurately.\n\nGone are the days that you have to manually calculate work hours!'
      }
    >
      <AppTourOverlay>
        <ClockCard
          {...texts}
          {...rules}
          shift={shift}
          shiftSlot={shiftSlot}
          orgId={orgId}
          sectionId={sectionId}
          currOrgId={currOrgId}
          clockInRecord={recordOf(record.ClockInRecord)}
          clockOutRecord={recordOf(record.ClockOutRecord)}
          isLate={record.status === ShiftRecordStatus.LATE}
          clockedBreakDuration={record.clockedBreakDuration}
          breakTimeStart={ongoingBreak ? momenttz(ongoingBreak.timeStart) : undefined}
          pendingEAR={pendingEAR}
          onClock={() => void dispatch(clockShift(shiftSlot))}
          onBreak={onBreak}
          changeOrg={askToChangeOrg}
        />
      </AppTourOverlay>
    </TourZone>
  );
};
