import {useEffect, useRef, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {Menu, MenuOption, MenuOptions, MenuTrigger} from 'react-native-popup-menu';
import {onBackPress} from '@/platform/backButton';
import {Icon} from '../Icon';
import {DEPRECATED_ALERT_RED, FONT_MEDIUM, HEADER_TEXT} from '../styleConstants';
import {Text} from '../Text';

export interface MenuItem {
  label: string;
  onClick: () => void;
}

/** Three dots that open a small menu beside them. The back key closes it. */
export const MoreMenu = ({items}: {items: readonly MenuItem[]}) => {
  const {t} = useTranslation();
  const menu = useRef<Menu>(null);
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    if (!isOpen) return;
    return onBackPress(() => {
      void menu.current?.close();
      return true;
    });
  }, [isOpen]);
  return (
    <Menu ref={menu} onOpen={() => setIsOpen(true)} onClose={() => setIsOpen(false)}>
      <MenuTrigger
        accessibilityRole="button"
        accessibilityLabel={t('More')}
        customStyles={{triggerWrapper: styles.trigger}}
      >
        <Icon name="more-vertical" size={25} />
      </MenuTrigger>
      <MenuOptions>
        {items.map(({label, onClick}) => (
          <MenuOption key={label} accessibilityRole="menuitem" onSelect={onClick} style={styles.option}>
            <Text style={styles.optionText}>{label}</Text>
          </MenuOption>
        ))}
      </MenuOptions>
    </Menu>
  );
};

const styles = StyleSheet.create({
  trigger: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center'},
  option: {height: 50, justifyContent: 'center', paddingHorizontal: 16},
  optionText: {fontFamily: FONT_MEDIUM, fontSize: HEADER_TEXT, color: DEPRECATED_ALERT_RED},
});
