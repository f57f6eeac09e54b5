import {requireOptionalNativeModule} from 'expo';
import {useEffect, useEffectEvent, useState} from 'react';
import {Image, ScrollView} from 'react-native';
import {WebView} from 'react-native-webview';

interface PdfViewProps {
  /** The file's path on the phone. */
  uri: string;
  onError: (error: unknown) => void;
}
interface Page {
  uri: string;
  aspectRatio: number;
}

const pages = requireOptionalNativeModule<{draw(uri: string, width: number): Promise<Page[]>}>('PdfPages');
/** In pixels. So many keep small print readable on every screen. */
const PAGE_WIDTH = 2000;
/** The error code of iPhones for a load that they have started anew. */
const CANCELLED = -999;

const DrawnPages = ({uri, onError}: PdfViewProps) => {
  const [drawn, setDrawn] = useState<readonly Page[]>([]);
  const fail = useEffectEvent(onError);
  useEffect(() => {
    pages?.draw(uri, PAGE_WIDTH).then(setDrawn, fail);
  }, [uri]);
  return (
    <ScrollView>
      {drawn.map(page => (
        <Image key={page.uri} source={{uri: page.uri}} style={{width: '100%', aspectRatio: page.aspectRatio}} />
      ))}
    </ScrollView>
  );
};

/** Shows a PDF file that is saved on the phone. */
export const PdfView = ({uri, onError}: PdfViewProps) =>
  pages ? (
    <DrawnPages uri={uri} onError={onError} />
  ) : (
    <WebView
      source={{uri}}
      originWhitelist={['file://*']}
      allowingReadAccessToURL={uri}
      onError={({nativeEvent: {code, description}}) => code !== CANCELLED && onError(new Error(description))}
    />
  );
