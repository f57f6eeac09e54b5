import {useEffect, useEffectEvent, type ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import type {LoadName} from '@/store/loads';
import {askForFailed, sltHasFailedLoads, sltIsMissing} from '@/store/startUpLoads';
import type {Dispatch} from '@/store/storeAccess';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {theme} from '../theme';
import {EMPTY_IMAGES, EmptyState} from './EmptyState';
import {Spinner} from './Spinner';

interface WhenLoadedProps {
  needs: readonly LoadName[];
  children: ReactNode;
}

/** What failed is repeated by itself. It is asked for at once when this appears, and when the user says so. */
const Missing = ({needs}: {needs: readonly LoadName[]}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const hasFailed = useTypedSelector(state => sltHasFailedLoads(state, needs));
  const load = () => dispatch(askForFailed(needs));
  const onAppear = useEffectEvent(load);
  useEffect(() => onAppear(), []);
  if (!hasFailed) return <Spinner />;
  return (
    <EmptyState
      source={EMPTY_IMAGES.DEFAULT}
      subtitle={t('This page could not be loaded.')}
      showButton
      buttonText={t('Try again')}
      onPress={load}
    />
  );
};

/** Shows its children when what they need has come. Until then nobody can take the gap for an answer. */
export const WhenLoaded = ({needs, children}: WhenLoadedProps) =>
  useTypedSelector(state => sltIsMissing(state, needs)) ? <Missing needs={needs} /> : children;

/** The same for whole screens: they begin with loads of their own already while they lie covered. */
export const CoveredUntilLoaded = ({
  needs,
  cover = <Missing needs={needs} />,
  children,
}: WhenLoadedProps & {cover?: ReactNode}) => {
  const isMissing = useTypedSelector(state => sltIsMissing(state, needs));
  return (
    <View style={styles.screen}>
      <View style={styles.screen} aria-hidden={isMissing}>
        {children}
      </View>
      {isMissing && <View style={styles.cover}>{cover}</View>}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1},
  cover: {position: 'absolute', inset: 0, justifyContent: 'center', backgroundColor: theme.color.white},
});
