import {FirebaseError} from 'firebase/app';
import {useEffect, useEffectEvent, useState, type ComponentType, type PropsWithChildren} from 'react';
import {WebView} from 'react-native-webview';
import {onBackPress} from '../backButton';
import {buildConfig} from '../buildConfig';
import {setPhoneVerifier} from '../services/phoneVerifier';

const {apiKey, projectId} = buildConfig.FIREBASE;
const domain = `${projectId}.firebaseapp.com`;
const library = 'https://www.gstatic.com/firebasejs/12.19.0';

/** A page in which the identity service checks that a person is there. It posts the result to this app. */
const page = `<!doctype html><meta name="viewport" content="width=device-width"><div id="place"></div>
<script type="module">
const tell = message => window.ReactNativeWebView.postMessage(JSON.stringify(message));
const check = async () => {
  const {initializeApp} = await import('${library}/firebase-app.js');
  const {getAuth, RecaptchaVerifier} = await import('${library}/firebase-auth.js');
  const auth = getAuth(initializeApp(${JSON.stringify({apiKey, projectId, authDomain: domain})}));
  return new RecaptchaVerifier(auth, 'place', {size: 'normal'}).verify();
};
check().then(token => tell({token}), ({code}) => tell({code}));
</script>`;

interface Result {
  token?: string;
  /** Why there is no token. A page that could not load its scripts gives no reason. */
  code?: string;
}
interface Answer {
  resolve: (token: string) => void;
  reject: (error: Error) => void;
}
interface PhoneVerifierViewProps {
  /** Drawn around the page, which has no way out of its own. */
  Frame: ComponentType<PropsWithChildren<{cancel: () => void}>>;
}

/** Covers the screen while the identity service checks that a person, and no program, asks for a code. */
export const PhoneVerifierView = ({Frame}: PhoneVerifierViewProps) => {
  const [asked, setAsked] = useState<Answer>();
  useEffect(() => setPhoneVerifier(() => new Promise((resolve, reject) => setAsked({resolve, reject}))), []);
  const finish = ({token, code = 'auth/network-request-failed'}: Result) => {
    setAsked(undefined);
    if (token) asked?.resolve(token);
    else asked?.reject(new FirebaseError(code, 'Nobody has proved to be a person'));
  };
  const cancel = () => finish({code: 'auth/user-cancelled'});
  const leave = useEffectEvent(cancel);
  useEffect(() => {
    if (!asked) return;
    return onBackPress(() => {
      leave();
      return true;
    });
  }, [asked]);
  if (!asked) return null;
  return (
    <Frame cancel={cancel}>
      <WebView
        source={{html: page, baseUrl: `https://${domain}`}}
        onMessage={({nativeEvent}) => finish(JSON.parse(nativeEvent.data) as Result)}
        onError={() => finish({})}
      />
    </Frame>
  );
};
