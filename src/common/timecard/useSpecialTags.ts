import {useEffect} from 'react';
import {useDispatch} from 'react-redux';
import {sltIsManagerOrOwner} from '../../auth/state/selectors';
import {useTypedSelector} from '../../core/storeAccess';
import {TaggableModels} from '../../store/enums';
import {fetchSpecialTags, fetchSpecialTagsForOverrideTS} from '../../timesheet/state/actions';

/** Loads the organisation's tags, and for managers those of an attendance. */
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
