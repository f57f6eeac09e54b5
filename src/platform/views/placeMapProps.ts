import type {Coordinates, Region} from '../coordinates';

/** A marked place. */
export interface Pin extends Coordinates {
  title: string;
  color: string;
}

export interface PlaceMapProps {
  /** What a screen reader calls the map. Phones have a name for their own. */
  label: string;
  /** The part of the earth that the map shows. It moves there whenever it gets a new object. */
  region: Region;
  /** A place with a circle around it; the radius is in metres. */
  fence?: Coordinates & {radius: number};
  fenceTitle?: string;
  fenceDescription?: string;
  /** Where they overlap, later ones lie above. With pins the map doesn't show the user's own position. */
  pins?: readonly Pin[];
}
