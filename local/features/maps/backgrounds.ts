/*
 * Lists the background layers of every land and stage, from the bottom up, and derives two exports
 * from that one list. One holds the table rows that describe the layers, the other the image files
 * to be painted. Both read the same ids, suffixes and sizes, so a change to a layer reaches the
 * row and the file together. Only maps with more than one layer get a row.
 */
import type { Rect } from '#engine';
import type { FrameRequest } from '#local/art/request';
import { type AreaPainter, clouds, ground, peaks, sizeOf, sky, terrace, tiles, whole } from './art/pictures';
import type { Land, Terrain } from './Land';
import { LANDS, STAGES } from './lands';

/** One background of a map. Its kind is a line of the client's `MapLayerTable`. */
interface Layer {
  readonly resId: number;
  readonly kind: 1 | 2 | 3 | 4 | 5;
  readonly suffix: 'jpg' | 'png';
  readonly speed: number;
  readonly size: Rect;
  /**
   * Without a painter a layer still takes its place in the table row but yields no file.
   */
  readonly paint?: AreaPainter;
  /** Its place among the children of a fight's map. */
  readonly index?: number;
}

const WHOLE_PICTURE = 5;
const area = (width: number, height: number, y = 0): Rect => ({ x: 0, y, width, height });
const SCREEN = area(720, 1560);

/** A floating land: the sky, far peaks, clouds that can lift it, the land itself, an empty layer, and clouds before it. */
function floating(land: Land): Layer[] {
  // Land 120003 gets 1200031 to 1200035 for its added layers, while the ground keeps the land's
  // own id.
  const id = (layer: number) => land.id * 10 + layer;
  const [far, below, above] = [area(1280, 1024), area(1536, 2048), area(3072, 3584)];
  return [
    { resId: id(1), kind: 5, suffix: 'jpg', speed: 0, size: SCREEN, paint: sky('dusk', SCREEN, 620) },
    { resId: id(2), kind: 2, suffix: 'png', speed: 0, size: far, paint: peaks('dusk', far.width, 680) },
    { resId: id(3), kind: 3, suffix: 'png', speed: 0.35, size: below, paint: clouds(below, 26, 0.22) },
    { resId: land.id, kind: 1, suffix: 'png', speed: 1, size: sizeOf(land), paint: ground(land) },
    { resId: id(4), kind: 4, suffix: 'png', speed: 1, size: area(0, 0) },
    { resId: id(5), kind: 1, suffix: 'png', speed: 1.25, size: above, paint: clouds(above, 34, 0.1) },
  ];
}

const inTurn =
  (...painters: AreaPainter[]): AreaPainter =>
  (ink, part) => {
    for (const paint of painters) {
      // Keeps one painter's transform, clip or styles from reaching the next.
      ink.save();
      paint(ink, part);
      ink.restore();
    }
  };

const heavens = (time: 'day' | 'dusk') => inTurn(sky(time, SCREEN, 600), peaks(time, SCREEN.width, 640));
/**
 * Spread into each stage layer, so all of them are written as one file the size of the screen.
 */
const picture = { kind: WHOLE_PICTURE, size: SCREEN } as const;

/** The backgrounds of each map, from the bottom up. */
const BACKGROUNDS = new Map<Terrain, readonly Layer[]>([
  ...LANDS.map((land): [Terrain, Layer[]] => [
    land,
    land.brink
      ? floating(land)
      : [{ resId: land.id, kind: 1, suffix: 'jpg', speed: 1, size: sizeOf(land), paint: ground(land) }],
  ]),
  [
    STAGES.plain,
    [
      {
        ...picture,
        resId: STAGES.plain.id,
        suffix: 'jpg',
        speed: 1,
        paint: inTurn(heavens('day'), terrace(STAGES.plain)),
      },
    ],
  ],
  [
    STAGES.layered,
    [
      { ...picture, resId: 2010071, suffix: 'jpg', speed: 0, paint: heavens('dusk') },
      { ...picture, resId: STAGES.layered.id, suffix: 'png', speed: 1, paint: terrace(STAGES.layered) },
      { ...picture, resId: 2010072, suffix: 'png', speed: 1, paint: clouds(area(720, 1560, 1260), 7, 0.2), index: 3 },
    ],
  ],
]);

function layersRow(id: number, layers: readonly Layer[]) {
  // Every column lists the layers in the same order, so entries at the same position belong
  // together. A floating land has the types 5|2|3|1|4|1 and the speeds 0|0|0.35|1|1|1.25.
  const list = (entry: (layer: Layer) => string | number) => layers.map(entry).join('|');
  return {
    id,
    resIds: list(layer => layer.resId),
    types: list(layer => layer.kind),
    resSuffix: list(layer => layer.suffix),
    relativeSpeed: list(layer => layer.speed),
    resPos: list(() => 'left:0,top:0'),
    resSize: list(({ size }) => `${size.width},${size.height}`),
    layer: list(layer => layer.index ?? 0),
  };
}

function filesOf(map: Terrain | Land, { resId, kind, suffix, size, paint }: Layer): FrameRequest[] {
  if (!paint) return [];
  // Only lands have a tile size, so the stages fall through to whole pictures. The sky of a
  // floating land does too, because of its kind.
  if (kind !== WHOLE_PICTURE && 'tile' in map) return tiles(resId, suffix, size, map.tile, paint);
  // The folder is named after the map and the file after the layer, as in
  // res/map/201007/2010071.jpg.
  return [whole(`res/map/${map.id}/${resId}.${suffix}`, size, paint)];
}

/** The rows of the table "manyMap". */
export const layerRows = [...BACKGROUNDS].flatMap(([{ id }, layers]) =>
  layers.length > 1 ? layersRow(id, layers) : [],
);

/**
 * Covers maps with a single layer too, which have files but no row in the table.
 */
export const backgroundFiles = [...BACKGROUNDS].flatMap(([map, layers]) =>
  layers.flatMap(layer => filesOf(map, layer)),
);
