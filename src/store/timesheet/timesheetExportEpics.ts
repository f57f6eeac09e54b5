import {combineEpics} from 'redux-observable';
import {filter, ignoreElements, map, tap} from 'rxjs';
import {getErrorStatus, messageOf} from '@/core/apiError';
import {shareFromFile} from '@/core/downloads';
import i18n from '@/core/i18n';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {sltCurrOrgName} from '@/store/profile/selectors';
import {requestFlow} from '@/store/requestFlow';
import {exportTsCsvDetail} from './orgTimesheetActions';

/** If a file is too large for a download, the service sends it by e-mail. */
const isSentByEmail = (error: unknown) => getErrorStatus(error) === 413;

const getExportFailureModalProps = (error: unknown) => ({
  title: isSentByEmail(error) ? i18n.t('Exported to Email') : i18n.t('Something went wrong'),
  descriptionText: messageOf(error),
});

export const timesheetExportEpics = combineEpics(
  requestFlow(exportTsCsvDetail, 'newestOnly', ({timesheets}, {payload, fileName}) =>
    timesheets.csvDetail(payload, fileName),
  ),
  action$ =>
    action$.pipe(
      filter(exportTsCsvDetail.failure.match),
      map(({payload}) => showModalAction(ModalTypes.ERROR_WARNING_MODAL, getExportFailureModalProps(payload))),
    ),
  (action$, state$) =>
    action$.pipe(
      filter(exportTsCsvDetail.success.match),
      tap(
        ({payload}) => void shareFromFile(payload.filePath, 'csv', `Clock Records for ${sltCurrOrgName(state$.value)}`),
      ),
      ignoreElements(),
    ),
);
