/** A language that the user can choose for the app. */
export interface Language {
  /** A language tag, such as "ja-JP". */
  code: string;
  /** In English. */
  name: string;
  /** Its place in the list. */
  order: number;
}
