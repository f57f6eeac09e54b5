import {useMemo} from 'react';
import {useTranslation} from 'react-i18next';
import {FlatList, StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import type {Dispatch} from '../../../app/store';
import {Button} from '../../../common/Button';
import {FullPageLoader} from '../../../common/FullPageLoader';
import {AppTourOverlay} from '../../../common/header';
import {NotLoadedLine} from '../../../common/NotLoaded';
import {ContactSupport} from '../../../common/support/ContactSupport';
import {theme} from '../../../common/theme';
import {useDisableAndroidBackOnAppTour} from '../../../common/tour/useAppTour';
import {getDateKey} from '../../../core/dates';
import {showModal} from '../../../core/modal';
import {ModalTypes} from '../../../core/modalTypes';
import {useTypedSelector} from '../../../core/storeAccess';
import {showToast} from '../../../core/toast';
import {useAssignShiftTourOffer} from '../../../onboarding/components/tours/tourOffers';
import {
  sltAssignShiftAppTourCurrentStep,
  sltIsAppTourRunning,
  sltIsAssignShiftAppTourOn,
} from '../../../onboarding/state/selectors';
import {sltTimesheetLockDate} from '../../../profile/state/organisationDetailSelectors';
import {WEEK_STATUS} from '../../../store/constants';
import {makeOrgMomenttz} from '../../../store/selectors/orgTime';
import {sltCurrentSectionId, sltSectionsByCurrOrgId} from '../../../store/selectors/sections';
import {AssignShiftTourZone} from '../../components/weeks/AssignShiftTourZone';
import {DayColumn, LockedLayer} from '../../components/weeks/gridLayout';
import {SupportStaffShiftRow, UserShiftListRow} from '../../components/weeks/gridRows';
import {ScheduleDay} from '../../components/weeks/ScheduleDay';
import {useScheduledSection} from '../../components/weeks/useScheduledSection';
import {useWeekLoads} from '../../components/weeks/useWeekLoads';
import {publishWeek} from '../../state/actions';
import {getNumLockedColumns, getWeekRange} from '../../state/shiftHelpers';
import {sltScheduleWeek} from '../../state/viewedWeek';
import {sltIsWeekComplete, sltWeekFromDateKey, sltWeeksLoading} from '../../state/weekSelectors';
import {sltActiveUserWithAtLeastOneRoleInCurrSection} from '../../state/weekStaff';
import {NoScheduledSectionsPage} from './NoScheduledSectionsPage';

/** What the tour shows fits on the screen without scrolling. */
const ROWS_IN_TOUR = 6;

/** A week of the current section, with a row for each of its staff. */
export const WeekView = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {start, end} = useTypedSelector(sltScheduleWeek);
  const sectionId = useTypedSelector(sltCurrentSectionId);
  const dateKey = getDateKey(start);
  const week = useTypedSelector(state => sltWeekFromDateKey(state, {dateKey}));
  const isComplete = useTypedSelector(state => sltIsWeekComplete(state, {dateKey}));
  const staff = useTypedSelector(state => sltActiveUserWithAtLeastOneRoleInCurrSection(state, {sectionId}));
  const hasSchedule = useScheduledSection();
  const hasOtherSections = useTypedSelector(sltSectionsByCurrOrgId).length > 1;
  const lockDate = useTypedSelector(sltTimesheetLockDate);
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const isLoadingWeek = useTypedSelector(sltWeeksLoading);
  const isLoadingLeave = useTypedSelector(({entities}) => entities.dayOffs.isFetching);
  const isRefreshing = isLoadingWeek || isLoadingLeave;
  const isTourRunning = useTypedSelector(sltIsAppTourRunning);
  const isOnTour = useTypedSelector(sltIsAssignShiftAppTourOn);
  const tourStep = useTypedSelector(sltAssignShiftAppTourCurrentStep);
  useDisableAndroidBackOnAppTour();
  useAssignShiftTourOffer();

  const weekRange = useMemo(() => getWeekRange(start, end).map(getDateKey), [start, end]);
  const {load, hasFailed} = useWeekLoads();

  const publish = () => {
    const onSuccessCallback = () => showToast(t('Week has been published!'));
    const onPublish = () =>
      dispatch(publishWeek.request({weekId: week.id ?? '', onSuccessCallback}, {isNewMobileSchedule: true}));
    void dispatch(showModal(ModalTypes.PUBLISH_SCHED_MODAL, {onPublish}));
  };

  if (!hasSchedule) return <NoScheduledSectionsPage />;
  const isWaiting = isRefreshing && !isComplete;
  return (
    <AppTourOverlay active={!isOnTour || (tourStep !== 2 && tourStep !== 3)} style={styles.screen}>
      <LockedLayer numOfLockedColumns={getNumLockedColumns(start, lockDate, momenttz)} />
      <View style={styles.days}>
        <DayColumn>
          {weekRange.map(day => (
            <ScheduleDay key={day} dateKey={day} />
          ))}
        </DayColumn>
      </View>
      {hasFailed && !isWaiting && <NotLoadedLine text={t('The schedule could not be loaded.')} retry={load} />}
      {isWaiting ? (
        <FullPageLoader gap={theme.spacing.regular}>
          <ContactSupport />
        </FullPageLoader>
      ) : (
        (isComplete || !hasFailed) && (
          <AssignShiftTourZone
            zone={1}
            text={'Just like a calendar, each column represents a day in a week.\n\nLet’s start assigning on a day!'}
            // a few rows leave their explanation room below them
            style={isOnTour && !week.id && staff.length <= 3 ? undefined : styles.screen}
          >
            <FlatList
              data={isOnTour ? staff.slice(0, ROWS_IN_TOUR) : staff}
              keyExtractor={({uid}) => uid}
              renderItem={({item, index}) => <UserShiftListRow user={item} weekRange={weekRange} userIdx={index} />}
              ListHeaderComponent={
                hasOtherSections && !isTourRunning ? <SupportStaffShiftRow weekRange={weekRange} /> : null
              }
              scrollEnabled={!isOnTour}
              refreshing={isRefreshing}
              onRefresh={load}
              // each row holds some forty controls, and all of them change with the week
              windowSize={5}
            />
          </AssignShiftTourZone>
        )
      )}
      {week.status === WEEK_STATUS.ASSIGNING && (
        <AssignShiftTourZone
          zone={5}
          text={
            'When your schedule is ready, tap on “Publish” and we’ll notify all staff on the app for you.\n\nYour staff can start clocking in!'
          }
        >
          <Button text={t('Publish')} disabled={isRefreshing} onPress={publish} style={styles.publish} />
        </AssignShiftTourZone>
      )}
    </AppTourOverlay>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1},
  days: {borderBottomWidth: 1, borderColor: theme.color.gray4},
  publish: {minHeight: 50},
});
