import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {notify} from '@/core/notify';
import {showToast} from '@/core/toast';
import {PdfView} from '@/platform/views/PdfView';

const fail = (error: unknown) => {
  notify(error);
  showToast(error instanceof Error ? error.message : String(error));
};

/** Shows a landscape page on the whole of a phone's screen, turned by 90 degrees. */
export const RotatedPdfView = ({source}: {source: string}) => {
  const [{width, height}, setSize] = useState({width: 0, height: 0});
  const turned = {
    width: height,
    height: width,
    left: (width - height) / 2,
    top: (height - width) / 2,
  };
  return (
    <View style={styles.area} onLayout={({nativeEvent}) => setSize(nativeEvent.layout)}>
      <View style={[styles.page, turned]}>
        <PdfView uri={source} onError={fail} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  area: {flex: 1, overflow: 'hidden'},
  page: {position: 'absolute', transform: [{rotate: '90deg'}]},
});
