import { expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { DisplayNode, loader, stage } from '#engine';
import { passTime, point } from '#engine/headless/headless';
import { settle } from '#modules/base/headless';
import { stageScene } from '#modules/scene/headless';
import { SceneEvent } from '#tables/SceneEvent';
import { LayerManager } from '#ui/layers/LayerManager';
import { cast, unitsIn } from './headless';
import { MagicUtil } from './MagicUtil';
import { Aim, SkillRocker } from './SkillRocker';
import { Bullet } from './unit/Bullet';

/** It reaches five cells, and its area two. */
const STREAM = 175_001;
const PRESS = { x: 300, y: 600 };
const dragBy = (right: number, down: number) => point('pointermove', PRESS.x + right, PRESS.y + down);

async function openStick(skillPoint: number) {
  const staged = await stageScene();
  await loader.request('res/ui/mobileSkillRocking.json', 'atlas');
  const [rocker, ends] = [SkillRocker.instance, [] as unknown[][]];
  DispatchManager.addEventListener(SceneEvent.SkillRockingEnd, (...aim: unknown[]) => ends.push(aim), ends);
  point('pointerdown', PRESS.x, PRESS.y);
  rocker.open(
    new DisplayNode(),
    LayerManager.fix,
    1,
    Object.assign(MagicUtil.getSkillVO(STREAM).clone(), { skillPoint }),
  );
  return { staged, rocker, ends };
}

test('a drag aims an area within the reach, and letting go tells the aim and clears the ground', async () => {
  const { staged, rocker, ends } = await openStick(Aim.area);
  dragBy(9, 0);
  expect([rocker.radi, rocker.rangeCmd]).toEqual([Number.NaN, undefined]);
  dragBy(50, 0);
  passTime();
  const range = rocker.rangeCmd!;
  expect([range.width, range.height, rocker.targetSpr.x - staged.role.pixx]).toEqual([640, 320, 160]);
  dragBy(0, 150);
  expect(rocker.bar.y).toBe(PRESS.y + 100);
  point('pointerup', PRESS.x, PRESS.y + 150);
  expect(ends).toEqual([[STREAM, Math.PI / 2, 1]]);
  expect([range.parent, rocker.targetSpr.parent, rocker.bar.parent, rocker.cancalSpr.parent].some(Boolean)).toBe(false);
});

test('letting go over the cancel button tells nothing', async () => {
  const { rocker, ends } = await openStick(Aim.area);
  point('pointermove', stage.width - 200, 370);
  expect(rocker.targetSpr.visible).toBe(false);
  point('pointerup', stage.width - 200, 370);
  expect([ends, rocker.show]).toEqual([[], false]);
});

test('a stream follows the stick, and closes it when it ends', async () => {
  const { staged, rocker } = await openStick(Aim.direction);
  dragBy(0, -20);
  cast(STREAM, staged.role, [staged.addMonster(1001, staged.beside(3, 0))]);
  await settle(300);
  const headings = unitsIn(staged.main).flatMap(unit => (unit instanceof Bullet ? Math.round(unit.rotation) : []));
  expect(new Set(headings)).toEqual(new Set([0, -90]));
  passTime(9000);
  expect(rocker.show).toBe(false);
});
