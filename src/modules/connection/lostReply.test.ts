import { expect, onTestFinished, test, vi } from 'vitest';
import { useNotice } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { openBuyDialog } from '#data/bag/buyGoods';
import { goodsItem } from '#data/bag/goodsItem';
import { MallConfig } from '#data/bag/MallConfig';
import { Shortfall } from '#data/bag/Shortfall';
import { GameData } from '#data/GameData';
import { PrivilegeCardConfig } from '#data/offers/PrivilegeCardConfig';
import { click, passTime, until } from '#engine/headless/headless';
import { Kind, Status, Wardrobe } from '#local/features/cloth/Wardrobe';
import { stoneOf } from '#local/features/godStone/stone';
import { mailboxOf } from '#local/features/mail/mail';
import { stageMissionsOf } from '#local/features/realm/stageMissions';
import { playGame } from '#local/headless';
import { Player } from '#local/Player';
import { takePayment } from '#local/purchases';
import { settle, topWindow } from '#modules/base/headless';
import { ClothModule } from '#modules/cloth/ClothModule';
import { StoneLevelModule } from '#modules/godStone/StoneLevelModule';
import { LimitGiftModule } from '#modules/limitGift/LimitGiftModule';
import { MailModule } from '#modules/mail/MailModule';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { MissionData } from '#modules/mission/MissionData';
import { MissionModule } from '#modules/mission/MissionModule';
import { RealmStageModule } from '#modules/realm/RealmStageModule';
import type { BuyCountPanel } from '#modules/shop/view/BuyCountPanel';
import { RechargeType, TimeLimitPackType } from '#tables/Enumerations';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { TabFrame2 } from '#ui/frames/TabFrame2';

const WORD = '网络曾中断，请先查看背包，以免重复操作';
/** The heartbeat misses two replies in this time. */
const SILENCE_MS = 5000 + 5000 + 1500 + 100;
const RECONNECT_MS = 3000;
const BEAT_MS = 5000;
const LATE_MS = 600_000;

const dialog = () => topWindow<TabFrame2<BuyCountPanel> | undefined>();

async function buy(): Promise<void> {
  openBuyDialog(goodsItem(MallConfig.getInstance().getPageGoods(MallConfig.STONE)![1]!));
  await settle();
  click(dialog()!.panelView.btnBuy);
}
const fight = () => DispatchManager.dispatchEventN(ModuleCommand.START_FIGHT, 1, 1, 15);
const dig = () => click(MainUIModule.getInstance().moduleUI!.boxFightBoss);
const wait = () => passTime(BEAT_MS);

/** The game on a link that can be lost. */
async function play(...situations: string[]) {
  const { world, player } = await playGame({ situations });
  const { link } = world.game;
  const asked: string[] = [];
  const notices: string[] = [];
  useNotice(text => notices.push(text));
  link.onRequest = name => asked.push(name);

  /** Whatever the server answers is lost, with the link or behind its silence. Tells how the role has come back. */
  async function lose(request: string, ask: () => unknown, isCut: boolean): Promise<string | undefined> {
    asked.length = 0;
    link.delay = LATE_MS;
    await ask();
    await until(() => asked.includes(request), request);
    const lost = Connection.getInstance();
    if (isCut) link.drop();
    else passTime(SILENCE_MS);
    link.delay = 0;
    await until(() => !lost.connected, 'the end of the link');
    passTime(RECONNECT_MS);
    const login = () => asked.find(name => name === 'Reload_S' || name === 'Login_S');
    await until(() => login() && GameData.roleVO.isEnterScene, 'the login');
    await settle();
    return login();
  }
  return { world, player, notices, lose };
}

test('who has asked for something that costs when the link was lost is told to look first, and sees what is true', async () => {
  const { player, notices, lose } = await play('realmReady');
  expect([await lose('MallBuy_S', buy, true), notices.splice(0), !!dialog()]).toEqual(['Login_S', [WORD], false]);
  expect([await lose('StoneDig_S', dig, false), notices.splice(0), GlobalFlags.diging]).toEqual([
    'Login_S',
    [WORD],
    false,
  ]);
  expect([await lose('TurnbaseFight_S', fight, true), notices.splice(0)]).toEqual(['Login_S', [WORD]]);
  expect([await lose('Idle_S', wait, true), notices]).toEqual(['Reload_S', []]);

  stageMissionsOf(player).setAll(player, 'claimed');
  const { stage } = GameData.roleVO;
  await lose('RoleLevelUp_S', () => RealmStageModule.getInstance().onRoleLevelUp_S(), true);
  expect(GameData.roleVO.stage).toBe(stage + 1);
});

test('what the player has done is known when he is back, although the server tells it only with a whole login', async () => {
  onTestFinished(() => void vi.restoreAllMocks());
  vi.spyOn(Player.prototype, 'catchUp').mockImplementation(() => {});
  const { player, lose } = await play('limitGiftsDue');
  const { roleVO } = GameData;
  const mission = () => MissionData.getInstance().getMainMissionVO()!;
  const wardrobe = new Wardrobe(player);
  const look = wardrobe.looks.find(one => one.kind === Kind.body && wardrobe.statusOf(one) < Status.worn)!;
  wardrobe.activated.add(look.id);
  const [letter] = mailboxOf(player).mails;
  const speedUp = () => {
    stoneOf(player).endsAt = player.clock.now + 60_000;
    StoneLevelModule.getInstance().buySpeedUp();
  };

  /** Each request, with what it changes. */
  const deeds: [string, () => unknown, () => unknown][] = [
    ['MissionDelivery_S', () => MissionModule.getInstance().onMissionDelivery_S(mission()), () => mission().missionId],
    ['EmailGet_S', () => MailModule.getInstance().onEmailGet_S([letter!.id]), () => roleVO.diamonds],
    ['StoneSpeedUp_S', speedUp, () => roleVO.stoneLevel],
    [
      'ClothSoulAction_S',
      () => ClothModule.getInstance().onClothSoulAction_S(look.kind, look.id),
      () => roleVO.clothId,
    ],
    [
      'TimeLimitPackTrigger_S',
      () => Shortfall.offerGift(TimeLimitPackType.STONE),
      () => LimitGiftModule.getInstance().openType.size,
    ],
  ];
  const known = [];
  for (const [request, act, state] of deeds) {
    const before = state();
    known.push([request, await lose(request, act, true), state() !== before]);
  }
  expect(known).toEqual(deeds.map(([request]) => [request, 'Login_S', true]));
});

test('who pays in another app while his phone cuts the link has what he has paid for when he is back', async () => {
  const { world, notices, lose } = await play();
  let order = {};
  globalThis.callPay = placed => (order = placed);
  const { id, rmb } = PrivilegeCardConfig.getInstance().cardDic.get(PrivilegeCardConfig.MONTH)!;
  DispatchManager.dispatchEventN(ModuleCommand.RECHARGE_ASK, RechargeType.PRIVILEGE_CARD, id, rmb);
  await settle();
  const ways = [await lose('Idle_S', wait, true)];
  const pay = () => [takePayment(world.game, order), wait()];
  ways.push(await lose('Idle_S', pay, true));
  expect([ways, notices, GameData.roleVO.monthPrivilege]).toEqual([['Login_S', 'Login_S'], [WORD, WORD], 1]);
  expect(await lose('Idle_S', wait, true)).toBe('Reload_S');
});
