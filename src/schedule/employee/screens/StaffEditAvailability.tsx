/*
 * Edits the hours and sections of one availability, or deletes it. The entry comes in as a route
 * parameter, but the store's version takes precedence as long as there is one. Hours are kept by
 * useAvailabilityHours and sections in local state; both are compared with the stored values to
 * decide whether there is anything to save. AvailabilityScreen gets the save action, while the
 * delete button in the header sends its own request and closes the form itself.
 */
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {IconButton} from '@/common/buttons/IconButton';
import {Field} from '@/common/forms/Field';
import {useHeader} from '@/common/header/useHeader';
import {useCloseForm, useScreenParams} from '@/common/hooks/navigation';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {dayDateDisplay, momentFromDateKey} from '@/core/dates';
import {EmployeeScheduleRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {deleteDayAvailability, editDayAvailability} from '@/store/schedule/employee/availabilityOperations';
import {sltSectionIdsOfDayAvailability} from '@/store/schedule/employee/availabilitySelectors';
import {sltCurrentUserSections} from '@/store/sections/sectionSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {AvailabilityScreen, HoursFields, useAvailabilityHours} from '../components/availabilityForm';
import {SectionTagToggleGroup} from '../components/SectionTagToggleGroup';

/** Changes when and where the employee can work on one day. */
export const StaffEditAvailability = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {dayAvailability: opened} = useScreenParams(EmployeeScheduleRoutes.EMPSCHED_STAFF_EDIT_AVAILABILITY);
  const {id, availabilityDate} = opened;
  // Undefined once the entry has been deleted. The route parameter then stands in for it, so the
  // form can still be drawn until it is closed.
  const stored = useTypedSelector(({entities}) => entities.dayAvailabilities.list[id]);
  const {availabilityRange} = stored ?? opened;
  useHeader({right: <DeleteAvailabilityButton id={id} />});
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const sections = useTypedSelector(sltCurrentUserSections);

  // These are the saved hours, kept apart from the picked ones in hours so that the two can be
  // compared below.
  const [start, end] = [momenttz(availabilityRange[0]), momenttz(availabilityRange[1])];
  const hours = useAvailabilityHours(momenttz(availabilityDate), {start, end});
  const ownSections = useTypedCachedSelector(sltSectionIdsOfDayAvailability, {id});
  // Without a setter, this state keeps the sections of the first render for as long as the form is
  // mounted.
  const [openedSections] = useState(ownSections);
  // once it is deleted, the form looks the same until it has closed
  const storedSections = stored ? ownSections : openedSections;
  // Stays undefined until the user changes a section, and so follows the stored sections until
  // then. Clearing the last section gives an empty array, which doesn't bring the default back;
  // the form just isn't ready to save.
  const [sectionIds = storedSections, setSectionIds] = useState<readonly string[]>();
  // Hours count as changed from a difference in the minute upwards; seconds are ignored. Sections
  // are compared without regard to order: with a and b stored, picking b and a is no change, while
  // a and c has the same length but contains a new id.
  const isChanged =
    !hours.start.isSame(start, 'minute') ||
    !hours.end.isSame(end, 'minute') ||
    sectionIds.length !== storedSections.length ||
    sectionIds.some(sectionId => !storedSections.includes(sectionId));

  return (
    <AvailabilityScreen
      buttonText={t('Save')}
      isReady={isChanged && sectionIds.length > 0}
      save={() => dispatch(editDayAvailability(id, {availabilityRange: hours.availabilityRange, sectionIds}))}
    >
      <Field title={t('Day')}>
        <Text>{dayDateDisplay(momentFromDateKey(availabilityDate))}</Text>
      </Field>
      <HoursFields hours={hours} />
      <SectionTagToggleGroup sections={sections} selectedIds={sectionIds} onChange={setSectionIds} />
    </AvailabilityScreen>
  );
};

const DeleteAvailabilityButton = ({id}: {id: string}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const close = useCloseForm();
  const [isSending, setIsSending] = useState(false);
  // Closes the form only after a truthy result. When the deletion fails, the form stays open and
  // the button works again.
  const remove = async () => {
    setIsSending(true);
    if (await dispatch(deleteDayAvailability(id))) close();
    setIsSending(false);
  };
  return (
    <IconButton
      name="trash-2"
      iconStyle={{fontSize: 22}}
      accessibilityLabel={t('Delete')}
      disabled={isSending}
      onPress={() => void remove()}
    />
  );
};
