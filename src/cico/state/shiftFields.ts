// The questions that an organisation asks about each shift, and what its staff answered.
import {createCachedSelector} from 're-reselect';
import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import type {Dispatch, GetState} from '../../app/store';
import {createUpperCaseAsyncAction, type AsyncAction} from '../../core/asyncAction';
import {callService} from '../../core/callService';
import {entitySlice, type Entities, type ListState} from '../../core/entitySlice';
import {createMergedPropSelector, pSltClockRequestId, pSltOrgId, pSltShiftSlotId} from '../../core/propSelectors';
import {by, keyBy} from '../../core/values';
import type {QuestionType} from '../../store/enums';
import {shiftFieldResponsesSchemaKey, shiftFieldsSchemaKey} from '../../store/schemas';
import {
  shiftFields as endpoints,
  type Answered,
  type ChangedShiftFieldResponses,
  type NewShiftFieldResponses,
  type ShiftFieldAnswer,
} from '../endpoints/shiftFields';

export interface ShiftField {
  id: string;
  organisationId: string;
  type: QuestionType;
  labelText: string;
  description?: string | null;
  order?: number | null;
}
export interface ShiftFieldResponse {
  id: string;
  shiftFieldId: string;
  shiftSlotId?: string | null;
  clockRequestId?: string | null;
  value: {fieldResponse: ShiftFieldAnswer};
}
/** A question, and its answer if there is one. */
export interface PairedShiftField {
  shiftField: ShiftField;
  shiftFieldResponse: ShiftFieldResponse | null;
}

type OrgQuery = Readonly<Record<string, string>>;

export const shiftFieldsActions = {
  /** Questions that came with a timesheet. */
  fetchShiftFields: createUpperCaseAsyncAction<void, Entities>('FETCH_SHIFT_FIELDS'),
  fetchShiftFieldsData: createUpperCaseAsyncAction<Answered, Entities>('FETCH_SHIFT_FIELDS_DATA'),
  listShiftFieldsForUserOrgs: createUpperCaseAsyncAction<OrgQuery, Entities>('LIST_SHIFT_FIELDS_FOR_USER_ORGS'),
};
export const shiftFieldResponsesActions = {
  /** Answers that came with a timesheet. */
  fetchShiftFieldResponses: createUpperCaseAsyncAction<void, Entities>('FETCH_SHIFT_FIELD_RESPONSES'),
  createShiftFieldResponses: createUpperCaseAsyncAction<NewShiftFieldResponses, Entities>(
    'CREATE_SHIFT_FIELD_RESPONSE',
  ),
  updateShiftFieldResponses: createUpperCaseAsyncAction<ChangedShiftFieldResponses, Entities>(
    'UPDATE_SHIFT_FIELD_RESPONSE',
  ),
};

interface ShiftFieldsState extends ListState<ShiftField> {
  readonly isFetching: boolean;
}

const questionLoads = Object.values(shiftFieldsActions);
export const shiftFields = entitySlice<ShiftField, ShiftFieldsState>(shiftFieldsSchemaKey, {
  initial: {isFetching: false},
  merge: questionLoads.map(({success}) => success),
  busy: {isFetching: questionLoads},
});
export const shiftFieldResponses = entitySlice<ShiftFieldResponse>(shiftFieldResponsesSchemaKey, {
  merge: [shiftFieldsActions.fetchShiftFieldsData, ...Object.values(shiftFieldResponsesActions)].map(
    ({success}) => success,
  ),
});

const operation =
  <Request>(family: AsyncAction<Request, Entities>, call: (request: Request) => Promise<Entities>) =>
  (request: Request) =>
  (dispatch: Dispatch) =>
    callService(dispatch, family, () => call(request), request);

export const showShiftFields = operation(shiftFieldsActions.fetchShiftFieldsData, endpoints.showShiftFieldsData);
export const fetchShiftFieldsForUserOrgs = operation(
  shiftFieldsActions.listShiftFieldsForUserOrgs,
  endpoints.listShiftFieldsForUserOrgs,
);
export const createShiftFieldResponses = operation(
  shiftFieldResponsesActions.createShiftFieldResponses,
  endpoints.bulkCreate,
);
export const updateShiftFieldResponses = operation(
  shiftFieldResponsesActions.updateShiftFieldResponses,
  endpoints.bulkUpdate,
);

export const sltShiftFieldsState = ({entities}: RootState) => entities.shiftFields;
export const sltShiftFields = (state: RootState) => sltShiftFieldsState(state).list;
export const sltIsFetchingShiftFields = (state: RootState) => sltShiftFieldsState(state).isFetching;
export const sltShiftFieldsForOrg = createCachedSelector([sltShiftFields, pSltOrgId], (list, orgId) =>
  Object.values(list).filter(({organisationId}) => organisationId === orgId),
)(pSltOrgId);

