import type { BaseMap } from './BaseMap';
import { DistantMap } from './DistantMap';
import { ImageMap } from './ImageMap';
import { LiftMap } from './LiftMap';
import { NearbyMap } from './NearbyMap';
import { TileMap1 } from './TileMap1';

/** The kinds of layers by their number in the table "manyMap". */
export const MapLayerTable: Readonly<Record<number, typeof BaseMap | undefined>> = {
  1: TileMap1,
  2: DistantMap,
  3: LiftMap,
  4: NearbyMap,
  5: ImageMap,
};
