import {Trans, useTranslation} from 'react-i18next';
import {View} from 'react-native';
import {Text} from '@/common/Text';
import type {EngagementChallengeRuleType, ChallengeTier, EngagementChallenge} from '@/model/challenge';
import {PlumoraCoin} from '../../components/coins';

/** A coin is drawn in place of the empty tags. */
const sentences: {readonly [Type in EngagementChallengeRuleType]?: string} = {
  NUMBER_OF_SHIFTSLOT_CICO: 'Complete {{minThreshold}} shifts or more, and be awarded <4></4> {{coins}}.',
  PUNCTUALITY: 'Be punctual {{minThreshold}} times or more, and be awarded <4></4> {{coins}}.',
  PUNCTUALITY_PERCENTAGE:
    'Be punctual for {{minThreshold}}% of your shifts or higher, and be awarded <3></3> {{coins}}.',
  PUNCTUALITY_PERCENTAGE_DAYS:
    'Be punctual for {{minThreshold}}% of your working days or higher, and be awarded <3></3> {{coins}}.',
  WORK_HOURS: 'Work {{minThreshold}} hours or more, and be awarded <4></4> {{coins}}.',
  MANUAL: '{{rules}}. Be awarded <2></2> {{coins}}.',
};
const salesSentences = {
  hit: "Hit your section's sales target, and be awarded <2></2> {{coins}}.",
  exceed: "Exceed your section's target sales by {{minThreshold}} or more, and be awarded <2></2> {{coins}}.",
  hitTogether: "Hit your section's sales target, and your section will be awarded <2></2> {{coins}}.",
  exceedTogether:
    "Exceed your section's target sales by {{minThreshold}} or more, and your section will be awarded <2></2> {{coins}}.",
};
const sentenceOf = (
  {type, rewardSplitType}: EngagementChallenge['EngagementChallengeRule'],
  {minThreshold}: ChallengeTier,
) => {
  if (type !== 'SALES') return sentences[type] ?? '{{minThreshold}}, be awarded <2></2> {{coins}}.';
  if (rewardSplitType) return minThreshold ? salesSentences.exceedTogether : salesSentences.hitTogether;
  return minThreshold ? salesSentences.exceed : salesSentences.hit;
};

/** A picture within a text stands on its baseline. This moves the coin down to the middle of the letters. */
const InlineCoin = () => (
  <View style={{transform: [{translateY: 3}]}}>
    <PlumoraCoin />
  </View>
);

interface MilestoneSentenceProps {
  rule: EngagementChallenge['EngagementChallengeRule'];
  reward: ChallengeTier;
}

/** What a milestone asks for, and what it earns. */
export const MilestoneSentence = ({rule, reward}: MilestoneSentenceProps) => {
  const {t} = useTranslation();
  const {minThreshold, coins, rules = ''} = reward;
  const coin = <InlineCoin />;
  return (
    <Text style={{flex: 1, fontSize: 12}}>
      <Trans
        t={t}
        i18nKey={sentenceOf(rule, reward)}
        values={{minThreshold, coins, rules: rules.replace(/\.\s*$/, '')}}
        components={{2: coin, 3: coin, 4: coin}}
      />
    </Text>
  );
};