export const sltShiftFieldResponsesState = ({entities}: RootState) => entities.shiftFieldResponses;
export const sltShiftFieldResponses = (state: RootState) => sltShiftFieldResponsesState(state).list;
const sltAllResponses = createSelector([sltShiftFieldResponses], list => Object.values(list));
export const sltShiftFieldResponsesByShiftslotId = createCachedSelector(
  [sltAllResponses, pSltShiftSlotId],
  (responses, id) => responses.filter(({shiftSlotId}) => shiftSlotId === id),
)(pSltShiftSlotId);
export const sltShiftFieldResponsesByClockRequestId = createCachedSelector(
  [sltAllResponses, pSltClockRequestId],
  (responses, id) => responses.filter(({clockRequestId}) => clockRequestId === id),
)(pSltClockRequestId);

/** Every question of the organisation in its order, answered or not. */
const pair = (
  questions: readonly ShiftField[],
  responses: readonly ShiftFieldResponse[],
): readonly PairedShiftField[] => {
  const answers = keyBy(responses, ({shiftFieldId}) => shiftFieldId);
  return [...questions]
    .sort(by(({order}) => order))
    .map(shiftField => ({shiftField, shiftFieldResponse: answers[shiftField.id] ?? null}));
};
export const sltPairedShiftFieldAndResponseByShiftslotId = createCachedSelector(
  [sltShiftFieldsForOrg, sltShiftFieldResponsesByShiftslotId],
  pair,
)(createMergedPropSelector(pSltShiftSlotId, pSltOrgId));
export const sltPairedShiftFieldResponsesByClockRequestId = createCachedSelector(
  [sltShiftFieldsForOrg, sltShiftFieldResponsesByClockRequestId],
  pair,
)(createMergedPropSelector(pSltClockRequestId, pSltOrgId));

/** What is asked about a shift or a clock request. */
export const sltQuestions = (state: RootState, {shiftSlotId, clockRequestId}: Answered, orgId: string) =>
  shiftSlotId
    ? sltPairedShiftFieldAndResponseByShiftslotId(state, {shiftSlotId, orgId})
    : sltPairedShiftFieldResponsesByClockRequestId(state, {clockRequestId: clockRequestId ?? '', orgId});

/** What has been changed in a form, by question. */
export type ChangedAnswers = Readonly<Record<string, ShiftFieldAnswer>>;

/** The answer that a form shows; nothing for a question that nobody has answered. */
export const getWorkingAnswer = (
  {shiftField: {id}, shiftFieldResponse}: PairedShiftField,
  changes: ChangedAnswers,
): ShiftFieldAnswer => (id in changes ? changes[id]! : (shiftFieldResponse?.value.fieldResponse ?? null));

/** Reads a typed number. A comma before three digits parts thousands, any other one stands before the decimals. */
const toNumber = (answer: ShiftFieldAnswer) => {
  if (typeof answer !== 'string') return answer;
  const number = Number.parseFloat(answer.replace(/,(?=\d{3}(?!\d))/g, '').replace(',', '.'));
  return Number.isNaN(number) ? null : number;
};

/**
 * Saves a form, with the answers that nobody has changed. Resolves to whether the service has all of it. While it is not
 * known what the service has, that is asked first: no question is answered a second time.
 */
export const saveShiftFieldResponses =
  (
    target: Answered,
    {userId, orgId}: Readonly<Record<'userId' | 'orgId', string>>,
    changes: ChangedAnswers,
    isKnown: boolean,
  ) =>
  async (dispatch: Dispatch, getState: GetState) => {
    if (!isKnown && !(await dispatch(showShiftFields(target)))) return false;
    const answers = sltQuestions(getState(), target, orgId).map(pair => {
      const {shiftField, shiftFieldResponse} = pair;
      const working = getWorkingAnswer(pair, changes);
      const answer = shiftField.type === 'NUMBER' ? toNumber(working) : working;
      return {shiftFieldId: shiftField.id, shiftFieldResponseId: shiftFieldResponse?.id, working, answer};
    });
    const fieldResponses = answers
      .filter(({shiftFieldResponseId, working}) => !shiftFieldResponseId && working !== null)
      .map(({shiftFieldId, answer: value}) => ({shiftFieldId, value}));
    const requests = answers.flatMap(({shiftFieldResponseId, answer}) =>
      shiftFieldResponseId ? {shiftFieldResponseId, answer} : [],
    );
    const outcomes = await Promise.all([
      fieldResponses.length ? dispatch(createShiftFieldResponses({...target, userId, fieldResponses})) : true,
      requests.length ? dispatch(updateShiftFieldResponses({requests})) : true,
    ]);
    return outcomes.every(Boolean);
  };
