import {useRoute, type RouteProp} from '@react-navigation/native';
import {useTranslation} from 'react-i18next';
import {IconButton} from '@/common/buttons/IconButton';
import {theme} from '@/common/theme';
import {noop} from '@/core/values';

interface RouteButtonOptions {
  icon?: 'trash' | 'trash-2';
  /** The button stands there also before the screen has handed over what it does. */
  isAlwaysShown?: boolean;
}
type Parameters = Readonly<Record<string, unknown>> & {deleteIconColor?: string};

/** Makes a header's delete button. A screen puts on its own route, under the name of `handler`, what a tap does. */
export const routeDeleteButton = (
  handler: string,
  {icon = 'trash', isAlwaysShown = false}: RouteButtonOptions = {},
) => {
  const DeleteButton = () => {
    const {t} = useTranslation();
    const {params = {}} = useRoute<RouteProp<{screen: Parameters}, 'screen'>>();
    const run = params[handler] as (() => void) | undefined;
    if (!run && !isAlwaysShown) return null;
    return (
      <IconButton
        small
        name={icon}
        iconStyle={{color: params.deleteIconColor ?? theme.color.red}}
        accessibilityLabel={t('Delete')}
        onPress={run ?? noop}
      />
    );
  };
  return DeleteButton;
};
