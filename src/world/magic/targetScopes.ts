import { DirectUtil } from '#core/objects/DirectUtil';
import type { Point } from '#core/objects/MathUtil';
import { GameData } from '#data/GameData';
import { LiveThingType } from '#data/roles/LiveThingType';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import type { SkillLevelVO } from '#data/skills/SkillLevelVO';
import { SceneConst } from '#tables/SceneConst';
import { PkRule } from '#world/actors/PkRule';
import { TileUtil } from '#world/paths/TileUtil';
import type { MagicScene } from './MagicScene';
import { along, angleTo, directionTo, isPictureMap, isSamePlace, shifted } from './places';

/** Who looks for targets, with what, and where. Places are spots, lengths are in cells. */
export interface Search {
  readonly caster: LiveThingVO;
  readonly level: SkillLevelVO;
  readonly aim: Point;
  readonly target?: LiveThingVO;
  /** The fight scene when there is none. */
  readonly scene?: MagicScene;
  /** Where to look, in place of where the scope would. */
  readonly around?: Point;
  readonly exclude?: ReadonlySet<string>;
}

export type Scope = (search: Search) => LiveThingVO[];
type Measure = (record: LiveThingVO) => number;

export const spotOfRecord = ({ mX, mY }: LiveThingVO): Point => ({ x: mX, y: mY });

/** The cells to a record: along the axis on which it is farther, or with `Math.min` nearer. */
export function cellsFrom(centre: Point, scene?: MagicScene, pick = Math.max): Measure {
  const cell = scene && isPictureMap(scene.sceneBG) ? SceneConst.GridW : 1;
  return ({ mX, mY }) => pick(Math.abs(mX - centre.x), Math.abs(mY - centre.y)) / cell;
}

export function nearestFirst(records: readonly LiveThingVO[], measure: Measure): LiveThingVO[] {
  return [...records].sort((a, b) => measure(a) - measure(b));
}

export const recordsOn = (scene?: MagicScene) => (scene?.sceneVo ?? GameData.fightSceneVO).playerDic;

function isAttackable(caster: LiveThingVO, record: LiveThingVO): boolean {
  return LiveThingType.isCanAttackType.has(record.mType) && PkRule.isCanAttack(caster, record);
}

function inSquare({ caster, scene }: Search, centre: Point, half: number): LiveThingVO[] {
  const cells = cellsFrom(centre, scene);
  return [...recordsOn(scene).values()].filter(record => cells(record) <= half && isAttackable(caster, record));
}

/** Too many are cut to the nearest; few enough stay in the order in which they were found. */
function cut({ level, scene }: Search, found: LiveThingVO[], centre: Point, pick = Math.min): LiveThingVO[] {
  const most = level.skillTargetNums;
  return found.length > most ? nearestFirst(found, cellsFrom(centre, scene, pick)).slice(0, most) : found;
}

function squareScope(search: Search, centre: Point, half: number): LiveThingVO[] {
  return cut(search, inSquare(search, centre, half), centre);
}

/** Circles and rectangles are all squares. */
export const selfCircleScope: Scope = search =>
  squareScope(search, search.around ?? spotOfRecord(search.caster), search.level.distance);

export const targetCircleScope: Scope = search =>
  squareScope(search, search.around ?? search.aim, Number(search.level.parameter));

export const selfCircleScope2: Scope = search => {
  const centre = search.around ?? spotOfRecord(search.caster);
  const found = inSquare(search, centre, search.level.distance).filter(({ UUID }) => !search.exclude?.has(UUID));
  return cut(search, found, centre, Math.max);
};

export const singleScopeFuZhu: Scope = ({ target }) => (target ? [target] : []);

export const singleScope: Scope = search => (search.around ? selfCircleScope2 : singleScopeFuZhu)(search);

export const sectorScope2: Scope = () => [];

function inSector(search: Search, centre: Point): LiveThingVO[] {
  const { caster, aim, level } = search;
  const stand = spotOfRecord(caster);
  const direction = directionTo(stand, aim);
  const steps = Number(level.deviation) || 0;
  const apex = shifted(stand, DirectUtil.DIR_WALK_X[direction]! * steps, DirectUtil.DIR_WALK_Y[direction]! * steps);
  const isInside = (record: LiveThingVO) =>
    Math.abs(DirectUtil.rotaionIn180(angleTo(apex, spotOfRecord(record)) - angleTo(stand, aim))) <=
    Number(level.parameter) / 2;
  return inSquare(search, centre, level.distance).filter(record => isSamePlace(stand, aim) || isInside(record));
}

/** `parameter` degrees wide. Aimed at the caster's own cell it takes every direction. */
export const sectorScope: Scope = search => {
  const centre = spotOfRecord(search.caster);
  return cut(search, inSector(search, centre), centre);
};

/** The same round the aim, and with all that it finds. */
export const sectorScope3: Scope = search => inSector(search, search.aim);

/** The cells towards the aim and on beyond it, up to a wall. */
export const selfLineScope: Scope = ({ caster, aim, level }) => {
  const stand = spotOfRecord(caster);
  const reach = along({ x: 0, y: 0 }, angleTo(stand, aim), level.distance);
  const outwards = (cells: number, side: number) => Math.ceil(Math.abs(cells) - 1e-9) * Math.sign(side);
  const far = shifted(stand, outwards(reach.x, aim.x - stand.x), outwards(reach.y, aim.y - stand.y));
  const cellsTo = (from: Point, to: Point) => TileUtil.getRasterPath3(from.x, from.y, to.x, to.y).slice(1);
  const near = cellsTo(stand, aim);
  const isClear = isSamePlace(near.at(-1) ?? stand, aim);
  const line = [...near, ...(isClear ? cellsTo(aim, far) : [])].slice(0, level.distance);
  const records = line.flatMap(cell => cell.players.flatMap(guest => guest.liveVO ?? []));
  return [...new Set(records)].filter(record => isAttackable(caster, record));
};

/** The monsters that a taunt reaches. */
export function getChaofengScope(taunter: LiveThingVO, half: number, scene?: MagicScene): LiveThingVO[] {
  const cells = cellsFrom(spotOfRecord(taunter), scene);
  return [...recordsOn(scene).values()].filter(one => one.mType === LiveThingType.MONTYPE && cells(one) <= half);
}

/** A fighting role goes this near to its target, whatever its skill would reach. */
const FIGHT_RANGE = 4;

/** 0 when a record is within range of a cell, 1 when it stands on it, else the range. */
export function checkAtSkillScope(cell: Point, record: LiveThingVO, range: number): number {
  const cells = cellsFrom(cell)(record);
  if (!range || !cells) return range && 1;
  const reach = GameData.leadRole?.isFight ? Math.min(range, FIGHT_RANGE) : range;
  return cells <= reach ? 0 : reach;
}
