import { expect, test } from 'vitest';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { GameData } from '#data/GameData';
import { LegionConfig } from '#data/guild/LegionConfig';
import { DailyActivityConfig } from '#data/progress/DailyActivityConfig';
import { click, drag, passTime, type } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { bagOf } from '#local/Bag';
import { HOUR, MINUTE } from '#local/Clock';
import { stoneOf } from '#local/features/godStone/stone';
import { guildsOf, membership, newMember, ownGuild } from '#local/features/legion/guilds';
import { ADMISSION_MS } from '#local/features/legion/joining';
import { enterWorld, playGame, push } from '#local/headless';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { TabFrame2 } from '#ui/frames/TabFrame2';
import { alerts, openWindow, press, pressEach, settle, startModules, takeRewards, topWindow } from '../base/headless';
import { CangBaoGeModule } from '../cangBaoGe/CangBaoGeModule';
import { StoneLevelModule } from '../godStone/StoneLevelModule';
import { HelpModule } from '../help/HelpModule';
import { HuntGameModule } from '../hunt/HuntGameModule';
import { HuntModule } from '../hunt/HuntModule';
import { LegionXieLiModule } from '../legionXieLi/LegionXieLiModule';
import { PropsGetWayModule } from '../propsGetWay/PropsGetWayModule';
import { RechargeModule } from '../recharge/RechargeModule';
import type { BuyCountPanel } from '../shop/view/BuyCountPanel';
import { confirm, playWith } from './headless';
import { LegionAuditModule } from './LegionAuditModule';
import { LegionModule } from './LegionModule';
import { LegionShopModule } from './LegionShopModule';
import { LegionWindowModule } from './LegionWindowModule';

const scene = () => LegionModule.getInstance().moduleUI!;
const windows = () => LegionModule.getInstance().windows;

test('the guild opens however often it is asked for while it loads, also once its pictures have been let go', async () => {
  startModules();
  await enterWorld(LegionWindowModule);
  const guild = LegionModule.getInstance();
  const openAfter = async (...events: string[]) => {
    for (const event of events) DispatchManager.dispatchEvent(event, UI.UI_LEGION_LIST);
    await settle();
    return guild._uiId > 0 && guild.windows.list.onStage;
  };
  const { OPEN_WINDOW_BY_ID: OPEN, CLOSE_WINDOW_BY_ID: CLOSE } = ModuleCommand;
  for (const [events, isOpen] of [
    [[OPEN, OPEN], true],
    [[OPEN, OPEN, OPEN], true],
    [[OPEN, CLOSE], false],
  ] as const) {
    expect(guild.isLoaded).toBe(false);
    expect([events, await openAfter(...events)]).toEqual([events, isOpen]);
    expect(await openAfter(OPEN)).toBe(!isOpen);
    if (isOpen) passTime(40_000);
  }
});

test('a player applies, withdraws, is admitted, leaves, and is admitted elsewhere at once', async () => {
  const { player, notices } = await playWith(UI.UI_LEGION_MAIN, 'legionNone');
  const { list, txtSearch, btnSearch } = windows().list.panelView;
  for (const typed of [' ', 'abc', '1.5', '2147483648']) {
    txtSearch.text = typed;
    await pressEach(btnSearch);
  }
  expect(notices).toEqual(['请输入帮派编号', ...Array(3).fill('请输入数字编号')]);

  const { btnHandler } = list.cellAt(0)!;
  // The second tap of a double one finds a button that takes back what the first has done.
  for (const label of ['取消', '申请', '取消']) {
    await pressEach(btnHandler, btnHandler);
    expect(btnHandler.label).toBe(label);
    await settle();
  }
  player.clock.advance(ADMISSION_MS);
  await push(player, 'Idle_C');
  expect([alerts()[0]!.txtContent.text, windows().list.onStage]).toEqual(['恭喜加入：凌霄阁', false]);
  await confirm();
  expect([scene().txtLegionName.text, scene().btnApply.visible]).toEqual(['凌霄阁', false]);

  await pressEach(scene().boxHall);
  await pressEach(windows().hall.panelView.btnManager, windows().manager.btnDissolution);
  await confirm();
  expect([scene().onStage, windows().hall.onStage, windows().list.onStage]).toEqual([false, false, true]);

  txtSearch.text = '107';
  await pressEach(btnSearch, windows().details.btnApply);
  expect([alerts().length, GameData.roleVO.corpsName]).toEqual([1, '桃花坞']);
});

