/*
 * Shows the generated schedule above a share button, with a publish button in the header.
 * `useScheduleFiles` begins to build the PDF on mount, and the screen follows its state: an error
 * line with retry, the document, or a loader. Sharing first asks for a format, except for several
 * sections, where a PDF is shared directly. Publishing is independent of the PDF and rests on the
 * week's status in the store.
 */
import {useEffect} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {IconButton} from '@/common/buttons/IconButton';
import {HeaderRightButton} from '@/common/header/HeaderRightButton';
import {useHeader} from '@/common/header/useHeader';
import {useScreenParams} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {FullPageLoader} from '@/common/placeholders/FullPageLoader';
import {NotLoadedLine} from '@/common/placeholders/NotLoaded';
import {Spinner} from '@/common/placeholders/Spinner';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import type {DateKey} from '@/core/dates';
import {WEEK_STATUS} from '@/model/week';
import {ModalTypes} from '@/store/app/modalTypes';
import {showModal} from '@/store/app/showModal';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {weekDetailActions} from '@/store/schedule/weeks/weekDetail';
import {sltWeekFromId, sltWeeksLoading} from '@/store/schedule/weeks/weekSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {RotatedPdfView} from '../components/RotatedPdfView';
import {usePublishWeek} from '../components/usePublishWeek';
import {useScheduleFiles} from '../components/useScheduleFiles';

/** Shows the PDF of a week's schedule, and shares it. */
export const SchedulePdfPreview = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {week, multiOutlet} = useScreenParams(ScheduleRoutes.PDF_VIEW);
  // The button is a component of its own with its own selectors, so it follows the status of the
  // week without help from this screen.
  useHeader({right: <PublishButton weekId={week.id} start={week.start} />});
  const {source, hasFailed, build, isSharing, share} = useScheduleFiles(week, multiOutlet);
  // Announces the preview on mount and again only if the week's id changes, not on each new
  // render. `void` stops React from taking the dispatch result for a cleanup function.
  useEffect(() => void dispatch(weekDetailActions.previewSchedule({weekId: week.id})), [dispatch, week.id]);
  // Used for a single section only. With `multiOutlet` the share button skips this modal and calls
  // `share('pdf', true)`.
  const chooseFormat = () =>
    dispatch(
      showModal(ModalTypes.EXPORT_MODAL, {
        // The CSV request takes no option for hours; false only goes into the `exportSchedule`
        // action.
        shareCSV: () => void share('csv', false),
        // Whether hours are included is chosen in the modal and passed on to `makePDF`.
        sharePDF: withHours => void share('pdf', withHours),
      }),
    );

  // `hasFailed` is tested before `source`, since a failed rebuild can leave the path of an earlier
  // PDF behind. Retry clears the flag, which brings back that PDF or, if there is none, the
  // loader.
  return (
    <View style={styles.screen}>
      {hasFailed ? (
        <View style={styles.area}>
          <NotLoadedLine text={t('The schedule could not be loaded.')} retry={build} />
        </View>
      ) : source ? (
        <RotatedPdfView source={source} />
      ) : (
        <FullPageLoader>
          <Text>{t('Generating...')}</Text>
        </FullPageLoader>
      )}
      <View style={styles.footer}>
        {isSharing ? (
          <Spinner size="small" height={44} />
        ) : (
          <IconButton
            name="share"
            small
            accessibilityLabel={t('Share')}
            onPress={() => void (multiOutlet ? share('pdf', true) : chooseFormat())}
          />
        )}
      </View>
    </View>
  );
};

/**
 * Offers publishing only for a week that is being assigned, so the button goes away once the
 * status changes.
 */
const PublishButton = ({weekId, start}: {weekId: string; start: DateKey}) => {
  const {t} = useTranslation();
  const status = useTypedSelector(state => sltWeekFromId(state, {weekId}).status);
  const isBusy = useTypedSelector(sltWeeksLoading);
  const publish = usePublishWeek();
  if (status !== WEEK_STATUS.ASSIGNING) return null;
  // Replaces the button while weeks are loading, which also keeps a second press from opening the
  // modal again.
  if (isBusy) return <Spinner size="small" height={44} />;
  return <HeaderRightButton text={t('Publish')} onPress={() => publish(weekId, start)} />;
};

const {color, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1},
  area: {flex: 1},
  footer: {
    alignItems: 'flex-end',
    paddingHorizontal: spacing.small,
    paddingVertical: spacing.micro,
    borderTopWidth: 1,
    borderColor: color.gray4,
  },
});
