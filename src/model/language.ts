/** A language that the service offers. */
export interface Language {
  code: string;
  name: string;
  order: number;
}