test.each([
  ['what has led to the list makes way', [UI.UI_HELP, UI.UI_LEGION_MAIN], false],
  ['what lies above the list stays', [UI.UI_LEGION_MAIN, UI.UI_HELP], true],
])('who confirms his admission finds the guild: %s', async (_, ids, stays) => {
  const { player } = await playWith(ids[0]!, 'legionNone');
  DispatchManager.dispatchEvent(ModuleCommand.OPEN_WINDOW_BY_ID, ids[1]!);
  await settle();
  expect([windows().list.onStage, HelpModule.getInstance().isPop]).toEqual([true, true]);
  guildsOf(player).all[0]!.members.push(newMember(player.role));
  await push(player, 'Idle_C');
  await confirm();
  await settle();
  expect([scene().onStage, HelpModule.getInstance().isPop]).toEqual([true, stays]);
});

test('who is admitted while he hunts goes on hunting, and finds the guild behind the hunt', async () => {
  const { player } = await playWith(UI.UI_HUNTING, 'legionNone');
  await pressEach(HuntModule.getInstance().moduleUI!.btnChallenge);
  await settle();
  guildsOf(player).all[0]!.members.push(newMember(player.role));
  await push(player, 'Idle_C');
  await confirm();
  await settle();
  expect([HuntGameModule.getInstance().isPop, scene().onStage]).toEqual([true, true]);
});

test('who joins from the list, to which another window has led him, sees his guild', async () => {
  await playWith(UI.UI_LEGION_SHOP, 'legionNone');
  const market = LegionShopModule.getInstance();
  await pressEach(market.page!.btnAdd);
  await pressEach(PropsGetWayModule.getInstance().moduleUI!.listPath.cellAt(0)!);
  await settle();
  await pressEach(windows().list.panelView.btnRadom);
  await confirm();
  await settle();
  expect([scene().onStage, market.isPop]).toEqual([true, false]);
});

test('a guild is founded with a flag, renamed and dissolved, and its leader gives his whole account', async () => {
  const { player, notices } = await playWith(UI.UI_LEGION_MAIN, 'legionNone');
  const { founding, flags, hall, info, nameEditor, manager } = windows();
  const page = founding.panelView;
  const diamonds = bagOf(player).balanceOf(ClientConst.DIAMOND_BIND);
  await pressEach(windows().list.panelView.btnCreate, page.btnChange);
  await pressEach(flags.list.cellAt(7)!, flags.btnHandler, flags.list.cellAt(1)!, flags.btnHandler);
  page.txtName.text = '  ';
  await pressEach(page.btnCreate);
  page.txtName.text = '官方客服';
  await pressEach(page.btnCreate);
  await settle();
  expect(notices).toEqual(['该帮派旗帜未获得', '请输入帮派名称', '帮派名称不合规范']);

  page.txtName.text = ' 问道 ';
  await pressEach(page.btnCreate);
  await settle();
  expect(ownGuild(player)).toMatchObject({ name: '问道', flag: 2 });
  expect([scene().onStage, scene().btnApply.visible, founding.onStage, alerts()]).toEqual([true, true, false, []]);

  await pressEach(scene().boxHall, hall.panelView.btnManager, manager.btnInfo, info.panelView.btnEditWx);
  type(nameEditor.txtName, 'wxid_7f3k9q2m5t8v1b');
  await pressEach(nameEditor.btnModify);
  expect(ownGuild(player)!.vx).toBe('wxid_7f3k9q2m5t8v1b');

  await pressEach(info.btnClose, manager.btnClose, hall.panelView.btnChangeName);
  type(nameEditor.txtName, '听风听雨听雪听月听花');
  await pressEach(nameEditor.btnModify);
  const renamed = '听风听雨听雪听月听';
  expect([scene().txtLegionName.text, hall.panelView.lblLegionName.text]).toEqual([renamed, renamed]);
  expect(bagOf(player).balanceOf(ClientConst.DIAMOND_BIND)).toBe(diamonds - 700);

  await pressEach(hall.panelView.btnManager, manager.btnDissolution);
  await confirm();
  expect([ownGuild(player), windows().list.onStage]).toEqual([undefined, true]);
});

