import {useState} from 'react';
import {Trans, useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {UserIdAvatar} from '@/common/avatars/UserIdAvatar';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {LogoMark} from '@/common/pictures/LogoMark';
import {AVATAR_SMALL} from '@/common/styleConstants';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {dayDateDisplay, timeDisplay} from '@/core/dates';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {HistoryRow} from './historyRow';

/** The ids that stand for the service in events that no person has caused. */
const SYSTEM = ['Rostiva', 'SYSTEM'];

const MOST_PARTS = 12;

const When = ({at}: Pick<HistoryRow, 'at'>) => {
  const time = useTypedSelector(makeOrgMomenttz)(at ?? undefined);
  return (
    <View style={styles.when}>
      <Text style={styles.small}>{dayDateDisplay(time)}</Text>
      <Text style={styles.small}>{timeDisplay(time)}</Text>
    </View>
  );
};

/** One event of a timecard's history. A press folds its remarks away. */
export const TimecardRow = ({
  at,
  userId,
  text,
  values,
  looks,
  rounded,
  remarks,
  isLastElement,
}: HistoryRow & {isLastElement: boolean}) => {
  const {t} = useTranslation();
  const [isOpen, setIsOpen] = useState(true);
  // a list, since in an object `Trans` would not find the part numbered 0
  const components = Array.from({length: MOST_PARTS}, (_, part) => {
    const look = looks[part];
    return <Text key={part} style={look && styles[look]} />;
  });
  return (
    <View style={styles.row}>
      <When at={at} />
      <View style={styles.who}>
        {SYSTEM.includes(userId) ? (
          <LogoMark size={AVATAR_SMALL} />
        ) : (
          <UserIdAvatar userId={userId} size={AVATAR_SMALL} />
        )}
        {!isLastElement && <View style={styles.line} />}
      </View>
      <View style={styles.what}>
        <Touchable
          disabled={!remarks}
          accessibilityRole={remarks ? 'button' : 'text'}
          aria-expanded={remarks ? isOpen : undefined}
          onPress={() => setIsOpen(!isOpen)}
          style={styles.sentence}
        >
          <Text style={styles.text}>
            <Trans t={t} i18nKey={text} defaults={text} values={values} components={components} />
            {rounded ? (
              <Text>
                {` ${t('Rounded to')} `}
                <Text style={styles.time}>{rounded}</Text>
              </Text>
            ) : null}
          </Text>
          {remarks ? <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={theme.color.gray1} /> : null}
        </Touchable>
        {remarks && isOpen ? <Text style={styles.remarks}>{remarks}</Text> : null}
      </View>
    </View>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: spacing.tiny},
  when: {width: 84, paddingTop: spacing.micro},
  small: {fontSize: fontSizes.nano, color: color.gray1},
  who: {alignItems: 'center', gap: spacing.micro},
  line: {flex: 1, width: 2, minHeight: spacing.small, marginBottom: -spacing.tiny, backgroundColor: color.gray4},
  what: {flex: 1, gap: spacing.tiny, paddingBottom: spacing.tiny},
  sentence: {flexDirection: 'row', gap: spacing.tiny, minHeight: AVATAR_SMALL, alignItems: 'center'},
  text: {flex: 1, fontSize: fontSizes.milli, color: color.gray1},
  remarks: {
    paddingLeft: spacing.tiny,
    borderLeftWidth: 2,
    borderColor: color.gray3,
    fontSize: fontSizes.milli,
    color: color.gray1,
  },
  action: {fontFamily: fontFamily.semiBold, color: color.navy},
  time: {fontFamily: fontFamily.bold, color: color.navy},
  changed: {fontFamily: fontFamily.bold, color: color.turquoise},
  warning: {fontFamily: fontFamily.bold, color: color.red},
});
