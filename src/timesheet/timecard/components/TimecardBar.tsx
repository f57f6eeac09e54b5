import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useDispatch} from 'react-redux';
import {Button, BUTTON_COLORS, BUTTON_SIZES} from '@/common/buttons/Button';
import {useNavigate} from '@/common/hooks/navigation';
import {useStackScreen} from '@/common/hooks/useStackScreen';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Spinner} from '@/common/placeholders/Spinner';
import {theme} from '@/common/theme';
import {timeDisplay} from '@/core/dates';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {SharedRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {TimecardProps} from './ShiftTiming';

/** The buttons that save the edits, or decide on the employee's request. */
export const TimecardBar = ({timecard, form}: TimecardProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const navigate = useNavigate();
  const {bottom} = useSafeAreaInsets();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const approvalScreen = useStackScreen(SharedRoutes.APPROVE_WORK_MORE_REQUEST);
  const {workMoreRequest, clockOut, isEditable, isPending, isDeciding} = timecard;
  if (!isEditable || (isPending && !workMoreRequest)) return null;

  const buttons = () => {
    if (form.isSaving || isDeciding) return <Spinner height={50} style={styles.spinner} />;
    if (!workMoreRequest) {
      return (
        <Button text={t('Save')} size={BUTTON_SIZES.FULL} disabled={!form.hasChanges} onPress={form.handleUpdate} />
      );
    }
    const {id: workMoreRequestId, time} = workMoreRequest;
    const clockOutTime = clockOut?.time ? momenttz(clockOut.time) : undefined;
    const rejection = {workMoreRequestId, clockOutTime: timeDisplay(clockOutTime)};
    return (
      <>
        <Button
          text={t('Reject')}
          color={BUTTON_COLORS.RED}
          size={BUTTON_SIZES.FULL}
          onPress={() => dispatch(showModalAction(ModalTypes.REJECT_WORK_MORE_REQUEST_MODAL, rejection))}
        />
        {approvalScreen && (
          <Button
            text={t('Accept')}
            size={BUTTON_SIZES.FULL}
            onPress={() =>
              navigate(approvalScreen, {
                workMoreRequestId,
                clockOutTime: clockOutTime?.toISOString(),
                workMoreClockOutTime: momenttz(time).toISOString(),
              })
            }
          />
        )}
      </>
    );
  };
  return <View style={[styles.bar, {paddingBottom: bottom}]}>{buttons()}</View>;
};

const styles = StyleSheet.create({
  bar: {flexDirection: 'row', backgroundColor: theme.color.white},
  spinner: {flex: 1},
});