test('a leader admits, appoints and hands over the lead', async () => {
  const { player, notices } = await playWith(UI.UI_LEGION_MAIN);
  const { guild, own } = membership(player);
  await pressEach(scene().btnApply);
  const audit = LegionAuditModule.getInstance().moduleUI!;
  await pressEach(audit.chkPower);
  const strongest = audit.list.array[0]!.id;
  const { btnAgree, btnRefuse } = audit.list.cellAt(0)!;
  const applicants = guild.applicants.length;
  // The second tap of a double one falls on the next applicant. Two taps a second are meant for two.
  await pressEach(btnAgree, btnAgree);
  expect(guild.applicants.length).toBe(applicants - 1);
  await settle(300);
  await pressEach(btnRefuse);
  expect(guild.applicants.length).toBe(applicants - 2);
  await pressEach(audit.btnRefuse);
  await confirm();
  expect([guild.rules.sortPower, guild.members.at(-1)!.person.userId]).toEqual([1, strongest]);
  expect([audit.lblNum.text, scene().txtMemberNum.text]).toEqual(['0/18', '10/18']);

  const { appoint, manager, aimEditor, info } = windows();
  const hall = windows().hall.panelView;
  const { notice } = guild;
  await pressEach(audit.btnClose, scene().boxHall, hall.boxNotice);
  aimEditor.txtAim.text = '官方公告';
  await pressEach(aimEditor.btnModify, hall.btnManager, manager.btnInfo, info.panelView.btnEditDeclare);
  aimEditor.txtAim.text = '来者不拒';
  await pressEach(aimEditor.btnModify, info.btnClose, manager.btnDissolution);
  expect([guild.notice, guild.declaration, guild.vx]).toEqual([notice, '来者不拒', 'xiuxian104']);
  expect([notices.includes('内容不合规范'), alerts()[0]!.txtContent.text]).toEqual([true, '活动期间，无法解散帮派']);
  await confirm();

  await pressEach(manager.btnClose, hall.list.cellAt(1)!.btnPostion, appoint.btnOffice);
  await pressEach(hall.list.cellAt(1)!.btnPostion);
  expect([appoint.btnViceLeader.label, appoint.btnOffice.disabled]).toEqual(['副盟主(1/2)', true]);
  await pressEach(appoint.btnLeader);
  expect(alerts()[0]!.txtContent.text).toContain('&gt;_&lt;');
  await confirm();
  await pressEach(hall.btnChangeName);
  expect([own.job, notices.at(-1)]).toEqual([4, '你的职位权限不足']);
  expect(hall.list.cells.filter(row => row.btnPostion.visible)).toEqual([]);
});

test('a vice leader expels only those below him, also in a hall that was opened by its id', async () => {
  const { player } = await playWith(UI.UI_LEGION_MEMBER, 'legionVice');
  const rows = windows().hall.panelView.list.cells;
  expect(rows.map(row => row.btnPostion.visible)).toEqual(rows.map(row => row.dataSource.job > 2));
  const row = rows.find(({ btnPostion }) => btnPostion.visible)!;
  const { id } = row.dataSource;
  await pressEach(row.btnPostion);
  await confirm();
  expect(ownGuild(player)!.memberOf(id)).toBeUndefined();
  await pressEach(windows().hall.btnClose);
  expect(LegionModule.getInstance()._uiId).toBe(0);
});

test('who is given the lead has the buttons of a leader at once, also in windows that are open', async () => {
  const { player } = await playWith(UI.UI_LEGION_MAIN, 'legionMember');
  const { hall, manager } = windows();
  await pressEach(scene().boxHall, hall.panelView.btnManager);
  const { guild, own } = membership(player);
  const buttons = () => hall.panelView.list.cells.filter(row => row.btnPostion.visible).length;
  expect([scene().btnApply.visible, buttons(), manager.btnDissolution.label]).toEqual([false, 0, '退出帮派']);

  [guild.leader!.job, own.job] = [own.job, 1];
  await push(player, 'Idle_C');
  await settle();
  const others = hall.panelView.list.cells.length - 1;
  expect([scene().btnApply.visible, buttons(), manager.btnDissolution.label]).toEqual([true, others, '解散帮派']);
});

test('who closes the hall at once gets no details of the own guild, who picks it in the ranking does', async () => {
  await playWith(UI.UI_LEGION_MAIN);
  const { hall, details, ranking } = windows();
  click(scene().boxHall);
  click(hall.btnClose);
  await settle();
  expect([hall.onStage, details.onStage]).toEqual([false, false]);
  await pressEach(scene().btnRank);
  const rows = ranking.panelView.list.cells;
  await pressEach(rows.find(({ dataSource }) => dataSource!.id === GameData.roleVO.corpsId)!);
  expect(details.onStage).toBe(true);
});

