/*
 * Builds the dialogs that list a person's conflicting leave and shifts and let the user go ahead
 * or step back. A shared text part and a shared frame with buttons serve both slot and leave
 * conflicts, and the wrappers around them supply the wording and the action. Going ahead sends the
 * request once more, now marked to get past the conflict. The dialog for a seat not yet made has
 * its own layout and shows the title it is given instead of a list.
 */
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import type {Action} from 'redux';
import type {Dispatch} from '../../../app/store';
import {AvatarChoiceModal} from '../../../common/AvatarChoiceModal';
import {GenericModal} from '../../../common/GenericModal';
import {modalStyles} from '../../../common/modalStyles';
import {ButtonStatus, RoundedButton} from '../../../common/RoundedButton';
import {Text} from '../../../common/Text';
import {theme} from '../../../common/theme';
import {dayDateDisplayNoYear, momentFromDateKey, timeToFromDiffDisplay} from '../../../core/dates';
import {useTypedCachedSelector, useTypedSelector} from '../../../core/storeAccess';
import {by, noop} from '../../../core/values';
import type {DayOffApproval} from '../../../leave/endpoints/applications';
import {approveDayOffApplication} from '../../../leave/state/approvals';
import {createDayoffs, type NewDayOff} from '../../../leave/state/dayOffOperations';
import {sltDayOffTypeShortFormFromId} from '../../../leave/state/dayOffs';
import {DayTypeLabel} from '../../../leave/state/dayTypes';
import {sltSectionTagById} from '../../../profile/state/selectors';
import {makeOrgMomenttz} from '../../../store/selectors/orgTime';
import {getFirstNameFromId} from '../../../team/state/selectors';
import type {ClashingItems} from '../../state/shiftSlotClash';
import {addAndAssignShiftSlot, assignShiftSlot} from '../../state/shiftSlotOperations';

// A person is busy at the time of a shift or leave that they are to be given: the manager decides.

interface Clash {
  userId: string;
  /** What else the person has then. */
  clashingItems?: ClashingItems;
  closeModal: () => void;
}

/** Tue, 04 Jun Morning [MAIN] */
const SlotLine = ({slot}: {slot: NonNullable<ClashingItems['clashingShiftSlots']>[number]}) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const tag = useTypedCachedSelector(sltSectionTagById, {sectionId: slot.sectionId ?? ''});
  const start = momenttz(slot.timeStart);
  // An empty name falls back to the times too, because of || instead of ??.
  const name = slot.Shift?.name || timeToFromDiffDisplay(start, momenttz(slot.timeEnd));
  // An empty tag adds nothing, so no bare brackets appear.
  return <Text style={styles.line}>{`${dayDateDisplayNoYear(start)} ${name}${tag && ` [${tag}]`}`}</Text>;
};

/** Mon, 03 Jun - AL (Full Day) */
const DayOffLine = ({dayOff}: {dayOff: NonNullable<ClashingItems['clashingDayOffs']>[number]}) => {
  const {t} = useTranslation();
  const shortForm = useTypedCachedSelector(sltDayOffTypeShortFormFromId, dayOff);
  // A day off is a calendar date and is read as such, while the slot times above are moments that
  // need the organisation's time zone.
  const date = dayDateDisplayNoYear(momentFromDateKey(dayOff.date));
  return <Text style={styles.line}>{`${date} - ${shortForm} (${t(DayTypeLabel[dayOff.dayType])})`}</Text>;
};

/**
 * Both defaults together make missing clashingItems count as two empty lists, for which nothing is
 * drawn.
 */
const ClashText = ({
  userId,
  clashingItems: {clashingDayOffs = [], clashingShiftSlots = []} = {},
}: Omit<Clash, 'closeModal'>) => {
  const {t} = useTranslation();
  const name = useTypedCachedSelector(getFirstNameFromId, {userId});
  const [isOnLeave, isAtWork] = [clashingDayOffs.length > 0, clashingShiftSlots.length > 0];
  if (!isOnLeave && !isAtWork) return null;
  // The pieces read as one sentence. With leave and shifts it is the name, "is on", the leave
  // lines, "and has clashing shifts:" and the shift lines; with shifts alone, "has clashing
  // shifts:" follows the name directly. The lists are copied before sorting, because sort reorders
  // in place and these arrays belong to the caller.
  return (
    <>
      <Text style={modalStyles.text}>
        <Text style={styles.name}>{name}</Text>
        {` ${isOnLeave ? t('is on') : t('has clashing shifts:')}`}
      </Text>
      {[...clashingDayOffs].sort(by(({date}) => date)).map(dayOff => (
        <DayOffLine key={dayOff.id} dayOff={dayOff} />
      ))}
      {isOnLeave && isAtWork && <Text style={[modalStyles.text, styles.between]}>{t('and has clashing shifts:')}</Text>}
      {[...clashingShiftSlots].sort(by(({timeStart}) => Date.parse(timeStart ?? ''))).map(slot => (
        <SlotLine key={slot.id} slot={slot} />
      ))}
    </>
  );
};

interface Choice {
  /**
   * Also the React key of the button, so the texts in one dialog must differ.
   */
  text: string;
  onPress: () => void;
  status?: ButtonStatus;
  isWarning?: boolean;
}

