import { LimitVO } from '#core/net/records/LimitVO';
import { MonsterVO2 } from '#core/net/records/MonsterVO2';
import { DirectUtil } from '#core/objects/DirectUtil';
import { ObjectPool } from '#core/objects/ObjectPool';
import { IdGenerator } from '#core/schedule/IdGenerator';
import { GameData } from '#data/GameData';
import { MonsterConfig } from '#data/scene/MonsterConfig';
import type { MapPoint } from '#data/scene/points';
import type { StoneDig_C } from '#proto';
import { LayerManager } from '#ui/layers/LayerManager';
import { SceneController } from '#world/scene/SceneController';
import { mainMap } from './mainScene';

/** A dig, with the id of the boss that carries it. */
export type DigResult = StoneDig_C & { uuid: string };

/** A pack stands up to so many cells before its point, and one less behind it. */
const RANGE = 2;

export const newMonsterId = () => `m${IdGenerator.newID()}`;

const isKnown = (templateId: number) => !!MonsterConfig.getInstance().getMonsterMode(templateId);

function freeCellsRound(centre: MapPoint): MapPoint[] {
  const { mX, mY } = GameData.roleVO;
  const offsets = Array.from({ length: 2 * RANGE }, (_, index) => index - RANGE);
  return offsets
    .flatMap(dx => offsets.map(dy => ({ x: centre.x + dx, y: centre.y + dy })))
    .filter(({ x, y }) => x > 0 && y > 0 && (x !== mX || y !== mY) && mainMap()?.cellWalkable(x, y, false));
}

/** It faces the role. */
function recordOf(id: string, templateId: number, { x, y }: MapPoint, hp: number, mesg?: StoneDig_C): MonsterVO2 {
  const { mX, mY } = GameData.roleVO;
  const place = { x, y, initX: x, initY: y, direction: DirectUtil.Opposite(DirectUtil.Diff2Dir(x - mX, y - mY)) };
  const fields = { id, templateId, level: 0, hp: new LimitVO(`${hp}`, `${hp}`), mesg };
  return Object.assign(ObjectPool.getObject(MonsterVO2), fields, place);
}

function putOnScene(monsters: MonsterVO2[]): void {
  if (LayerManager.scene) SceneController.getInstance().refresher.addSceneLiveThings({ monsters }, LayerManager.scene);
}

/** Scatters monsters round a point, each on a cell of its own as long as there is one. Gives their ids. */
export function spawnPack(templateIds: readonly number[], centre: MapPoint, hp: number): string[] {
  const free = freeCellsRound(centre);
  const takeCell = () => free.splice(Math.floor(Math.random() * free.length), 1)[0] ?? centre;
  const monsters = templateIds.filter(isKnown).map(id => recordOf(newMonsterId(), id, takeCell(), hp));
  const ids = monsters.map(({ id }) => id);
  putOnScene(monsters);
  return ids;
}

export function spawnBoss(templateId: number, cell: MapPoint, hp: number, result: DigResult): void {
  if (isKnown(templateId)) putOnScene([recordOf(result.uuid, templateId, cell, hp, result)]);
}
