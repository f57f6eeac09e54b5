export interface Coordinates {
  readonly latitude: number;
  readonly longitude: number;
}
/** What a map shows: its middle, and how far it reaches, in degrees. */
export interface Region extends Coordinates {
  readonly latitudeDelta: number;
  readonly longitudeDelta: number;
}