/** Says what clashes, and offers ways out. */
const ClashAssignChoiceModal = ({
  choices,
  bottomText,
  closeModal,
  ...clash
}: Clash & {choices: readonly Choice[]; bottomText: string}) => {
  const {t} = useTranslation();
  // The cross closes the dialog without running any choice.
  return (
    <GenericModal exitCross closeModal={closeModal} title={t('Hold up!')}>
      <ClashText {...clash} />
      <Text style={[modalStyles.text, styles.question]}>{bottomText}</Text>
      {choices.map(({text, status, isWarning, onPress}) => (
        <RoundedButton
          key={text}
          long
          text={text}
          status={status}
          onPress={() => {
            // Every choice closes the dialog after its own action, so the callers' onPress needn't
            // do it. The action only starts the request; closing doesn't wait for its result.
            onPress();
            closeModal();
          }}
          style={[styles.choice, isWarning && styles.warning]}
          fontStyle={isWarning && styles.warningText}
        />
      ))}
    </GenericModal>
  );
};

interface ClashAssignSlotProps extends Clash {
  /** The slot; a direct assignment has none yet. */
  id?: string;
  /** Makes the direct assignment again, whatever clashes. */
  directAssignClash?: () => Action;
}

export const ClashAssignSlotModal = ({id = '', directAssignClash, ...clash}: ClashAssignSlotProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  // A given directAssignClash wins and id goes unused. Without it the assignment is made to an
  // existing slot, so id must then be passed.
  const assign = () => {
    if (directAssignClash) dispatch(directAssignClash());
    else void dispatch(assignShiftSlot(id, clash.userId, true));
  };
  return (
    <ClashAssignChoiceModal
      {...clash}
      bottomText={t('Are you sure?')}
      choices={[
        {text: t('Assign Shift Anyway'), onPress: assign, isWarning: true},
        {text: t('Back'), onPress: noop, status: ButtonStatus.GRAY},
      ]}
    />
  );
};

/** What becomes of the shifts of somebody who gets leave. */
interface ClashDecision {
  /**
   * The literal type makes every decision carry this flag: whichever button is pressed, the
   * repeated request states that the conflict is known.
   */
  ignoreClashingShiftSlots: true;
  /**
   * True for replacing the shifts with the leave, false for keeping both.
   */
  unassignClashingShiftSlots: boolean;
}
const ClashLeaveModal = ({decide, ...clash}: Clash & {decide: (decision: ClashDecision) => void}) => {
  const {t} = useTranslation();
  // Returns a handler instead of deciding, since it is called while rendering.
  const choose = (unassignClashingShiftSlots: boolean) => () =>
    decide({ignoreClashingShiftSlots: true, unassignClashingShiftSlots});
  return (
    <ClashAssignChoiceModal
      {...clash}
      bottomText={t('How would you like to proceed with the leave?')}
      choices={[
        {text: t('Replace Shift With Leave'), onPress: choose(true)},
        {text: t('Add Leave Anyway'), onPress: choose(false), status: ButtonStatus.SECONDARY},
      ]}
    />
  );
};

interface ClashApproveLeaveProps extends Clash {
  /** The application. */
  id: string;
  /** What was refused. */
  approveDayOffAppPayload: DayOffApproval;
  onDone?: () => void;
}
export const ClashApproveLeaveModal = ({id, approveDayOffAppPayload, onDone, ...clash}: ClashApproveLeaveProps) => {
  // The decision is spread after the refused payload, so its two flags override any of the same
  // name. The rest of the approval is sent again as it was, and onDone is passed along, not called
  // here.
  const dispatch = useDispatch<Dispatch>();
  return (
    <ClashLeaveModal
      {...clash}
      decide={decision =>
        void dispatch(
          approveDayOffApplication(id, clash.userId, {...approveDayOffAppPayload, ...decision}, false, onDone),
        )
      }
    />
  );
};

interface ClashAssignLeaveProps extends Omit<Clash, 'userId'> {
  /** The leave that was refused. */
  dayOffPayload: NewDayOff;
  /**
   * Handed to createDayoffs together with the request and not called here, so pressing a button
   * doesn't itself leave the page.
   */
  goBackPreviousPage: () => void;
}
export const ClashAssignLeaveModal = ({dayOffPayload, goBackPreviousPage, ...clash}: ClashAssignLeaveProps) => {
  const dispatch = useDispatch<Dispatch>();
  // The person is taken from the refused leave, which is why userId is left out of these props;
  // the two can't disagree.
  return (
    <ClashLeaveModal
      {...clash}
      userId={dayOffPayload.userId}
      decide={decision => void dispatch(createDayoffs({...dayOffPayload, ...decision}, goBackPreviousPage))}
    />
  );
};

interface ClashCreateProps {
  closeModal: () => void;
  /** The service's words. */
  title: string;
  shiftId: string;
  roleId: string;
  userId: string;
}

/** The same for a seat that is still to be made. */
export const ClashCreateModal = ({title, shiftId, roleId, userId, closeModal}: ClashCreateProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  // Return has no action of its own, as nothing was assigned that would need undoing.
  return (
    <AvatarChoiceModal
      closeModal={closeModal}
      userId={userId}
      text={`${title}\n\n${t('Return to schedule?')}`}
      choices={[
        {key: 'return', text: t('Return'), onPress: noop},
        {
          key: 'assign',
          text: t('Assign Anyway'),
          // There is no slot id yet, so the shift and the role say where the new seat belongs.
          onPress: () => void dispatch(addAndAssignShiftSlot(shiftId, roleId, userId, true)),
        },
      ]}
    />
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
/**
 * In the list of button styles warning comes after choice, so it adds its colours and keeps the
 * margin. The dark warningText goes with the yellow fill.
 */
const styles = StyleSheet.create({
  name: {fontFamily: fontFamily.bold, color: color.navy},
  line: {textAlign: 'center', fontSize: fontSizes.base, lineHeight: 22},
  between: {marginTop: spacing.mini},
  question: {marginTop: spacing.mini},
  choice: {marginBottom: spacing.mini},
  warning: {backgroundColor: color.yellow, borderColor: color.yellow},
  warningText: {color: color.navy},
});
