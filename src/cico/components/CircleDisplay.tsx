import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {LIGHT_TEAL, LIGHTER_TEAL} from '@/common/styleConstants';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {CicoActionTypes, type CicoActionType} from '@/store/cico/cicoActionTypes';

interface CircleDisplayProps {
  /** Stands in the circle. */
  buttonText: string;
  descriptionText: string;
  descriptionSubText?: string;
  cicoActionType?: CicoActionType;
}

/** Shows what has just been recorded, large enough to be read at arm's length. */
export const CircleDisplay = ({
  buttonText,
  descriptionText,
  descriptionSubText,
  cicoActionType,
}: CircleDisplayProps) => {
  const {t} = useTranslation();
  return (
    <View style={styles.display}>
      <View style={styles.ring}>
        <View style={styles.disc}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.time}>
            {buttonText}
          </Text>
        </View>
      </View>
      <Text role="heading" style={styles.description}>
        {descriptionText}
      </Text>
      {descriptionSubText ? (
        <Text numberOfLines={2} style={[styles.description, styles.subText]}>
          {descriptionSubText}
        </Text>
      ) : null}
      {cicoActionType === CicoActionTypes.WORK_MORE && (
        <Text style={styles.note}>{t('\nYour Work More Request has been submitted!')}</Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  display: {alignItems: 'center'},
  ring: {padding: 20, marginBottom: theme.spacing.large, borderRadius: 120, backgroundColor: LIGHT_TEAL},
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 200,
    height: 200,
    padding: theme.spacing.small,
    borderRadius: 100,
    backgroundColor: LIGHTER_TEAL,
  },
  time: {fontFamily: theme.fontFamily.bold, fontSize: 56},
  description: {fontFamily: theme.fontFamily.bold, fontSize: theme.fontSizes.mega, textAlign: 'center'},
  subText: {color: theme.color.turquoise},
  note: {textAlign: 'center'},
});
