import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {EMPTY_IMAGES, EmptyState} from '../common/EmptyState';
import {theme} from '../common/theme';
import {showModalAction} from '../core/modal';
import {ModalTypes} from '../core/modalTypes';

/** Stands for a feature that the app does not have yet. */
export const ComingScreen = ({mayLogOut = false}: {mayLogOut?: boolean}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  return (
    <View style={styles.screen}>
      <EmptyState
        source={EMPTY_IMAGES.DEFAULT}
        subtitle={t('There is nothing here yet')}
        showButton={mayLogOut}
        buttonText={t('Logout')}
        onPress={() => dispatch(showModalAction(ModalTypes.LOGOUT_MODAL))}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, justifyContent: 'center', backgroundColor: theme.color.white},
});
