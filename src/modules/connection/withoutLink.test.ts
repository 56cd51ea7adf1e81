import { expect, onTestFinished, test, vi } from 'vitest';
import { useNotice } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { SettingManager } from '#data/SettingManager';
import { passTime, type, until } from '#engine/headless/headless';
import { settingsOf } from '#local/features/setting';
import { playGame } from '#local/headless';
import { openWindow, press, settle, topWindow } from '#modules/base/headless';
import { SettingModule } from '#modules/setting/SettingModule';
import type { GiftCodeWindow } from '#modules/setting/view/GiftCodeWindow';
import { ADType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';

const RECONNECT_MS = 3000;

test('what the player does without a link counts once it is back, and what he has open still works', async () => {
  vi.stubGlobal('conch', {});
  vi.stubGlobal('callAppMethod', () => {});
  onTestFinished(() => void vi.unstubAllGlobals());
  const { world, player } = await playGame();
  const { link } = world.game;
  const notices: string[] = [];
  useNotice(text => notices.push(HtmlUtil.filterHtml(text)));

  /** An ad ends and the music is switched while the link is lost. Tells what has come of it. */
  async function actWithoutLink(music: number, login: string): Promise<number[]> {
    const asked: string[] = [];
    link.onRequest = name => asked.push(name);
    DispatchManager.dispatchEvent(ModuleCommand.PLAY_AD, ADType.FABAO_CALL);
    await settle();
    const lost = Connection.getInstance();
    link.drop();
    await until(() => !lost.connected, 'the cut');
    globalThis.lookADComplete!(1);
    SettingManager.getInst().updateSaveSet('base', 'sound', 0, music);
    passTime(RECONNECT_MS);
    await until(() => asked.includes(login), 'the login');
    await settle();
    const stored = JSON.parse(settingsOf(player).text).base.sound[0];
    return [player.deeds.total('watchedAd'), stored, SettingManager.openMusice];
  }

  openWindow(FunctionUIConst.UI_SETTING);
  await settle();
  await press(SettingModule.getInstance().moduleUI!.panelView.btnCode);
  expect(await actWithoutLink(0, 'Reload_S')).toEqual([1, 0, 0]);
  notices.length = 0;
  const { txtCode, btnExchange } = topWindow<GiftCodeWindow>().panelView;
  type(txtCode, 'VIP666');
  await press(btnExchange);
  expect(notices).toEqual(['兑换成功']);

  link.refuseReload = true;
  expect(await actWithoutLink(1, 'EnterScene_S')).toEqual([2, 1, 1]);
});
