import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useNotice } from '#core/globals';
import { SoundPlayer } from '#core/resources/SoundPlayer';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { GameData } from '#data/GameData';
import { stage } from '#engine';
import { click, takeFaults, type } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { settingsOf } from '#local/features/setting';
import { enterWorld } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { Alert } from '#ui/messages/Alert';
import { BagModule } from '../bag/BagModule';
import { openWindow, settle, startModules, topWindow } from '../base/headless';
import { SettingModule } from './SettingModule';
import type { GiftCodeWindow } from './view/GiftCodeWindow';
import type { NoticeTextPanel } from './view/NoticeTextPanel';
import type { RenameWindow } from './view/RenameWindow';

let player: Player;
let notices: string[];

beforeEach(async () => {
  startModules();
  notices = [];
  useNotice(html => notices.push(HtmlUtil.filterHtml(html)));
  ({ player } = await enterWorld(SettingModule, BagModule));
});
afterEach(() => {
  vi.unstubAllGlobals();
});

async function open() {
  openWindow(FunctionUIConst.UI_SETTING);
  await settle();
  return SettingModule.getInstance().moduleUI!.panelView;
}

test('a switch counts at once and is stored; closing adds nothing', async () => {
  const { chkMusic, chkDetail, btnService, btnExit } = await open();
  expect([chkMusic.selected, btnService.onStage, btnExit.onStage]).toEqual([true, false, false]);
  click(chkMusic);
  expect(SoundPlayer.musicMuted).toBe(true);
  await settle(50);
  click(chkDetail);
  SettingModule.getInstance().close();
  await settle(100);
  const { sound, base } = JSON.parse(settingsOf(player).text).base;
  expect([sound, base[14], notices]).toEqual([[0, 10, 1, 100], 0, ['设置保存成功', '设置保存成功']]);
});

test('a card buys one name of up to seven characters', async () => {
  const panel = await open();
  click(panel.btnName);
  const { txtName, btnSure, lblCount } = topWindow<RenameWindow>().panelView;
  const rename = async (name: string) => {
    txtName.text = name;
    click(btnSure);
    await settle();
  };
  for (const name of ['  ', '一二三四五六七八']) await rename(name);
  expect([notices.length, lblCount.text]).toEqual([2, '1/1']);
  await rename(' 一二三四五六七 ');
  expect([player.role.nickName, GameData.roleVO.name, panel.lblName.text]).toEqual(Array(3).fill('一二三四五六七'));
  click(stage.children.find(child => child instanceof Alert)!.noButton);

  const opened = vi.fn();
  DispatchManager.addEventListener(ModuleCommand.OPEN_WINDOW_BY_ID, opened, opened);
  await rename('别名');
  expect([lblCount.text, opened.mock.calls]).toEqual(['0/1', [[FunctionUIConst.UI_PROPS_GET_WAY, [222000, 1]]]]);
});

test('a gift code works once', async () => {
  click((await open()).btnCode);
  const { txtCode, btnExchange } = topWindow<GiftCodeWindow>().panelView;
  type(txtCode, 'VIP666');
  for (const _ of [1, 2]) {
    click(btnExchange);
    await settle(50);
  }
  topWindow<GiftCodeWindow>().close();
  expect([notices, txtCode.text]).toEqual([['兑换成功', '该兑换码已使用'], '']);
});

test('a legal text is loaded once, unless it fails or the page shows it', async () => {
  const { btnPrivacy, lblChildren } = await open();
  click(btnPrivacy);
  const reader = topWindow<NoticeTextPanel>();
  expect(reader.txtPlain.text).toBe('加载中，请稍候...');
  await settle();
  reader.close();
  click(btnPrivacy);
  expect(reader.txtHtml.text).toContain('《隐私政策》');
  reader.close();

  GameParams.platform = 'vorp2wx';
  click(lblChildren);
  await settle(5000);
  takeFaults();
  expect(reader.txtPlain.text).toBe('加载失败，请稍后再试');
  reader.close();

  const notice = vi.fn(() => true);
  vi.stubGlobal('notice', notice);
  click(btnPrivacy);
  expect([reader.onStage, notice.mock.calls]).toEqual([false, [['PRIVACY_POLICY', 'tester', 1]]]);
});

test.each([
  ['{"title":"维护","content":"<p>今晚</p>"}', ['维护', '<p>今晚</p>', '']],
  ['{"content":"攻击<max<hr>"}', ['公告', "攻击&lt;max<p align='center'>————————————</p>", '']],
  ['null', ['公告', "<p align='center'>欢迎来到武侠世界！</p>", '']],
  ['<html>', ['公告', '', '加载失败，请稍后再试']],
])('the notice %s', async (reply, shown) => {
  const { btnNotice } = await open();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  GameGlobal.httpLoad = (_url, _data, onReply) => onReply(reply);
  click(btnNotice);
  const { lblTitle, txtHtml, txtPlain } = topWindow<NoticeTextPanel>();
  expect([lblTitle.text, txtHtml.text, txtPlain.text]).toEqual(shown);
});

test('the app shell does the services itself', async () => {
  const shell = vi.fn();
  vi.stubGlobal('conch', {});
  vi.stubGlobal('callAppMethod', shell);
  GameData.roleUUID = '7';
  Object.assign(GameData.roleVO, { name: '云中客', level: 30 });
  const { btnService, btnAgreement, lblInfoUse, btnSwitch, btnExit } = await open();
  for (const control of [btnService, btnAgreement, lblInfoUse, btnSwitch, btnExit]) click(control);
  expect(shell.mock.calls.map(call => call.join())).toEqual([
    'showKefu,7,云中客,30',
    'pfInfo,bm_user_server',
    'personalInfo,serviceCenter,1,7',
    'sdklogout',
    'exitGame',
  ]);
});

test.each([true, false])(
  'other mini-games have the service of their platform, if it offers one: %j',
  async offersOne => {
    const talk = vi.fn();
    const swan = offersOne ? { openCustomerServiceConversation: talk } : {};
    Object.assign(GameGlobal, { onMiniGame: true, swan, onChatToCustomerService: talk });
    const { btnService } = await open();
    if (btnService.onStage) click(btnService);
    expect([btnService.onStage, talk.mock.calls.length]).toEqual([offersOne, Number(offersOne)]);
  },
);

test("Douyin's own contact button gives way to dialogs, and goes with the window", async () => {
  const steps: string[] = [];
  const button = Object.fromEntries(['show', 'hide', 'destroy', 'onTap'].map(step => [step, () => steps.push(step)]));
  vi.stubGlobal('sdk', { createContactButton: () => button });
  Object.assign(GameGlobal, { onMiniGame: true, onTTMini: true });
  GameParams.h5vars.versionClose = '0000001';
  click((await open()).btnCode);
  topWindow<GiftCodeWindow>().close();
  SettingModule.getInstance().close();
  expect(steps).toEqual(['onTap', 'show', 'hide', 'show', 'hide', 'destroy']);
});
