import {ScrollView, StyleSheet, View} from 'react-native';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {OnBoardingBase} from '@/common/layout/OnBoardingBase';
import {Text} from '@/common/Text';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';

interface ServiceAgreementsBaseProps {
  title: string;
  cardTtile: string;
  /** The beginning of the document. */
  snippet: string;
  onReadMore: () => void;
  onHandleAccept: () => void;
}

/** Asks the user to accept a legal document. The texts are not translated, since the document is in English. */
export const ServiceAgreementsBase = ({
  title,
  cardTtile,
  snippet,
  onReadMore,
  onHandleAccept,
}: ServiceAgreementsBaseProps) => (
  <OnBoardingBase titleText={title} childrenStyle={styles.content}>
    <View style={styles.document}>
      <ScrollView style={styles.card} contentContainerStyle={styles.text}>
        <Text style={styles.cardTitle}>{cardTtile}</Text>
        <Text style={styles.snippet}>{snippet}</Text>
      </ScrollView>
      <TextLink text="Read More" onPress={onReadMore} style={styles.link} textStyle={styles.linkText} />
    </View>
    <View style={styles.accept}>
      <RoundedButton text="I ACCEPT" onPress={onHandleAccept} />
    </View>
  </OnBoardingBase>
);

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  content: {alignItems: 'stretch'},
  document: {height: '78%', justifyContent: 'center'},
  card: {
    flexGrow: 0,
    marginTop: spacing.medium,
    marginHorizontal: spacing.mini,
    borderRadius: 10,
    backgroundColor: color.white,
    boxShadow: '0 1px 8px rgba(0,0,0,0.2)',
  },
  text: {padding: spacing.regular},
  cardTitle: {textAlign: 'center', fontFamily: fontFamily.bold, fontSize: fontSizes.kilo},
  snippet: {fontFamily: fontFamily.light, fontSize: 13, lineHeight: 20, color: color.gray1},
  link: {alignSelf: 'flex-end', marginRight: spacing.mini},
  linkText: {fontSize: fontSizes.kilo},
  accept: {height: '22%', justifyContent: 'center'},
});