test('a member claims tasks and goals, helps, and bargains', async () => {
  const { player } = await playWith(UI.UI_LEGION_MAIN, 'cangBaoGeOpen');
  const { tasks, help } = windows();
  const { list, track } = tasks.panelView;
  await pressEach(scene().boxTask);
  const progress = () => list.cells.map(({ bar }) => bar.caption.text);
  const [signIn, , ...others] = progress();
  const requests = player.deeds.total('GuildTaskMain_S');
  for (let digs = 0; digs < 10; digs++) {
    player.deeds.add('dug');
    DispatchManager.dispatchEventN(ModuleCommand.DIG_STONE_NUM_CHANGE, 1);
    await settle(50);
  }
  await settle(1000);
  expect(progress()).toEqual([signIn, '10/50', ...others]);
  expect(player.deeds.total('GuildTaskMain_S')).toBe(requests + 1);
  await pressEach(list.cellAt(0)!.btn_get);
  expect(await takeRewards()).toEqual(['230102 x5', '240008 x100']);
  await pressEach(track.stops[0]!.reward.btn_claim);
  expect(await takeRewards()).toEqual(['240008 x50']);

  await pressEach(tasks.btnClose, scene().boxHelp);
  const helped = help.panelView.list.array[0]!;
  await pressEach(help.panelView.list.cellAt(0)!.btnHelp);
  expect([help.panelView.list.array.indexOf(helped), helped.extent]).toEqual([2, 2]);

  await pressEach(help.btnClose, scene().btn_xieLi);
  const goals = LegionXieLiModule.getInstance().moduleUI!;
  await pressEach(goals.panelView._list1.cellAt(0)!.btn_get);
  expect(await takeRewards()).toContain('240004 x60');
  expect(goals.panelView._list1.array.map(goal => goal!.askNum)).toEqual([5, 8, 12, 1, 3]);
  await press(goals.panelView.btn_go);
  await pressEach(RechargeModule.getInstance().moduleUI!.list.cellAt(0)!);
  await takeRewards();
  await pressEach(RechargeModule.getInstance().moduleUI!.btnClose);
  expect(goals.panelView._list1.cellAt(0)!.btn_get.visible).toBe(true);

  await pressEach(goals.btnClose, scene().btnCangbao);
  const shop = CangBaoGeModule.getInstance().moduleUI!;
  const diamonds = bagOf(player).balanceOf(ClientConst.DIAMOND_BIND);
  const asked = Number(shop.price1.text);
  await pressEach(shop.btn_buy, shop.btn_buy);
  expect([shop.btn_buy.label, shop.ygm.visible]).toEqual(['我要购买', false]);
  await settle(1000);
  await pressEach(shop.btn_buy);
  expect(await takeRewards()).toContain('230202 x5');
  expect(diamonds - bagOf(player).balanceOf(ClientConst.DIAMOND_BIND)).toBe(asked - Number(shop.txt_cut.text));
  expect([shop.btn_buy.visible, shop.ygm.visible]).toEqual([false, true]);

  const secondsAt = (minute: number, second: number) => {
    TimeUtil.setServerTime(new Date(2026, 0, 5, 23, minute, second).getTime());
    return DailyActivityConfig.getInstance().onGetTime(DailyActivityConfig.TREASURE_SHOP);
  };
  expect([secondsAt(49, 59), secondsAt(50, 0)]).toEqual([1, 0]);
});

test('the video pays once it is watched, a task raises the guild, and the market takes contribution', async () => {
  const { player } = await playWith(UI.UI_LEGION_MAIN);
  const { guild } = membership(player);
  const { tasks } = windows();
  const { list } = tasks.panelView;
  GameParams.h5vars.readAds = true;
  Object.assign(guild, { level: 7, exp: 6990 });
  await pressEach(scene().boxTask);
  await pressEach(list.cellAt(0)!.btnVideo);
  await settle(7000);
  await pressEach(list.cellAt(0)!.btn_get);
  expect(await takeRewards()).toContain('240004 x20');
  await pressEach(list.cellAt(1)!.btn_get);
  await takeRewards();
  expect([list.array.length, guild.level, guild.exp]).toEqual([6, 8, 20]);

  await pressEach(tasks.btnClose, scene().boxShop);
  await settle();
  const market = LegionShopModule.getInstance().page!;
  const cell = market.list.cells.find(({ dataSource }) => dataSource.price > 0)!;
  expect(market.lblNum.text).toBe('2.02万');
  await pressEach(cell.btn);
  await settle();
  await pressEach(topWindow<TabFrame2<BuyCountPanel>>().panelView.btnBuy);
  await takeRewards();
  expect([cell.dataSource.price, market.lblNum.text, cell.lblXiangou.text]).toEqual([100, '2.01万', '今日限购:4']);
});

