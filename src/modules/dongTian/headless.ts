import { useNotice } from '#core/globals';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { GameData } from '#data/GameData';
import { stage } from '#engine';
import { passTime } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { Estate } from '#local/features/dongTian/Estate';
import { enterWorldIn } from '#local/headless';
import { BagModule } from '#modules/bag/BagModule';
import { RechargeModule } from '#modules/recharge/RechargeModule';
import { SettingModule } from '#modules/setting/SettingModule';
import { AdModule } from '#modules/video/AdModule';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { Alert } from '#ui/messages/Alert';
import { openWindow, press, settle, startModules } from '../base/headless';
import { DongTianModule } from './DongTianModule';

export const land = () => DongTianModule.getInstance().moduleUI!.panelView;
export const windows = () => DongTianModule.getInstance().windows;
export const slot = (index: number) => land().slots.get(index)!;
export const alert = () => stage.children.find(child => child instanceof Alert);

/** Opens the player's own land in some situations. */
export async function enterLand(...situations: string[]) {
  startModules();
  const features = [DongTianModule, BagModule, SettingModule, RechargeModule, AdModule];
  const { player } = await enterWorldIn(situations, ...features);
  const notices: string[] = [];
  useNotice(html => notices.push(HtmlUtil.filterHtml(html)));
  GameData.roleUUID = player.role.userId;
  GameParams.h5vars.readAds = true;
  await settle(50);
  openWindow(FunctionUIConst.UI_DONG_TIAN);
  await settle();
  return { player, notices, estate: new Estate(player) };
}

export async function openDetail(index: number) {
  await press(slot(index).grid);
  return windows().detail.shown!.panelView;
}

/** Goes to the first of the lands nearby. */
export async function visitNeighbour(): Promise<void> {
  await press(land().btn_tx);
  await press(windows().exploration.shown!.panelView.nearby._list.cellAt(0)!.btn_go);
}

export async function waitSeconds(seconds: number): Promise<void> {
  for (let passed = 0; passed < seconds; passed++) {
    passTime(1000);
    await settle(0);
  }
}
