/*
 * Generates the PDF for display and, separately, the files to be shared. Display starts by itself
 * and starts again when the week, section or organisation changes; sharing waits for a call and
 * makes a new file each time. Both paths use the same file name pattern and hand their errors to
 * `explain`, but only display sets `hasFailed`, so a failed share leaves the shown PDF in place.
 */
import {useCallback, useEffect, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {getErrorMsg, getErrorStatus, messageOf} from '@/core/apiError';
import {dateDashDisplay, type DateKey} from '@/core/dates';
import {shareFromFile} from '@/core/downloads';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {generateUuid} from '@/platform/random';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltCurrOrgName} from '@/store/profile/selectors';
import {weekDetailActions} from '@/store/schedule/weeks/weekDetail';
import {getScheduleCSV, getSchedulePDF, getSectionsSchedulePDF} from '@/store/schedule/weeks/weekExportsApi';
import {sltCurrentSectionId} from '@/store/sections/sectionSelectors';
import type {Dispatch} from '@/store/storeAccess';

/** The files of a week's schedule: the PDF that is shown, and what is shared. `multiOutlet` asks for all sections. */
export const useScheduleFiles = ({id, start}: {id: string; start: DateKey}, multiOutlet?: true) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const organisation = useTypedSelector(sltCurrOrgName);
  const sectionId = useTypedSelector(sltCurrentSectionId);
  const date = dateDashDisplay(useTypedSelector(makeOrgMomenttz)(start));
  const [source, setSource] = useState('');
  const [hasFailed, setHasFailed] = useState(false);
  const [isSharing, setIsSharing] = useState(false);

  // `withHours` counts only for a single section; the request for all sections has no such
  // argument.
  const makePDF = useCallback(
    (withHours: boolean) => {
      // The fresh UUID gives each file its own name, even when the same week is exported twice.
      const fileName = `${organisation}_${date}_${generateUuid()}`;
      return multiOutlet ? getSectionsSchedulePDF(start, fileName) : getSchedulePDF(id, sectionId, withHours, fileName);
    },
    [organisation, date, multiOutlet, start, id, sectionId],
  );
  /** The service answers with an error, too, when it sends a large schedule by e-mail. */
  const explain = useCallback(
    (error: unknown) => {
      // A cancelled request is no error to the user, so it gets no message.
      if (isCancelled(error)) return;
      // Only these two statuses have a title. A 413 opens the modal "Exported to Email"; a 500, or
      // an error without a status, finds no title and becomes a toast, as does a 400 or 413
      // without a description.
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
  // `void` keeps the promise from React, which would take a returned value for a cleanup function.
  // `build` gets a new identity when its inputs change, and that triggers the next run.
  useEffect(() => void build(), [build]);

  const share = async (format: 'csv' | 'pdf', withWorkHours: boolean) => {
    // Dispatched before the file is requested, so it also goes out for an export that later fails.
    dispatch(weekDetailActions.exportSchedule({id, format, withWorkHours}));
    setIsSharing(true);
    try {
      const fileName = `${organisation}_${date}_${generateUuid()}`;
      const {filePath} = await (format === 'csv' ? getScheduleCSV(id, sectionId, fileName) : makePDF(withWorkHours));
      // Not awaited: `isSharing` ends once the file is there, not when sharing is finished.
      void shareFromFile(filePath, format, `Schedule for ${date}`);
    } catch (error) {
      explain(error);
    } finally {
      setIsSharing(false);
    }
  };
  return {source, hasFailed, build: () => void build(), isSharing, share};
};