test('who looks in the market for a way to contribution is led back to the guild, where the tasks are', async () => {
  await playWith(UI.UI_LEGION_MAIN);
  await pressEach(scene().boxShop);
  await settle();
  const market = LegionShopModule.getInstance();
  await pressEach(market.page!.btnAdd);
  await pressEach(PropsGetWayModule.getInstance().moduleUI!.listPath.cellAt(0)!);
  expect([scene().onStage, market.isPop]).toEqual([true, false]);
  await pressEach(scene().boxTask);
  expect(windows().tasks.onStage).toBe(true);
});

test('the scene shows the chat and the sun, and no treasure shop while that is closed', async () => {
  await playWith(UI.UI_LEGION_MAIN, 'cangBaoGeClosed', 'legionXieLiOff', 'chatGuild');
  const { btnCangbao, btn_xieLi, htmlChat, effLight, btnBack } = scene();
  expect([btnCangbao.visible, btn_xieLi.visible]).toEqual([false, false]);
  expect(htmlChat.text).toContain('今晚帮派战');
  for (let second = 0; second < 20 && !effLight.visible; second += 0.2) await settle(200);
  expect(effLight.visible).toBe(true);
  await pressEach(btnBack);
  expect(effLight.visible).toBe(false);
});

test('who is expelled loses his guild, and can join another at random', async () => {
  const { player } = await playWith(UI.UI_LEGION_MAIN, 'legionExpelled');
  player.clock.advance(5000);
  await push(player, 'Idle_C');
  expect([GameData.roleVO.corpsId, LegionConfig.getInstance().mainMesg, alerts()]).toEqual([0, undefined, []]);

  openWindow(UI.UI_LEGION_MAIN);
  await settle();
  await pressEach(windows().list.panelView.btnRadom);
  await confirm();
  expect(scene().txtLegionName.text).toBe(ownGuild(player)!.name);
});

test('the members shorten an upgrade for which the player has asked their help', async () => {
  const { player } = await playWith(UI.UI_LEGION_MAIN);
  const endsAt = (stoneOf(player).endsAt = player.clock.now + HOUR);
  openWindow(UI.UI_STONE_LEVEL);
  await settle();
  const { btnCorpSupport } = StoneLevelModule.getInstance().moduleUI!.panelView;
  await pressEach(btnCorpSupport);
  expect(btnCorpSupport.disabled).toBe(true);
  player.clock.advance(9000);
  expect(endsAt - stoneOf(player).endsAt!).toBe(10 * MINUTE);
});

test('news of the guild are heard before its first opening, and after a closing only while it is open', async () => {
  const { player } = await playGame();
  Connection.getInstance().protoRoot!.compile('Guild');
  const declarationAfter = async (declaration: string) => {
    await push(player, 'GuildMain_C', { declaration });
    return LegionConfig.getInstance().mainMesg?.declaration;
  };
  expect(await declarationAfter('early')).toBe('early');
  openWindow(UI.UI_LEGION_MAIN);
  await settle();
  await pressEach(scene().btnBack);
  expect(await declarationAfter('late')).toBe(ownGuild(player)!.declaration);
});

test('a drag that begins on a building moves the scene and opens nothing', async () => {
  await playWith(UI.UI_LEGION_MAIN);
  const { panel, boxFight, boxTask } = scene();
  const start = panel.hScrollBar.value;
  drag(boxFight, -200, 0);
  await settle(2000);
  expect(panel.hScrollBar.value).toBeGreaterThanOrEqual(start + 150);
  drag(boxFight, 250, 0);
  await settle(2000);
  expect(topWindow()?.name).toBeUndefined();
  panel.scrollTo(start, 0);
  await pressEach(boxTask);
  expect(windows().tasks.onStage).toBe(true);
});
