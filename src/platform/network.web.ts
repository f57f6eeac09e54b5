export const onConnectionChange = (listener: (connected: boolean | null) => void) => {
  const report = () => listener(navigator.onLine);
  globalThis.addEventListener('online', report);
  globalThis.addEventListener('offline', report);
  report();
  return () => {
    globalThis.removeEventListener('online', report);
    globalThis.removeEventListener('offline', report);
  };
};
