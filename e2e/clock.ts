/** Every scene begins at noon of this Wednesday in Singapore, whatever the real date. */
export const NOW = '2026-12-02T04:00:00Z';

/** Runs in the app, and sets its clock. The clock goes on from there. */
export const setClock = (now: number) => {
  const RealDate = Date;
  const ahead = now - RealDate.now();
  const later = () => RealDate.now() + ahead;
  globalThis.Date = new Proxy(RealDate, {
    apply: () => new RealDate(later()).toString(),
    construct: (_, parts, made) => Reflect.construct(RealDate, parts.length ? parts : [later()], made) as Date,
    get: (_, name) => (name === 'now' ? later : (Reflect.get(RealDate, name) as unknown)),
  });
};
