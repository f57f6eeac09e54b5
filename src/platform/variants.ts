/* eslint-disable @typescript-eslint/consistent-type-imports -- `import type` would name every module twice */
// Types only: a module and its browser variant export the same, so that whatever builds for one builds for the other.
type Same<Phone, Browser extends Phone & Record<Exclude<keyof Browser, keyof Phone>, never>> = [Phone, Browser];

export type Variants = [
  Same<typeof import('./alerts'), typeof import('./alerts.web')>,
  Same<typeof import('./analyticsClient'), typeof import('./analyticsClient.web')>,
  Same<typeof import('./backButton'), typeof import('./backButton.web')>,
  Same<typeof import('./Camera'), typeof import('./Camera.web')>,
  Same<typeof import('./contacts'), typeof import('./contacts.web')>,
  Same<typeof import('./crashReports'), typeof import('./crashReports.web')>,
  Same<typeof import('./device'), typeof import('./device.web')>,
  Same<typeof import('./files'), typeof import('./files.web')>,
  Same<typeof import('./links'), typeof import('./links.web')>,
  Same<typeof import('./localService'), typeof import('./localService.web')>,
  Same<typeof import('./location'), typeof import('./location.web')>,
  Same<typeof import('./PdfView'), typeof import('./PdfView.web')>,
  Same<typeof import('./network'), typeof import('./network.web')>,
  Same<typeof import('./permissions'), typeof import('./permissions.web')>,
  Same<typeof import('./photos'), typeof import('./photos.web')>,
  Same<typeof import('./PlaceMap'), typeof import('./PlaceMap.web')>,
  Same<typeof import('./platform'), typeof import('./platform.web')>,
  Same<typeof import('./push'), typeof import('./push.web')>,
  Same<typeof import('./random'), typeof import('./random.web')>,
  Same<typeof import('./registerRoot'), typeof import('./registerRoot.web')>,
  Same<typeof import('./shake'), typeof import('./shake.web')>,
  Same<typeof import('./share'), typeof import('./share.web')>,
  Same<typeof import('./storage'), typeof import('./storage.web')>,
  Same<typeof import('./TimeDialog'), typeof import('./TimeDialog.web')>,
  Same<typeof import('./PhoneVerifierView'), typeof import('./PhoneVerifierView.web')>,
  Same<typeof import('./updates'), typeof import('./updates.web')>,
  Same<typeof import('./WebView'), typeof import('./WebView.web')>,
  Same<typeof import('./wifi'), typeof import('./wifi.web')>,
];
