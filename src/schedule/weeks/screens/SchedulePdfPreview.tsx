import {useRoute, type RouteProp} from '@react-navigation/native';
import {useCallback, useEffect, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {IconButton} from '@/common/buttons/IconButton';
import {HeaderRightButton} from '@/common/header';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {FullPageLoader} from '@/common/placeholders/FullPageLoader';
import {NotLoadedLine} from '@/common/placeholders/NotLoaded';
import {Spinner} from '@/common/placeholders/Spinner';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {getErrorMsg, getErrorStatus, messageOf} from '@/core/apiError';
import {dateDashDisplay, type DateKey} from '@/core/dates';
import {shareFromFile} from '@/core/downloads';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {WEEK_STATUS} from '@/model/week';
import {generateUuid} from '@/platform/random';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {showModal} from '@/store/app/showModal';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltCurrentSectionId} from '@/store/profile/sectionSelectors';
import {sltCurrOrgName} from '@/store/profile/selectors';
import {weekDetailActions} from '@/store/schedule/weeks/weekDetail';
import {getScheduleCSV, getSchedulePDF, getSectionsSchedulePDF} from '@/store/schedule/weeks/weekExportsApi';
import {sltWeekFromId} from '@/store/schedule/weeks/weekSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {RotatedPdfView} from '../components/RotatedPdfView';
import {usePublishWeek} from '../components/usePublishWeek';

/** `multiOutlet` asks for the schedule of all sections. */
type PreviewRoute = RouteProp<{preview: {week: {id: string; start: DateKey}; multiOutlet?: true}}, 'preview'>;

export const PublishButton = () => {
  const {t} = useTranslation();
  const {id: weekId, start} = useRoute<PreviewRoute>().params.week;
  const status = useTypedSelector(state => sltWeekFromId(state, {weekId}).status);
  const publish = usePublishWeek();
  return status === WEEK_STATUS.ASSIGNING ? (
    <HeaderRightButton text={t('Publish')} onPress={() => publish(weekId, start)} />
  ) : null;
};

/** A week as the service prints it, and the way to hand that on. */
export const SchedulePdfPreview = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {week, multiOutlet} = useRoute<PreviewRoute>().params;
  const {id, start} = week;
  const organisation = useTypedSelector(sltCurrOrgName);
  const sectionId = useTypedSelector(sltCurrentSectionId);
  const date = dateDashDisplay(useTypedSelector(makeOrgMomenttz)(start));
  const [source, setSource] = useState('');
  const [hasFailed, setHasFailed] = useState(false);
  const [isSharing, setIsSharing] = useState(false);

  const makePDF = useCallback(
    (withHours: boolean) => {
      const fileName = `${organisation}_${date}_${generateUuid()}`;
      return multiOutlet ? getSectionsSchedulePDF(start, fileName) : getSchedulePDF(id, sectionId, withHours, fileName);
    },
    [organisation, date, multiOutlet, start, id, sectionId],
  );
  /** A large schedule the service sends by e-mail, and says so. */
  const explain = useCallback(
    (error: unknown) => {
      if (isCancelled(error)) return;
      const title = {400: t('Something went wrong'), 413: t('Exported to Email')}[getErrorStatus(error) ?? 0];
      const descriptionText = getErrorMsg(error);
      if (title && descriptionText) {
        dispatch(showModalAction(ModalTypes.ERROR_WARNING_MODAL, {title, descriptionText}));
      } else showToast(messageOf(error));
    },
    [dispatch, t],
  );
  const build = useCallback(async () => {
    setHasFailed(false);
    try {
      setSource((await makePDF(true)).filePath);
    } catch (error) {
      setHasFailed(true);
      explain(error);
    }
  }, [makePDF, explain]);
  useEffect(() => void build(), [build]);
  useEffect(() => void dispatch(weekDetailActions.previewSchedule({weekId: id})), [dispatch, id]);

  const share = async (format: 'csv' | 'pdf', withWorkHours: boolean) => {
    dispatch(weekDetailActions.exportSchedule({id, format, withWorkHours}));
    setIsSharing(true);
    try {
      const fileName = `${organisation}_${date}_${generateUuid()}`;
      const {filePath} = await (format === 'csv' ? getScheduleCSV(id, sectionId, fileName) : makePDF(withWorkHours));
      void shareFromFile(filePath, format, `Schedule for ${date}`);
    } catch (error) {
      explain(error);
    } finally {
      setIsSharing(false);
    }
  };
  const chooseFormat = () =>
    dispatch(
      showModal(ModalTypes.EXPORT_MODAL, {
        shareCSV: () => void share('csv', false),
        sharePDF: withHours => void share('pdf', withHours),
      }),
    );

  return (
    <View style={styles.screen}>
      {hasFailed ? (
        <View style={styles.area}>
          <NotLoadedLine text={t('The schedule could not be loaded.')} retry={() => void build()} />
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
