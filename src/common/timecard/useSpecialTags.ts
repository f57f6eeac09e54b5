import {useEffect} from 'react';
import {useDispatch} from 'react-redux';
import {TaggableModels} from '@/model/specialTag';
import {sltIsManagerOrOwner} from '@/store/auth/selectors';
import {fetchSpecialTags, fetchSpecialTagsForOverrideTS} from '@/store/timesheet/actions';
import {useTypedSelector} from '../hooks/useTypedSelector';

/** Loads the organisation's tags and, for managers, the tags of an attendance. */
export const useSpecialTags = (shiftRecordId?: string) => {
  const dispatch = useDispatch();
  const isManager = useTypedSelector(sltIsManagerOrOwner);
  useEffect(() => {
    if (!shiftRecordId) return;
    dispatch(fetchSpecialTags.request());
    if (!isManager) return;
    const taggableIds = [shiftRecordId];
    dispatch(fetchSpecialTagsForOverrideTS.request({taggableModel: TaggableModels.SHIFT_RECORD, taggableIds}));
  }, [dispatch, shiftRecordId, isManager]);
};
