/* eslint-disable @typescript-eslint/consistent-type-imports -- `import type` would name every module twice */
// Types only: a module and its browser variant export the same, so that whatever builds for one builds for the other.
type Same<Phone, Browser extends Phone & Record<Exclude<keyof Browser, keyof Phone>, never>> = [Phone, Browser];

export type Variants = [
  Same<typeof import('./alerts'), typeof import('./alerts')>,
  Same<typeof import('./services/analyticsClient'), typeof import('./services/analyticsClient')>,
  Same<typeof import('./backButton'), typeof import('./backButton')>,
  Same<typeof import('./views/Camera'), typeof import('./views/Camera')>,
  Same<typeof import('./contacts'), typeof import('./contacts')>,
  Same<typeof import('./services/crashReports'), typeof import('./services/crashReports')>,
  Same<typeof import('./device'), typeof import('./device')>,
  Same<typeof import('./files'), typeof import('./files')>,
  Same<typeof import('./links'), typeof import('./links')>,
  Same<typeof import('./services/localService'), typeof import('./services/localService')>,
  Same<typeof import('./location'), typeof import('./location')>,
  Same<typeof import('./views/PdfView'), typeof import('./views/PdfView')>,
  Same<typeof import('./network'), typeof import('./network')>,
  Same<typeof import('./permissions'), typeof import('./permissions')>,
  Same<typeof import('./photos'), typeof import('./photos')>,
  Same<typeof import('./views/PlaceMap'), typeof import('./views/PlaceMap')>,
  Same<typeof import('./platform'), typeof import('./platform')>,
  Same<typeof import('./services/push'), typeof import('./services/push')>,
  Same<typeof import('./random'), typeof import('./random')>,
  Same<typeof import('./registerRoot'), typeof import('./registerRoot')>,
  Same<typeof import('./shake'), typeof import('./shake')>,
  Same<typeof import('./share'), typeof import('./share')>,
  Same<typeof import('./storage'), typeof import('./storage')>,
  Same<typeof import('./views/TimeDialog'), typeof import('./views/TimeDialog')>,
  Same<typeof import('./views/PhoneVerifierView'), typeof import('./views/PhoneVerifierView')>,
  Same<typeof import('./services/updates'), typeof import('./services/updates')>,
  Same<typeof import('./views/WebView'), typeof import('./views/WebView')>,
  Same<typeof import('./wifi'), typeof import('./wifi')>,
];
