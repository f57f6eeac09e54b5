import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {named, type ValueOf} from '@/core/named';
import {HelpArticleLinks} from '@/core/webPages';
import {openAddress} from '@/platform/links';
import {sltSectionNameById} from '@/store/sections/sectionSelectors';
import {sltFullNameByUserId} from '@/store/team/selectors';
import {CustomIcon} from '../CustomIcon';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {Icon, type IconName} from '../Icon';
import {Text} from '../Text';
import {TextLink} from '../TextLink';
import {theme} from '../theme';

/** STORE tips are about another outlet, SUPPORT tips about staff from another outlet. */
export const TipCardType = named('WARNING', 'INFO', 'LOCK', 'STORE', 'SUPPORT');
export type TipCardType = ValueOf<typeof TipCardType>;

const {red, gray1, navy, white, gray5, grayD9} = theme.color;
const icons: Record<Exclude<TipCardType, 'STORE'>, readonly [IconName, string]> = {
  WARNING: ['alert-circle', red],
  INFO: ['info', gray1],
  LOCK: ['lock', navy],
  SUPPORT: ['user', gray1],
};
const plain: readonly TipCardType[] = [TipCardType.SUPPORT, TipCardType.WARNING];

interface Styled {
  style?: StyleProp<ViewStyle>;
}
interface BaseTipCardProps extends Styled {
  type: TipCardType;
  text?: string;
  content?: ReactNode;
  faded?: boolean;
  cardStyle?: StyleProp<ViewStyle>;
}

/** A short explanation beside an icon. */
export const BaseTipCard = ({type, text, content, faded, style, cardStyle}: BaseTipCardProps) => {
  const [name, color] = type === TipCardType.STORE ? [] : icons[type];
  return (
    <View style={[styles.box, style]}>
      <View style={[styles.card, plain.includes(type) && styles.plain, faded && styles.faded, cardStyle]}>
        {name ? <Icon name={name} size={24} color={color} /> : <CustomIcon name="shop" color={gray1} />}
        <View style={styles.content}>
          {text ? <Text style={styles.text}>{text}</Text> : null}
          {content}
        </View>
      </View>
    </View>
  );
};

export const LockedTipCard = ({style}: Styled) => {
  const {t} = useTranslation();
  return (
    <BaseTipCard
      type={TipCardType.LOCK}
      text={t('Schedule is locked from editing.')}
      content={
        <TextLink
          text={t('Learn more here')}
          onPress={() => void openAddress(HelpArticleLinks.TIMESHEET_LOCK)}
          textStyle={styles.link}
        />
      }
      style={style}
    />
  );
};

interface OtherSectionTipCardProps extends Styled {
  userId: string;
  sectionId: string;
  faded?: boolean;
}
export const OtherSectionTipCard = ({userId, sectionId, ...others}: OtherSectionTipCardProps) => {
  const {t} = useTranslation();
  const user = useTypedSelector(state => sltFullNameByUserId(state, {userId}));
  const sectionName = useTypedSelector(state => sltSectionNameById(state, {sectionId}));
  return (
    <BaseTipCard
      type={TipCardType.STORE}
      text={t(
        '{{user}} has been scheduled at {{sectionName}}.\n\nYou do not have permission to edit. Please reach out to {{sectionName}}’s manager for any changes.\n\nNeed permanent access? Reach out to your HR or owner to tag you to {{sectionName}}.',
        {user, sectionName},
      )}
      {...others}
    />
  );
};

export const UnauthorizedTipCard = ({style}: Styled) => {
  const {t} = useTranslation();
  return (
    <BaseTipCard
      type={TipCardType.INFO}
      text={t('Please communicate with your manager if you spot any adjustments needed')}
      style={style}
    />
  );
};

const styles = StyleSheet.create({
  box: {marginBottom: 12, borderWidth: 1, borderColor: grayD9},
  card: {flexDirection: 'row', alignItems: 'center', gap: 16, padding: 20, backgroundColor: gray5},
  plain: {backgroundColor: white},
  faded: {opacity: 0.5},
  content: {flex: 1, alignItems: 'flex-start'},
  text: {color: gray1},
  link: {color: gray1, textDecorationLine: 'underline'},
});
