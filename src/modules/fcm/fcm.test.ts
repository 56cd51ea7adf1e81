import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { stage } from '#engine';
import { click } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { enterWorldIn, push } from '#local/headless';
import type { Player } from '#local/Player';
import { rechargeOf } from '#local/purchases';
import { RechargeType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { Alert } from '#ui/messages/Alert';
import { settle, startModules } from '../base/headless';
import { RechargeModule } from '../recharge/RechargeModule';
import { FcmModule } from './FcmModule';
import { m_fcm, m_fcm2 } from './fcmTexts';
import { FcmPanel } from './view/FcmPanel';
import { FcmSignPanel } from './view/FcmSignPanel';
import { FcmTipPanel } from './view/FcmTipPanel';

let player: Player;
let opened: string[];

const dialog = () => LayerManager.subPanel.uiList.find(one => one instanceof FcmPanel);
const signUp = () => LayerManager.subPanel.uiList.find(one => one instanceof FcmSignPanel)?.view;
const tip = () => LayerManager.fix.children.find(one => one instanceof FcmTipPanel);

beforeEach(() => {
  startModules();
  opened = [];
  vi.stubGlobal('wqcallUrl', (address: string) => opened.push(address));
});
afterEach(() => {
  vi.unstubAllGlobals();
});

async function enter(...situations: string[]): Promise<void> {
  ({ player } = await enterWorldIn(situations, FcmModule, RechargeModule));
  await settle();
}

async function remind(status: number, args = ''): Promise<void> {
  await push(player, 'FcmChangeStatus_C', { status, args });
}

test('a minor is reminded, has no link, and cannot pay', async () => {
  await enter('fcmMinor');
  await remind(4);
  expect([dialog()!.txtDesc.text, dialog()!.txtLink.text, tip()!.txt_desc.text]).toEqual([
    m_fcm2[4],
    '',
    '防沉迷保护中',
  ]);
  DispatchManager.dispatchEventN(ModuleCommand.RECHARGE_ASK, RechargeType.FILL, 200001, 6);
  await settle(50);
  expect([dialog()!.txtDesc.text, rechargeOf(player).total]).toEqual([m_fcm2[1], 0]);
  click(dialog()!.btn_sure);
  await settle(50);
  expect([dialog(), opened]).toEqual([undefined, []]);
  click(tip()!.btn_fang);
  expect(dialog()!.txtDesc.text).toBe(m_fcm2[4]);
});

test('a player of unknown age is led to the verification, if that is a web page', async () => {
  await enter('fcmUnverified');
  click(dialog()!.btn_sure);
  await remind(10, 'javascript:alert(1)');
  expect(dialog()!.txtDesc.text).toBe(m_fcm[1]);
  dialog()!.txtLink.raise('link', 'link');
  const realName = vi.fn();
  vi.stubGlobal('realName', realName);
  await remind(11);
  expect([opened, dialog(), realName.mock.calls.length]).toEqual([['https://example.org/real-name'], undefined, 1]);
});

test('an adult sees no reminder; whoever else has had none yet gets an alert in place of the payment', async () => {
  await enter();
  GameParams.fcm = 0;
  const checks = [1, 2].map(() => FcmModule.getInstance().onFcmCheck());
  expect([checks, stage.children.filter(one => one instanceof Alert).length]).toEqual([[false, false], 1]);
  GameParams.fcm = 1;
  await remind(1);
  await settle();
  expect([dialog(), tip(), FcmModule.getInstance().onFcmCheck()]).toEqual([undefined, undefined, true]);
});

test("a portal's gift takes the place of the reminder, until it is claimed", async () => {
  await enter('fcmPortalVerified');
  expect([dialog(), tip()!.btn_f.visible, signUp()!.btn_go.label]).toEqual([undefined, true, '领 取']);
  click(signUp()!.btn_go);
  await settle(50);
  await remind(2);
  await settle(50);
  expect([signUp(), tip(), player.deeds.total('gained 230103')]).toEqual([undefined, undefined, 5]);
});
