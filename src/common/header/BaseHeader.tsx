import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {showToast} from '@/core/toast';
import {sltAssignShiftAppTourCurrentStep} from '@/store/onboarding/selectors';
import {MoreMenu, type MenuItem} from '../buttons/MoreMenu';
import {useGoBack} from '../hooks/navigation';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {SectionTag} from '../info/SectionTag';
import {DEPRECATED_PALE_GREY} from '../styleConstants';
import {AppTourOverlay} from '../tour/AppTourOverlay';
import {ButtonBar, type ToolbarItem} from './ButtonBar';
import {HeaderFrame, HeaderTitle, type HeaderWayOut} from './HeaderFrame';

export interface BaseHeaderProps extends HeaderWayOut {
  title?: string;
  titleEllipsizeMode?: 'tail' | 'middle';
  /** The tag of an outlet, before the title. */
  sectionTag?: string;
  /** Replaces the arrow. With null there is no way back. */
  headerLeft?: ReactNode;
  headerRight?: ReactNode;
  menuItems?: readonly MenuItem[];
  toolbarItems?: readonly ToolbarItem[];
  toolbarColor?: string;
  /** Draws something else in place of the toolbar. */
  toolBarMenuOverride?: () => ReactNode;
  /** The header stands directly above a strip of tabs. */
  hasTabs?: boolean;
  bottomBorder?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The step of the scheduling tour in which the user makes a shift. They can use the header then, but not go back. */
const MAKING_A_SHIFT = 3;

/** The header of nearly every screen. */
export const BaseHeader = ({
  title,
  titleEllipsizeMode = 'tail',
  sectionTag,
  headerLeft,
  headerRight,
  menuItems,
  toolbarItems,
  toolbarColor,
  toolBarMenuOverride,
  hasTabs,
  bottomBorder = true,
  style,
  ...others
}: BaseHeaderProps) => {
  const {t} = useTranslation();
  const isMakingAShift = useTypedSelector(sltAssignShiftAppTourCurrentStep) === MAKING_A_SHIFT;
  const goBack = useGoBack();
  const leave = () => {
    if (isMakingAShift) showToast(t('Create a shift to continue the demo. You can explore more later.'));
    else goBack();
  };
  const toolbar =
    toolBarMenuOverride?.() ??
    (toolbarItems && <ButtonBar toolbarItems={toolbarItems} color={toolbarColor} style={style} />);
  return (
    <AppTourOverlay active={!isMakingAShift}>
      <HeaderFrame
        {...others}
        onBack={leave}
        left={headerLeft}
        style={[toolbar ? styles.aboveToolbar : (!bottomBorder || hasTabs) && styles.borderless, style]}
        right={
          <View testID="Header-menu-button" style={styles.right}>
            {headerRight}
            {menuItems && <MoreMenu items={menuItems} />}
          </View>
        }
        below={toolbar}
      >
        {sectionTag ? <SectionTag label={sectionTag} /> : null}
        <HeaderTitle ellipsizeMode={titleEllipsizeMode}>{title}</HeaderTitle>
      </HeaderFrame>
    </AppTourOverlay>
  );
};

const styles = StyleSheet.create({
  right: {flexDirection: 'row', alignItems: 'center'},
  aboveToolbar: {borderBottomColor: DEPRECATED_PALE_GREY},
  borderless: {borderBottomWidth: 0},
});
