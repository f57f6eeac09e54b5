import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {NotLoaded} from '@/common/placeholders/NotLoaded';
import {Spinner} from '@/common/placeholders/Spinner';
import {fetchSections} from '@/store/profile/actions';
import {sltSectionLoading} from '@/store/profile/sectionSelectors';

/** Replaces a form that needs a section, while the sections are loading or if they could not be loaded. */
export const SectionsNotLoaded = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const load = () => dispatch(fetchSections.request());
  if (useTypedSelector(sltSectionLoading)) return <Spinner />;
  return <NotLoaded text={t('Your sections could not be loaded.')} retry={load} />;
};
