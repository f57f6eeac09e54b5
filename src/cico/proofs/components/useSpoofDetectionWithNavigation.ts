import {useCallback} from 'react';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import type {Position} from '@/platform/location';
import {getPlatform} from '@/platform/platform';
import {sltCicoSectionId, sltCicoShiftSlotId} from '@/store/cico/cicoSelectors';
import {DailyRoutes} from '@/store/navigation/routes';
import {sltIsSpoofDetectionV2Enabled} from '@/store/profile/organisationDetailSelectors';

/**
 * Returns a check for every position that is to be a proof. When the position is simulated, the check opens a screen
 * that tells the user so, and returns true.
 */
export const useSpoofDetectionWithNavigation = () => {
  const navigate = useNavigate();
  const isEnabled = useTypedSelector(sltIsSpoofDetectionV2Enabled);
  const sectionId = useTypedSelector(sltCicoSectionId);
  const shiftSlotId = useTypedSelector(sltCicoShiftSlotId);
  return useCallback(
    ({mocked}: Pick<Position, 'mocked'>) => {
      const isSpoofed = isEnabled && mocked && getPlatform() !== 'ios';
      if (isSpoofed) navigate(DailyRoutes.SPOOF_DETECTION, {sectionId, shiftSlotId});
      return isSpoofed;
    },
    [isEnabled, navigate, sectionId, shiftSlotId],
  );
};
