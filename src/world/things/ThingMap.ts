import type { Cell } from '#data/map/Cell';
import type { SuperNode } from '#data/map/SuperNode';
import type { SceneVO } from '#data/scene/SceneVO';
import type { DisplayNode } from '#engine';
import type { DrawPoolLayer } from '#ui/animation/DrawPoolLayer';
import type { ElementLayer } from './ElementLayer';
import type { LiveThing } from './LiveThing';
import type { LiveThingLayer } from './LiveThingLayer';

/** The name of the main scene's map, which has cells. */
export const MAIN_MAP = 'BgTile';
/** The name of the maps of fights and previews, which are pictures. */
export const FIGHT_MAP = 'BgBitmap';

/** Shows developers where actors go. */
interface WayDisplay {
  setPath(key: string, corners: Cell[], segments: SuperNode[][]): void;
  delPath(key: string): void;
  drawRoleCurrentPos(key: string, column: number, row: number): void;
}

/** What things need of the map on which they stand. */
export interface ThingMap {
  readonly name: string;
  readonly sceneWidth: number;
  readonly sceneVO: SceneVO | undefined;

  /** The backgrounds, the foremost first. */
  readonly mapVect: readonly DisplayNode[];
  readonly floorLayer: LiveThingLayer;
  readonly elementLayer: ElementLayer;
  readonly headTopLayer: DrawPoolLayer;
  readonly mouseLayer: DrawPoolLayer;
  readonly topLayer: LiveThingLayer;
  readonly gridShape?: WayDisplay;

  /** What it moves at each frame, by key. */
  readonly allMapThing: Map<string, LiveThing>;

  globalXtoRender(x: number): number;
  globalYtoRender(y: number): number;
  /** With `useGrid`, nobody may stand on the cell either. */
  cellWalkable(column: number, row: number, useGrid?: boolean): boolean;
  /** Makes a thing see-through or solid, by where it stands. */
  checkAlpha(thing: LiveThing): void;
}
