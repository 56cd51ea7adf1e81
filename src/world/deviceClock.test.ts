/*
 * Checks that running things measure their time apart from the wall clock. Each entry of the table
 * starts one thing and returns a probe that says whether it still runs. The test lets 400 ms pass
 * with a jump of the clock in the middle, then 1100 ms more, and asks the probe after both.
 */
import { beforeEach, expect, test } from 'vitest';
import { FrameManager } from '#core/schedule/FrameManager';
import { BuffInstance } from '#data/skills/BuffInstance';
import { CoolDownItem } from '#data/skills/CoolDownItem';
import { Box, View } from '#engine';
import { open, passTime, setWallClock } from '#engine/headless/headless';
import { SlotMachine } from '#ui/controls/SlotMachine';
import { EffBase } from '#ui/effects/EffBase';
import { Shake } from '#ui/effects/Shake';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { put, startMaps } from '#world/actors/headless';
import { Role } from '#world/actors/Role';
import type { SceneMap } from '#world/map/SceneMap';

const HOUR = 3_600_000;

class Glow extends EffBase {
  protected step(): void {}
}

let main: SceneMap;
beforeEach(() => {
  ({ main } = startMaps());
});

/** Each begins something that takes more than 400 ms and less than 1500, and tells whether it goes on. */
const spans: [string, () => () => boolean][] = [
  [
    'a walk',
    () => {
      const role = put(Role, main, 'a', { mX: 1, mY: 1 });
      role.reachTo(5, 1);
      return () => role.leftTime >= 0;
    },
  ],
  [
    'a shake',
    () => {
      const shake = new Shake(open(Box), { x: 0, y: 0 }, { ms: 500, distance: 10, stepTime: 40 });
      let goesOn = true;
      shake.step(() => (goesOn = false));
      return () => goesOn;
    },
  ],
  [
    'an effect',
    () => {
      const effects = UIEffectManager.getInstance();
      // startMaps registers frame handlers for the two maps, so this manager needs its own
      // registration here.
      FrameManager.instance.addFrameHandler(effects.onEnterFrame, effects);
      // The step of Glow does nothing, which leaves the time-out of 600 ms to end it.
      const glow = Object.assign(open(Glow), { timeOut: 600 });
      glow.start();
      return () => glow.isPlaying;
    },
  ],
  [
    'a reel',
    () => {
      const slots = Object.assign(open(SlotMachine), { itemRender: View, resultData: ['a', 'b', 'c'] });
      slots.setItemSize(50, 60);
      let goesOn = true;
      slots.startPlay(500, 200, () => (goesOn = false));
      return () => goesOn;
    },
  ],
  [
    'a buff',
    () => {
      const buff = new BuffInstance({ id: 1 } as never, { id: 1, expireTime: '600', num: 1, exts: [] });
      return () => buff.timeLeft > 0;
    },
  ],
  [
    'a cooldown',
    () => {
      const item = new CoolDownItem(CoolDownItem.SKILL, 1, 'me');
      item.startCoolDown(600);
      return () => item.isCDing;
    },
  ],
];

// Six things and two shifts make twelve cases. Time taken from the wall clock would last too long
// after a shift back, and end too early after a shift forward.
test.each(spans.flatMap(([what, begin]) => [-HOUR, HOUR].map(ms => [what, ms, begin] as const)))(
  '%s takes its time although the clock of the device is set by %i ms',
  (_, shift, begin) => {
    const goesOn = begin();
    passTime(200);
    setWallClock(shift);
    passTime(200);
    // 400 ms have passed by now, less than any of the spans; after the next step it is 1500, more
    // than any.
    expect(goesOn()).toBe(true);
    passTime(1100);
    expect(goesOn()).toBe(false);
  },
);
