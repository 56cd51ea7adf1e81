import { useNotice } from '#core/globals';
import { GameData } from '#data/GameData';
import type { DisplayNode } from '#engine';
import { click } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { enterWorldIn } from '#local/headless';
import type { Player } from '#local/Player';
import { entranceOf } from '#local/standing';
import type { PetInfoVO } from '#proto';
import { BagModule } from '../bag/BagModule';
import { alerts, hearSources, settle, startModules } from '../base/headless';
import { QianLongGiftModule } from '../qianLongGift/QianLongGiftModule';
import { RechargeModule } from '../recharge/RechargeModule';
import { AdModule } from '../video/AdModule';
import { ZhuanSuGiftModule } from '../zhuanSuGift/ZhuanSuGiftModule';
import { PetUpgradeModule } from './PetUpgradeModule';
import { PetWindowModule } from './PetWindowModule';

/** The player, the notices that he was shown, and the items whose source was opened. */
export interface HeroWorld {
  player: Player;
  notices: string[];
  sources: number[];
}

const MODULES = [
  PetWindowModule,
  PetUpgradeModule,
  ZhuanSuGiftModule,
  QianLongGiftModule,
  BagModule,
  AdModule,
  RechargeModule,
];

/** For tests: a role with its squad. The hero gifts, which close all windows, come only when they are wanted. */
export async function enterWithHeroes(situations: readonly string[] = [], { gifts = false } = {}): Promise<HeroWorld> {
  startModules();
  const { player } = await enterWorldIn(situations, ...MODULES);
  const world: HeroWorld = { player, notices: [], sources: [] };
  await settle(50);
  useNotice(text => world.notices.push(text));
  world.sources = hearSources();
  GameParams.h5vars.readAds = true;
  GameData.battlePet = entranceOf(player).fightPet as PetInfoVO | undefined;
  if (!gifts) ZhuanSuGiftModule.getInstance().openType = new Set([1, 2]);
  return world;
}

/** Clicks some controls at once, lets the answers come, and the player see them. */
export async function press(...controls: readonly DisplayNode[]): Promise<void> {
  for (const control of controls) click(control);
  await settle(350);
}

export const shownAlert = () => alerts()[0];
