/*
 * Edits the fixed week of the section being set up and saves it together with its attendance
 * method. The stored rules are turned into moments once, when the week is first shown; after that
 * the edits live in local state, and each row gets its values from there and reports changes back.
 * Saving turns the moments into texts again and sends one request.
 */
import type {Moment} from 'moment';
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {ButtonStatus, RoundedButton} from '@/common/buttons/RoundedButton';
import {OnFocusEvents} from '@/common/hooks/focusEvents';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {theme} from '@/common/theme';
import {AttendanceMethods, type Section} from '@/model/section';
import {DAYS, type Day} from '@/model/shiftRules';
import {trackSetupOnboardingFixedShiftTiming} from '@/store/onboarding/actions';
import {sltIsSettingUpSection, sltSectionToSetUp} from '@/store/onboarding/selectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {updateSection} from '@/store/sections/actions';
import {DailyShiftItem} from '../components/DailyShiftItem';
import {DailyShiftPickerHeader} from '../components/DailyShiftPickerHeader';
import {
  convertMomentToHHmmFormat,
  convertTimeToMomemt,
  getIsDisabled,
  type DailyShift,
  type DailyShifts,
} from '../components/dailyShifts';

const attendanceMethod = AttendanceMethods.AUTO_ASSIGN;

/** Sets the shifts that the staff of a new business work in every week. */
export const DailyShiftPicker = () => {
  const section = useTypedSelector(sltSectionToSetUp);
  // `Week` is mounted only when there is a section, so its initial state can be read from it
  // directly.
  return section ? <Week section={section} /> : null;
};

const Week = ({section}: {section: Section}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const isSending = useTypedSelector(sltIsSettingUpSection);
  // Runs on the first render only, so a later update of the section doesn't overwrite the user's
  // edits. A section without rules starts as an empty week.
  const [shifts, setShifts] = useState<DailyShifts>(() =>
    convertTimeToMomemt(section.recurringShiftRules ?? {}, momenttz),
  );
  // Works from the latest state, so two changes in quick succession are both kept. A free day has
  // no entry yet, and its first edit creates one: setting Monday's start in `{}` gives `{monday:
  // {startTime}}`.
  const change = (day: Day, field: keyof DailyShift, value: Moment | string) =>
    setShifts(held => ({...held, [day]: {...held[day], [field]: value}}));

  const save = () => {
    // The conversion silently leaves out a day without both times, which is why the button's
    // status depends on `getIsDisabled`.
    const recurringShiftRules = convertMomentToHHmmFormat(shifts);
    dispatch(trackSetupOnboardingFixedShiftTiming({recurringShiftRules, attendanceMethod}));
    // The method is sent along with the hours because the previous screen comes here without
    // saving it.
    dispatch(updateSection.request({id: section.id, recurringShiftRules, attendanceMethod}));
  };
  // A free day spreads undefined, which adds no props, so its row shows the proposed times and a
  // locked break.
  return (
    <KeyboardScreen style={{gap: 0}}>
      <OnFocusEvents screenName="Onboard Fixed Shift Timing" />
      <DailyShiftPickerHeader />
      {DAYS.map(day => (
        <DailyShiftItem key={day} day={day} {...shifts[day]} onChange={change} />
      ))}
      <RoundedButton
        text={t('Next')}
        status={getIsDisabled(shifts) ? ButtonStatus.DISABLED : ButtonStatus.PRIMARY}
        disabled={isSending}
        onPress={save}
        style={{marginTop: theme.spacing.medium}}
      />
    </KeyboardScreen>
  );
};
