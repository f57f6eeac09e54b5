/** Shows the file in the browser's own viewer, without its tool bar. */
export const PdfView = ({uri}: {uri: string; onError: (error: unknown) => void}) => (
  <iframe key={uri} src={`${uri.replace(/#.*/, '')}#toolbar=0&navpanes=0`} title="PDF" style={{flex: 1, border: 0}} />
);
