import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {NotLoaded} from '../../common/NotLoaded';
import {Spinner} from '../../common/Spinner';
import {useTypedSelector} from '../../core/storeAccess';
import {fetchSections} from '../../profile/state/actions';
import {sltSectionLoading} from '../../store/selectors/sections';

/** Stands in place of a form that needs a section, until the sections come. */
export const SectionsNotLoaded = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const load = () => dispatch(fetchSections.request());
  if (useTypedSelector(sltSectionLoading)) return <Spinner />;
  return <NotLoaded text={t('Your sections could not be loaded.')} retry={load} />;
};
