import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {ButtonStatus, RoundedButton} from '@/common/buttons/RoundedButton';
import {useNavigate} from '@/common/hooks/navigation';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {EngageRoutes} from '@/store/navigation/routes';
import {SadFace} from './SadFace';

interface EmptyStateContainerProps {
  /** Translated. */
  text: string;
  children?: ReactNode;
}

export const EmptyStateContainer = ({text, children}: EmptyStateContainerProps) => (
  <View style={styles.card}>
    <SadFace />
    <Typography.BodyM style={styles.text}>{text}</Typography.BodyM>
    {children}
  </View>
);

export const EmptyStateWithEndedChallengeContainer = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  return (
    <EmptyStateContainer text={t('There are no active challenges')}>
      <RoundedButton
        long
        status={ButtonStatus.GRAY}
        text={t('View Ended Challenges')}
        onPress={() => navigate(EngageRoutes.ENGAGEMENT_CHALLENGES)}
      />
    </EmptyStateContainer>
  );
};

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: theme.spacing.mini,
    padding: theme.spacing.small,
    borderRadius: 7,
    backgroundColor: theme.color.white,
  },
  text: {textAlign: 'center'},
});
