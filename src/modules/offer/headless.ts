import { useNotice } from '#core/globals';
import { TimeUtil } from '#core/text/TimeUtil';
import { type DisplayNode, stage } from '#engine';
import { nodeAt } from '#engine/headless/headless';
import { enterWorldIn } from '#local/headless';
import type { Player } from '#local/Player';
import { shownNodesOf } from '#tools/inspect/nodes';
import { isCalled } from '#tools/shot/findControl';
import { middleOf } from '#ui/effects/middleOf';
import { BagModule } from '../bag/BagModule';
import { openWindow, press, pressEach, settle, startModules, takeRewards } from '../base/headless';
import { RechargeModule } from '../recharge/RechargeModule';

/** For tests: a role that can pay, with an offer's window open if an id is given. */
export async function enterOffer(
  module: { getInstance(): object },
  windowId = 0,
  situations: readonly string[] = [],
): Promise<{ player: Player; notices: string[] }> {
  const notices: string[] = [];
  startModules();
  const { player } = await enterWorldIn(situations, BagModule, RechargeModule, module);
  useNotice(text => notices.push(text));
  if (windowId) openWindow(windowId);
  await settle();
  return { player, notices };
}

const allShown = (name: string) => shownNodesOf(stage).filter(node => isCalled(node, name));

/** The first control on the stage with a name, class or text. */
export const shown = (name: string): DisplayNode | undefined => allShown(name)[0];

function isInReach(control: DisplayNode): boolean {
  const { x, y } = middleOf(control);
  const hit = nodeAt(x, y);
  return !!hit && control.contains(hit);
}

/** Clicks, at a player's pace, where he would find some controls, each given by its name, class or text. */
export async function tap(...names: readonly string[]): Promise<void> {
  for (const name of names) {
    const control = allShown(name).find(isInReach) ?? shown(name);
    if (!control) throw new Error(`No "${name}" is shown`);
    await press(control);
  }
}

/** Clicks what pays or claims, and returns what the popup of rewards has shown. */
export async function take(control: DisplayNode): Promise<string[]> {
  await pressEach(control);
  const rewards = await takeRewards();
  await settle(100);
  return rewards;
}

/** Lets the world's clock jump, and the countdowns catch up. */
export async function jump({ clock }: Player, ms: number): Promise<void> {
  clock.advance(ms);
  TimeUtil.setServerTime(clock.now);
  await settle(1200);
}
