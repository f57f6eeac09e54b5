import {useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {WebView} from 'react-native-webview';
import {buildConfig} from '../buildConfig';
import {setPhoneVerifier} from '../services/phoneVerifier';

const {apiKey, projectId} = buildConfig.FIREBASE;
const domain = `${projectId}.firebaseapp.com`;
const library = 'https://www.gstatic.com/firebasejs/12.19.0';

/** A page in which the identity service checks that a person is there. It posts the result to this app. */
const page = `<!doctype html><meta name="viewport" content="width=device-width"><div id="place"></div>
<script type="module">
import {initializeApp} from '${library}/firebase-app.js';
import {getAuth, RecaptchaVerifier} from '${library}/firebase-auth.js';
const tell = message => window.ReactNativeWebView.postMessage(JSON.stringify(message));
const auth = getAuth(initializeApp(${JSON.stringify({apiKey, projectId, authDomain: domain})}));
new RecaptchaVerifier(auth, 'place', {size: 'normal'}).verify().then(token => tell({token}), error => tell({error: String(error)}));
</script>`;

interface Answer {
  resolve: (token: string) => void;
  reject: (error: Error) => void;
}

/** Covers the screen while the identity service checks that a person, and no program, asks for a code. */
export const PhoneVerifierView = () => {
  const [isAsked, setIsAsked] = useState(false);
  const answer = useRef<Answer>(undefined);
  useEffect(
    () =>
      setPhoneVerifier(
        () =>
          new Promise((resolve, reject) => {
            answer.current = {resolve, reject};
            setIsAsked(true);
          }),
      ),
    [],
  );
  if (!isAsked) return null;
  const take = (data: string) => {
    const {token, error} = JSON.parse(data) as {token?: string; error?: string};
    setIsAsked(false);
    if (token) answer.current?.resolve(token);
    else answer.current?.reject(new Error(error));
  };
  return (
    <View style={StyleSheet.absoluteFill}>
      <WebView
        source={{html: page, baseUrl: `https://${domain}`}}
        onMessage={({nativeEvent}) => take(nativeEvent.data)}
      />
    </View>
  );
};
