import {useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import {useEffect, useMemo, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import type {Dispatch} from '../../../app/store';
import {Button} from '../../../common/Button';
import {FullPageLoader} from '../../../common/FullPageLoader';
import {KeyboardScreen} from '../../../common/layout/KeyboardScreen';
import {ContactSupport} from '../../../common/support/ContactSupport';
import {theme} from '../../../common/theme';
import {useTypedCachedSelector, useTypedSelector} from '../../../core/storeAccess';
import {getShiftRecordOfShiftSlot} from '../../../store/selectors/shiftRecords';
import {sltShiftSlotById} from '../../../store/selectors/shiftSlots';
import {getClockRequestById} from '../../../timesheet/state/clockRequestSelectors';
import type {Answered, ShiftFieldAnswer} from '../../endpoints/shiftFields';
import {
  getWorkingAnswer,
  saveShiftFieldResponses,
  showShiftFields,
  sltIsFetchingShiftFields,
  sltPairedShiftFieldAndResponseByShiftslotId,
  sltPairedShiftFieldResponsesByClockRequestId,
  type ChangedAnswers,
  type ShiftField,
} from '../../state/shiftFields';
import {ClockRequestHeader, SlotHeader} from './headers';
import {ShiftFieldCheckboxInput, ShiftFieldInput, ShiftFieldRadioInput, ShiftFieldUpload} from './inputs';

interface Params {
  shiftSlotId?: string;
  clockRequestId?: string;
}

/** Who answers about a shift or, where none was scheduled, about a clock request, and what is asked. */
const useQuestions = ({shiftSlotId = '', clockRequestId = ''}: Params) => {
  const slot = useTypedCachedSelector(sltShiftSlotById, {shiftSlotId});
  const record = useTypedCachedSelector(getShiftRecordOfShiftSlot, {shiftSlotId});
  const request = useTypedCachedSelector(getClockRequestById, {id: clockRequestId});
  const orgId = (shiftSlotId ? record : request)?.organisationId ?? '';
  const ofSlot = useTypedCachedSelector(sltPairedShiftFieldAndResponseByShiftslotId, {shiftSlotId, orgId});
  const ofRequest = useTypedCachedSelector(sltPairedShiftFieldResponsesByClockRequestId, {clockRequestId, orgId});
  return shiftSlotId
    ? {userId: slot.userId ?? '', pairs: ofSlot}
    : {userId: request?.ClockInRecord?.createdBy ?? '', pairs: ofRequest};
};

interface AnswerInputProps {
  question: ShiftField;
  value: ShiftFieldAnswer;
  userId: string;
  editable: boolean;
  handleUpdate: (answer: ShiftFieldAnswer) => void;
  onUploading: (isUploading: boolean) => void;
}
const AnswerInput = ({question, userId, onUploading, ...answer}: AnswerInputProps) => {
  const {type, labelText: label, description} = question;
  const input = {label, description, ...answer};
  switch (type) {
    case 'TEXT':
      return <ShiftFieldInput {...input} />;
    case 'NUMBER':
      return <ShiftFieldInput {...input} isNumeric />;
    case 'CHECKBOX':
      return <ShiftFieldCheckboxInput {...input} />;
    case 'RADIO':
      return <ShiftFieldRadioInput {...input} />;
    case 'ATTACHMENT_LINK':
      return <ShiftFieldUpload {...input} userId={userId} onUploading={onUploading} />;
    default:
      return null; // a kind that only newer apps know
  }
};

/** What the organisation asks about a shift. Closes once the service has the answers. */
export const ShiftFieldsContainer = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const navigation = useNavigation();
  const {shiftSlotId = '', clockRequestId = ''} = useRoute<RouteProp<{questions: Params}, 'questions'>>().params;
  const isFetching = useTypedSelector(sltIsFetchingShiftFields);
  const {userId, pairs} = useQuestions({shiftSlotId, clockRequestId});
  const [changes, setChanges] = useState<ChangedAnswers>({});
  const [uploads, setUploads] = useState(0);
  const [isSaving, setIsSaving] = useState(false);

  const target = useMemo<Answered>(
    () => (shiftSlotId ? {shiftSlotId} : {clockRequestId}),
    [shiftSlotId, clockRequestId],
  );
  useEffect(() => {
    void dispatch(showShiftFields(target));
  }, [dispatch, target]);

  const save = async () => {
    setIsSaving(true);
    const isSaved = await dispatch(saveShiftFieldResponses(target, userId, pairs, changes));
    // a part may have arrived: what is there must not be made a second time
    if (!isSaved) await dispatch(showShiftFields(target));
    setIsSaving(false);
    if (isSaved && navigation.isFocused()) navigation.goBack();
  };

  if (isFetching) {
    return (
      <FullPageLoader>
        <ContactSupport />
      </FullPageLoader>
    );
  }
  return (
    <KeyboardScreen style={styles.form}>
      <View style={styles.header}>
        {shiftSlotId ? (
          <SlotHeader shiftSlotId={shiftSlotId} />
        ) : (
          <ClockRequestHeader clockRequestId={clockRequestId} />
        )}
      </View>
      {pairs.map(pair => (
        <AnswerInput
          key={pair.shiftField.id}
          question={pair.shiftField}
          value={getWorkingAnswer(pair, changes)}
          userId={userId}
          editable={!isSaving}
          handleUpdate={answer => setChanges(held => ({...held, [pair.shiftField.id]: answer}))}
          onUploading={isUploading => setUploads(count => count + (isUploading ? 1 : -1))}
        />
      ))}
      <Button
        text={t('Save')}
        disabled={!Object.keys(changes).length || uploads > 0 || isSaving}
        onPress={save}
        style={styles.save}
      />
    </KeyboardScreen>
  );
};

const styles = StyleSheet.create({
  form: {gap: 0, paddingHorizontal: 0},
  header: {paddingHorizontal: 15, paddingBottom: theme.spacing.small},
  save: {marginTop: theme.spacing.medium},
});
