/*
 * Lets the user choose an attendance method for the section that is being set up, and either saves
 * it or leads on to the fixed hours. The section comes from the store; a tap on a card is held
 * locally and sent only with the Next button. A fixed week isn't saved here, since its method goes
 * out together with its shifts from the next screen. While there is no section, a loader or a
 * retry takes the place of the cards.
 */
import {useState} from 'react';
import {Trans, useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useDispatch} from 'react-redux';
import {Bold} from '@/common/Bold';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {OnFocusEvents} from '@/common/hooks/focusEvents';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {FullPageLoader} from '@/common/placeholders/FullPageLoader';
import {NotLoaded} from '@/common/placeholders/NotLoaded';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {showToast} from '@/core/toast';
import {AttendanceMethods, type AttendanceMethod} from '@/model/section';
import {SectionSetupRoutes} from '@/store/navigation/routes';
import {trackSetupOnboardingAttendanceMethod} from '@/store/onboarding/actions';
import {sltIsSettingUpSection, sltSectionToSetUp} from '@/store/onboarding/selectors';
import {updateSection} from '@/store/sections/actions';
import {askFor, sltIsAwaited} from '@/store/startUpLoads';
import type {Dispatch} from '@/store/storeAccess';
import {AutoApproveCardOption, AutoAssignCardOption, ScheduleCardOption} from '../components/attendanceMethodCards';

/**
 * The cards appear in this order, and each is paired with the method that a tap on it selects.
 */
const options = [
  [AttendanceMethods.SCHEDULE, ScheduleCardOption],
  [AttendanceMethods.AUTO_ASSIGN, AutoAssignCardOption],
  [AttendanceMethods.AUTO_APPROVE, AutoApproveCardOption],
] as const;

/** Asks the owner of a new business how its first section takes attendance. */
export const AttendanceMethodPicker = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const navigate = useNavigate();
  const {top, bottom} = useSafeAreaInsets();
  const section = useTypedSelector(sltSectionToSetUp);
  // Turns the Next button off while the section is being saved, so that a second tap doesn't send
  // the request again.
  const isSending = useTypedSelector(sltIsSettingUpSection);
  const [chosen, setChosen] = useState<AttendanceMethod>();
  // This return has to stay below the hooks, which React needs to run in the same order on every
  // render.
  if (!section) return <NoSection />;
  // Until the user taps a card, the method already stored on the section is the selected one. A
  // tap then takes precedence, even if the stored method changes later.
  const attendanceMethod = chosen ?? section.attendanceMethod;

  const goOn = () => {
    // The button stays enabled without a choice, and pressing it explains what is needed. Nothing
    // is tracked or sent in that case.
    if (!attendanceMethod) return showToast(t('Select how you want to schedule your staff'));
    dispatch(trackSetupOnboardingAttendanceMethod({attendanceMethod}));
    // For `AUTO_ASSIGN` the section is left unchanged here, so going back from the next screen
    // without saving keeps its old method. The other two methods need no further details and are
    // saved at once.
    if (attendanceMethod === AttendanceMethods.AUTO_ASSIGN) navigate(SectionSetupRoutes.ONBOARD_FIXED_SHIFT_TIMING);
    else dispatch(updateSection.request({id: section.id, attendanceMethod}));
  };
  return (
    <ScrollView
      contentContainerStyle={[
        styles.content,
        {paddingTop: top + theme.spacing.medium, paddingBottom: bottom + theme.spacing.medium},
      ]}
    >
      <OnFocusEvents screenName="Onboard Attendance Method" />
      <Typography.Subheader role="heading" color={theme.color.navy}>
        {t('Select how you want to schedule your staff')}
      </Typography.Subheader>
      <Typography.BodyM>
        <Trans
          t={t}
          i18nKey="Choose <1>when</1> your staff clocks in and out of work from our list of attendance methods."
          components={{1: <Bold />}}
        />
      </Typography.BodyM>
      {options.map(([method, CardOption]) => (
        <CardOption key={method} isSelected={method === attendanceMethod} onClick={() => setChosen(method)} />
      ))}
      <RoundedButton text={t('Next')} disabled={isSending} onPress={goOn} />
    </ScrollView>
  );
};

/** Shown while there is no section. No other screen can be reached from here, so a failed load is repeated here. */
const NoSection = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  // Covers the first load and a repeated one. Once neither is awaited and there is still no
  // section, the retry is shown.
  const isLoading = useTypedSelector(state => sltIsAwaited(state, ['sections', 'sectionMembers']));
  if (isLoading) return <FullPageLoader />;
  // Keep these two names the same as in the selector above, or the loader and the retry would
  // concern different loads.
  const retry = () => dispatch(askFor(['sections', 'sectionMembers']));
  return (
    <View style={styles.missing}>
      <NotLoaded text={t('Your sections could not be loaded.')} retry={retry} />
    </View>
  );
};

const styles = StyleSheet.create({
  missing: {flex: 1, justifyContent: 'center'},
  content: {gap: theme.spacing.small, paddingHorizontal: theme.spacing.medium},
});
