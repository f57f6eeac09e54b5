import {useEffect, useState} from 'react';
import {Trans, useTranslation} from 'react-i18next';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {Divider} from '@/common/Divider';
import {useWatchPosition} from '@/common/hooks/useWatchPosition';
import {Icon} from '@/common/Icon';
import {ModalComponent} from '@/common/modals/ModalComponent';
import {modalStyles} from '@/common/modals/modalStyles';
import {DEPRECATED_IOS_BLUE} from '@/common/styleConstants';
import {ClockSupport} from '@/common/support/ClockSupport';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {calculateDeltaCoordinate, singapore} from '@/core/geo';
import type {Location} from '@/model/location';
import type {Coordinates, Region} from '@/platform/coordinates';
import {PlaceMap} from '@/platform/views/PlaceMap';

const METRES_IN_A_DEGREE = 111_195;

/** Returns the part of the map that shows the user and the whole geofence, even when the user is near its middle. */
const regionAround = (position: Coordinates, target: Pick<Location, 'latitude' | 'longitude' | 'radius'>): Region => {
  const {latitudeDelta, longitudeDelta, ...centre} = calculateDeltaCoordinate(position, target);
  const room = (3 * target.radius) / METRES_IN_A_DEGREE;
  return {...centre, latitudeDelta: latitudeDelta + room, longitudeDelta: longitudeDelta + room};
};

const Pin = ({color, text}: {color: string; text: string}) => (
  <View style={styles.pin}>
    <Icon name="map-pin" size={16} color={color} />
    <Text style={styles.pinText}>{text}</Text>
  </View>
);

interface CicoMapModalProps {
  /** The geofence of the outlet. */
  targetCoords: Location;
  sectionName: string;
  onClose: () => void;
  closeModal: () => void;
}

/** Shows employees who try to clock outside the geofence where the outlet is. */
export const CicoMapModal = ({targetCoords, sectionName, onClose, closeModal}: CicoMapModalProps) => {
  const {t} = useTranslation();
  const {height} = useWindowDimensions();
  const [region, setRegion] = useState<Region>(singapore);
  const [start] = useWatchPosition({
    onWatchStartSuccess: position => setRegion(regionAround(position, targetCoords)),
  });
  useEffect(start, [start]);

  const leave = () => {
    onClose();
    closeModal();
  };
  return (
    <ModalComponent
      isVisible
      preventBackdropClose
      closeModal={leave}
      title={t('Checking Your Location...')}
      buttonText={t('Back')}
      buttonPress={leave}
    >
      {/* low enough for the advice below it to be seen on a short screen */}
      <View style={[styles.map, {height: height * 0.28}]}>
        <PlaceMap
          label={t('Map')}
          region={region}
          fence={targetCoords}
          fenceTitle={t('Outlet Location')}
          fenceDescription={t('Outlet Description')}
        />
      </View>
      <View style={styles.legend}>
        <Pin color={DEPRECATED_IOS_BLUE} text={t('Your Location')} />
        <Pin color={theme.color.red} text={t('Section Location')} />
      </View>
      <Divider style={styles.line} />
      <Text style={modalStyles.text}>
        <Trans
          t={t}
          i18nKey="Taking too long? Try moving closer to <1>{{sectionName}}</1>"
          values={{sectionName}}
          components={{1: <Text style={styles.section} />}}
        />
      </Text>
      <Text style={styles.hint}>
        {t(
          'If the location radius appearing on the map is outside your actual store location, please inform your manager to adjust the geofence setting',
        )}
      </Text>
      <ClockSupport
        message={
          'Hi! I have trouble checking my location.\nAction: {{ cicoActionType }}\nTimeclock Method: {{ firstTimeclockMethod }} {{ secondTimeclockMethod }}'
        }
      />
    </ModalComponent>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  map: {width: '100%', overflow: 'hidden', backgroundColor: color.gray5},
  legend: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: spacing.small},
  pin: {flexDirection: 'row', alignItems: 'center', gap: spacing.micro, paddingVertical: spacing.micro},
  pinText: {fontSize: fontSizes.milli, color: color.gray1},
  line: {marginBottom: spacing.mini},
  section: {fontFamily: fontFamily.semiBold, color: color.turquoise},
  hint: {marginBottom: spacing.mini, textAlign: 'center', fontSize: fontSizes.milli, color: color.gray1},
});
