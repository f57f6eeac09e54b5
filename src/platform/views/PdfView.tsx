import {requireOptionalNativeModule} from 'expo';
import {useEffect, useEffectEvent, useState} from 'react';
import {Image, ScrollView} from 'react-native';
import {WebView} from 'react-native-webview';

interface PdfViewProps {
  /** Where the file lies on the phone. */
  uri: string;
  onError: (error: unknown) => void;
}
interface Page {
  uri: string;
  aspectRatio: number;
}

const pages = requireOptionalNativeModule<{draw(uri: string, width: number): Promise<Page[]>}>('PdfPages');
/** In pixels: small print stays readable on every screen. */
const PAGE_WIDTH = 2000;
/** How iPhones call a load that they began again. */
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

/** Shows a PDF file of the phone. */
export const PdfView = ({uri, onError}: PdfViewProps) =>
  pages ? (
    <DrawnPages uri={uri} onError={onError} />
  ) : (
    <WebView
      source={{uri}}
      allowingReadAccessToURL={uri}
      onError={({nativeEvent: {code, description}}) => code !== CANCELLED && onError(new Error(description))}
    />
  );
