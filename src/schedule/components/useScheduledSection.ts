import {useIsFocused} from '@react-navigation/native';
import {useEffect} from 'react';
import {useDispatch} from 'react-redux';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {changeCurrentSectionAttempt} from '@/store/sections/actions';
import {sltCurrentSectionId, sltNonCicoSections} from '@/store/sections/sectionSelectors';

/** Switches the app to a section with a schedule while the screen is in focus. Returns whether the user has one. */
export const useScheduledSection = () => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const currentId = useTypedSelector(sltCurrentSectionId);
  const sections = useTypedSelector(sltNonCicoSections);
  const firstId = sections[0]?.id;
  const isScheduled = sections.some(({id}) => id === currentId);
  useEffect(() => {
    if (isFocused && firstId && !isScheduled) dispatch(changeCurrentSectionAttempt(firstId));
  }, [dispatch, isFocused, firstId, isScheduled]);
  return sections.length > 0;
};
