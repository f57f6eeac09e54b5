/*
 * Shows the pretended phone's photo in place of a camera, and hands over that photo and the
 * phone's QR text.
 */
import {useEffect, useImperativeHandle} from 'react';
import {Image, StyleSheet} from 'react-native';
import {onPhone, phone} from './browserPhone';
import type {CameraProps} from './Camera';

export const Camera = ({ref, onQrCode}: CameraProps) => {
  useImperativeHandle(ref, () => ({takePicture: async () => phone.photo}));
  useEffect(() => {
    const look = () => {
      if (phone.qr !== null) onQrCode?.(phone.qr);
    };
    // Reports a code that was set before mounting; later ones arrive with the change event.
    look();
    return onPhone('change', look);
  }, [onQrCode]);
  return <Image source={{uri: phone.photo}} style={StyleSheet.absoluteFill} accessibilityLabel="Camera" />;
};
