/*
 * Lists the shift requests of one type by week, day and section, and lets the user change several
 * answers before sending them in one go. The store supplies the requests twice: as a flat list,
 * against which useChangedRequestMap checks the pending answers, and grouped, for drawing. A tap
 * changes local state alone. The button turns the pending answers into one update action, which
 * also carries a callback that forgets them.
 */
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {TickBar} from '@/common/header/TickBar';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {getDateKey, getNextWeekStart, timeToFromDiffDisplay} from '@/core/dates';
import {
  REQUEST_AVAILABILITY,
  REQUEST_TYPE,
  type OwnShiftRequest,
  type RequestAvailability,
  type RequestType,
} from '@/model/shiftRequest';
import {sltCurrUserId} from '@/store/auth/selectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {fetchShiftAvailabilityRequests, updateShiftAvailabilityRequests} from '@/store/schedule/employee/requests';
import {
  shiftRequests,
  sltIsAnswering,
  sltIsRequestsLoading,
  sltRequestsError,
} from '@/store/schedule/employee/shiftBatches';
import {DayRow} from './DayRow';
import {FoldingWeekList} from './FoldingWeekList';
import {SectionCard} from './SectionCard';
import {ShiftHours} from './ShiftHours';
import {Tick} from './Tick';
import {useChangedRequestMap} from './useChangedRequestMap';

const {ACCEPTED, UNRESPONDED} = REQUEST_AVAILABILITY;

interface RequestItemProps {
  request: OwnShiftRequest;
  /**
   * The pending answer if there is one, otherwise the stored one. It can differ from
   * request.availability, which stays as loaded until the store changes.
   */
  answer: RequestAvailability;
  /** The answer is on its way. */
  isSending: boolean;
  /**
   * Takes the whole request, not just its id, because the hook keeps it as it looked at the tap
   * and compares it with later lists.
   */
  toggleRequest: (request: OwnShiftRequest) => void;
}
/**
 * An accepted request of the ALERT type gets a fixed mark, so it can't be withdrawn here. With
 * another type an accepted request keeps a ticked box, and a tap on it chooses UNRESPONDED.
 */
const RequestItem = ({request, answer, isSending, toggleRequest}: RequestItemProps) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {type, availability, Shift} = request;
  return (
    <View style={styles.row}>
      <View style={styles.text}>
        <ShiftHours {...Shift} />
        {Shift.name ? (
          <Text>
            {t('Shift:')} {Shift.name}
          </Text>
        ) : null}
      </View>
      <Tick
        label={timeToFromDiffDisplay(momenttz(Shift.timeStart), momenttz(Shift.timeEnd))}
        isDone={type === REQUEST_TYPE.ALERT && availability === ACCEPTED}
        isChecked={answer === ACCEPTED}
        disabled={isSending}
        onPress={() => toggleRequest(request)}
      />
    </View>
  );
};

interface ShiftRequestListProps {
  /**
   * Picks the pair of selectors to read from, so two lists with different types show different
   * requests.
   */
  type: RequestType;
  emptyTitle: string;
  emptyText: string;
  buttonText: string;
  /** Asks the user before the answers are sent, and then calls `send`. */
  confirm?: (send: () => void) => void;
}

/** Shifts that managers offer to the user. The user ticks those that they can take, and sends the answers together. */
export const ShiftRequestList = ({
  type,
  emptyTitle,
  emptyText,
  buttonText,
  confirm = send => send(),
}: ShiftRequestListProps) => {
  const dispatch = useDispatch();
  const userId = useTypedSelector(sltCurrUserId);
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const isLoading = useTypedSelector(sltIsRequestsLoading);
  const hasFailed = Boolean(useTypedSelector(sltRequestsError));
  const isSending = useTypedSelector(sltIsAnswering);
  // Both selectors must come from the same type: a pending answer survives only while its request
  // is in the flat list given to the hook.
  const {sltRequests, sltBatches} = shiftRequests[type];
  const {weeks, sectionsPerDay} = useTypedSelector(sltBatches);
  // Only differences from the stored answers are held. Tapping an UNRESPONDED request maps its id
  // to ACCEPTED; a second tap removes the entry, and answerOf falls back to UNRESPONDED.
  const {changedRequestMap, answerOf, toggleRequest, forget} = useChangedRequestMap(useTypedSelector(sltRequests));

  // The answers are copied before confirm runs, so the user sends what was pending at the press.
  // The callback forgets just these ids and leaves answers chosen later. If confirm never calls
  // send, nothing is dispatched and the ticks stay.
  const submit = () => {
    const requests = [...changedRequestMap].map(([id, availability]) => ({id, availability}));
    const clearChangedRequestMap = () => forget(requests);
    confirm(() => dispatch(updateShiftAvailabilityRequests.request({requests, clearChangedRequestMap})));
  };
  /** The user has been given the shift already. */
  const isAnswered = ({availability, Shift}: OwnShiftRequest) =>
    availability === UNRESPONDED && Shift.ShiftSlots?.some(slot => slot.userId === userId);

  // Draws one day, with a card for each section that has requests on it. A day without an entry
  // gives a row with no cards. While answers are being sent, the rows with a pending change are
  // locked and the others can still be tapped.
  const renderDay = (day: string) => (
    <DayRow date={day}>
      {Object.entries(sectionsPerDay[day] ?? {}).map(([sectionId, requests]) => (
        <SectionCard
          key={sectionId}
          sectionId={sectionId}
          isComplete={requests.every(request => answerOf(request) === ACCEPTED)}
        >
          {requests
            .filter(request => !isAnswered(request))
            .map(request => (
              <RequestItem
                key={request.id}
                {...{request, toggleRequest}}
                answer={answerOf(request)}
                isSending={isSending && changedRequestMap.has(request.id)}
              />
            ))}
        </SectionCard>
      ))}
    </DayRow>
  );
  // The items are date keys that serve as their own list keys, so a day must not occur twice. The
  // coming week is the one named to start open. The button needs at least one pending change, and
  // unticking an accepted request counts as one.
  return (
    <>
      <FoldingWeekList
        weeks={weeks.map(({weekStart, days}) => ({weekStart, items: days}))}
        openAtFirst={[getDateKey(getNextWeekStart(momenttz))]}
        keyOf={day => day}
        renderItem={renderDay}
        isLoading={isLoading}
        hasFailed={hasFailed}
        onRefresh={() => dispatch(fetchShiftAvailabilityRequests.request())}
        emptyTitle={emptyTitle}
        emptyText={emptyText}
      />
      <TickBar label={buttonText} disabled={!changedRequestMap.size || isSending} onPress={submit} />
    </>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: theme.spacing.micro},
  text: {flex: 1, gap: theme.spacing.micro},
});
