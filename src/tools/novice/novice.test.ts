/*
 * Plays the game without a screen, tapping only what `nextTap` proposes, and compares the guide
 * steps that were followed with those in the tables. `playUpTo` repeats one round until the wanted
 * mission is reached: update the places, ask for a tap, make it, wait. `stepsBetween` works out
 * the expected steps for the same span of missions. All calls share one running game, so they must
 * go forward through the missions, each starting where the last one ended.
 */
import { expect, test } from 'vitest';
import { SettingManager } from '#data/SettingManager';
import { clock } from '#engine';
import { nodeAt, point } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { MINUTE } from '#local/Clock';
import { mailboxOf } from '#local/features/mail/mail';
import { type MissionKey, missionId } from '#local/features/mission/chain';
import { tables } from '#local/features/mission/tables';
import { playGame } from '#local/headless';
import { changeExp, expLimitOf } from '#local/levels';
import type { Player } from '#local/Player';
import { isOpen } from '#local/standing';
import { settle } from '#modules/base/headless';
import { GuideManager } from '#modules/guide/GuideManager';
import { GuideView } from '#modules/guide/view/GuideView';
import { MissionData } from '#modules/mission/MissionData';
import { ClientConst } from '#tables/ClientConst';
import { FunctionConst as F } from '#tables/FunctionConst';
import { pathOf } from '../inspect/nodes';
import { nextTap } from './nextTap';

const THINKING_MS = 1000;
/**
 * The limit holds for one mission, not for the whole run. At a second a round it allows about 180
 * rounds.
 */
const PATIENCE_MS = 3 * MINUTE;

/** The silent arrow at a mission that is done may come after a quick tap. */
const isSpoken = (step: number) => tables.guideStep.some(row => row.step === step && row.text);

const mission = () => MissionData.getInstance().getMainMissionVO()!;

/** Plays until a mission is the present one. Returns the spoken steps whose arrow was followed. */
async function playUpTo(key: MissionKey): Promise<number[]> {
  const followed: number[] = [];
  while (mission().missionId < missionId(key)) {
    const [{ missionId: id }, start] = [mission(), clock.now()];
    // Holds each control once, in the order of its first tap, to show in the error where the
    // player went round in circles.
    const taps = new Set<string>();
    while (mission().missionId === id) {
      if (clock.now() - start > PATIENCE_MS) throw new Error(`Stuck in mission ${id} after\n${[...taps].join('\n')}`);
      // This brings the places of all controls up to date.
      nodeAt(0, 0);
      const tap = nextTap();
      if (tap) {
        const { control, x, y } = tap;
        // The step is noted before the tap, since the tap itself may move the guide on to its next
        // step.
        if (control === GuideView.getInstance().targetUI) followed.push(GuideManager.getInstance().currStepVO!.step);
        taps.add(pathOf(control));
        for (const type of ['pointerdown', 'pointerup'] as const) point(type, x, y);
      }
      await settle(THINKING_MS);
    }
  }
  return followed.filter(isSpoken);
}

/** The spoken steps of the guides of the missions from one up to, but without, another. */
function stepsBetween(from: MissionKey, to: MissionKey): number[] {
  // The lower end counts and the upper one doesn't, so neighbouring spans share no step. A guide
  // without a parameter gets 0 as its mission.
  const isMeant = (id: number) => id >= missionId(from) && id < missionId(to);
  const guides = tables.guide.filter(({ parameter = 0 }) => isMeant(parameter));
  return guides.flatMap(({ steps }) => steps.split(',').map(Number)).filter(isSpoken);
}

/** Spares the test the digging. */
function reachLevel(player: Player, level: number): void {
  // The limit is read again in each round, as the level may have changed. A player who has the
  // level already gets nothing.
  while (player.role.level < level) changeExp(player, expLimitOf(player));
}

test('a new player who does as he is shown is led from an empty hero through every mission', async () => {
  const { player } = await playGame({ situations: ['newRole'] });
  // A function, because the checks below need the functions that are open at that moment.
  const opened = () => [F.FUNCTION_STONE, F.FUNCTION_STONE_AUTO, F.FUNCTION_SHOP].filter(id => isOpen(player, id));
  const tokens = bagOf(player).balanceOf(ClientConst.digProps);
  expect([tokens, bagOf(player).wornPieces, mailboxOf(player).mails.length, opened()]).toEqual([30, [], 1, []]);
  await settle(3000);

  // The comparison covers order and number too: a step followed twice or out of turn fails the
  // test.
  expect(await playUpTo('dig30')).toEqual(stepsBetween('firstPiece', 'dig30'));
  expect([opened(), SettingManager.autoDig]).toEqual([[F.FUNCTION_STONE, F.FUNCTION_STONE_AUTO], false]);
  expect(await playUpTo('level8')).toEqual(stepsBetween('dig30', 'level8'));
  expect([opened().length, SettingManager.autoDig, player.deeds.total('MallBuy_S')]).toEqual([3, true, 1]);

  const later: number[] = [];
  // Each pair is the level to lift the player to, and then the mission to play up to from there.
  // The steps of all pairs are gathered and compared once, over the whole span.
  for (const [level, upTo] of [
    [8, 'level10'],
    [10, 'level15'],
    [15, 'level18'],
    [18, 'stone4'],
    [20, 'realm5'],
    [25, 'realm6'],
    [30, 'goldenCore'],
  ] as const) {
    reachLevel(player, level);
    later.push(...(await playUpTo(upTo)));
  }
  expect(later).toEqual(stepsBetween('level8', 'goldenCore'));
}, 600_000);
