import type { Decoration, Land, Spot } from '../maps/Land';
import { LANDS } from '../maps/lands';

const CELL = 64;
const JUMP_MS = 700;
/** The monsters of a land follow each other from here on, and each land has two lords. */
const FIRST_NATIVE = 1001;
const FIRST_LORD = 2001;

const listOf = (entries: readonly (readonly number[])[]) => entries.join('|');
const middleOf = (spot: Spot) => spot.map(cell => (cell + 0.5) * CELL);

/** Where a chapter plays. The lands go round. */
export const landOf = (chapter: number): Land => LANDS[(chapter - 1) % LANDS.length]!;

/** Every hit of the hunt takes one hit point. The last hang point is the one nearest to the start, so the round begins with it. */
export const guaJihangPoint = LANDS.map(({ id, hangPoints, jumps }, index) => ({
  chapter: index + 1,
  mapId: id,
  points: listOf([...hangPoints.slice(-1), ...hangPoints.slice(0, -1)]),
  monsterNum: 3,
  monsterHp: index ? 2 : 1,
  jumpStart: jumps && listOf(jumps),
  time: JUMP_MS,
}));

export const guaJiMonster = LANDS.map((_, index) => ({
  chapter: index + 1,
  monsterId: [0, 1, 2].map(kind => FIRST_NATIVE + 100 * index + kind).join(),
  bossId: [0, 1].map(kind => FIRST_LORD + 2 * index + kind).join(),
}));

function decorationRow(sceneID: number, { skeleton, layer, at }: Decoration) {
  const way = at.length > 1 && { type: 1, trajectory: at.flat().join(), speed: 600, stayTime: 4 };
  const centerAxes = middleOf(at[0]!).join();
  return { sceneID, id: skeleton, centerAxes, txcm: layer, frameGap: 1, transparent: 1, autoPlay: 1, ...way };
}

export const sceneEffect = LANDS.flatMap(({ id, decorations = [] }) => decorations.map(one => decorationRow(id, one)));
