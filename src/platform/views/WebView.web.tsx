export const WebView = ({uri}: {uri: string}) => (
  <iframe key={uri} src={uri} title="Page" style={{flex: 1, border: 0}} />
);
