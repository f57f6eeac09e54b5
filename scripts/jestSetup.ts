// The page that the browser build would stand on.
Object.defineProperty(globalThis, 'location', {
  configurable: true,
  value: {protocol: 'http:', hostname: 'localhost', port: '8081', href: 'http://localhost:8081/', pathname: '/'},
});
