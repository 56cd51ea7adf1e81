import { beforeEach, expect, test, vi } from 'vitest';
import { DebugLog } from '#core/DebugLog';
import { useNotice } from '#core/globals';
import { hear } from '#core/headless';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { GameData } from '#data/GameData';
import type { HtmlText } from '#engine';
import { click, drag, point, type, until } from '#engine/headless/headless';
import { lineOf } from '#local/features/chat/talk';
import { enterWorldIn, push } from '#local/headless';
import type { Player } from '#local/Player';
import { people } from '#local/people';
import { openWindow, settle, startModules } from '#modules/base/headless';
import { ChatType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { Alert } from '#ui/messages/Alert';
import { ChatModule } from './ChatModule';

let player: Player;
let notices: string[];

beforeEach(() => {
  startModules();
  Alert.parentLayer = LayerManager.top;
  notices = [];
  useNotice(text => notices.push(text));
});

async function enter(...situations: string[]): Promise<void> {
  ({ player } = await enterWorldIn(situations, ChatModule));
  GameData.roleUUID = player.role.userId;
  await settle(100);
}

async function open(): Promise<void> {
  openWindow(FunctionUIConst.UI_CHAT);
  await settle();
}

const view = () => ChatModule.getInstance().moduleUI!;
/** A piece of text has a fragment in each line that it fills. */
const wordsOf = (text: HtmlText) =>
  [...new Set(text.fragments.map(({ piece }) => piece))].map(piece => piece.text ?? '').join('');
const said = () => view().list.lines.map(({ richText }) => wordsOf(richText.htmlDivElement));
const tell = (message: string) => player.send('Chat_C', lineOf(people[0]!, message));
/** It is there before the test goes on. */
const hearLine = (message: string) => push(player, 'Chat_C', lineOf(people[0]!, message));

async function say(text: string): Promise<void> {
  view().chatInput.text = '';
  type(view().chatInput, text);
  click(view().btn_send);
  await settle(200);
}

test('the player speaks in both tabs, and his words come back as text on the right', async () => {
  await enter('chatGuild');
  GameData.roleVO.corpsId = player.role.guild!.corpsId;
  await open();
  await say(' <b>你好& ');
  expect([said(), view().chatInput.text]).toEqual([['*b*你好*'], '']);
  const { headItem, img_bg, html_name } = view().list.lines[0]!;
  expect([headItem.x, img_bg.scaleX, html_name.align]).toEqual([437, -1, 'right']);

  click(view().tab.items[1]!);
  tell('世界的话');
  type(view().chatInput, '来了\n');
  await settle();
  expect([view().txt_title.text, ...said()]).toEqual(['帮派', '今晚帮派战，记得上线', '来了']);

  click(view().btn_close);
  await open();
  expect([view().txt_title.text, ...said()]).toEqual(['世界', '*b*你好*', '世界的话']);
  const preventDefault = vi.fn();
  const recalled = ['ArrowUp', 'ArrowUp', 'ArrowUp', 'ArrowDown', 'a'].map(key => {
    view().chatInput.pressed('keyDown', { key, preventDefault });
    return view().chatInput.text;
  });
  expect(recalled).toEqual(['来了', '<b>你好&', '<b>你好&', '来了', '来了']);
  expect(preventDefault).toHaveBeenCalledTimes(4);
});

test('the words of a guild that the player has founded stay with it, without what nobody draws', async () => {
  await enter();
  await open();
  click(view().tab.items[1]!);
  GameData.roleVO.corpsId = 7;
  await push(player, 'Chat_C', { ...lineOf(people[0]!, '守\n住□'), channelType: ChatType.LEGION });
  await settle();
  expect(said()).toEqual(['守 住 ']);
  GameData.roleVO.corpsId = 0;
  DispatchManager.dispatchEvent(ModuleCommand.CORPS_ID_CHANGE);
  expect(said()).toEqual([]);
});

test('blanks, words for a guild that he has not, words without a link, and commands are not sent', async () => {
  const run = vi.spyOn(DebugLog, 'runCommand').mockImplementation(() => {});
  await enter();
  await open();
  await say('\u3000');
  click(view().tab.items[1]!);
  await say('有人吗');
  expect([notices, view().chatInput.text]).toEqual([['请输入聊天内容', '加入帮派后才能在帮派频道发言'], '有人吗']);
  click(view().tab.items[0]!);
  player.cut();
  await until(() => !Connection.getInstance().connected, 'the cut');
  await say('还在吗');
  expect([notices.at(-1), view().chatInput.text]).toEqual(['游戏已经断开连接', '还在吗']);
  await say('@@fps');
  expect([run.mock.calls[0]?.[0], view().onStage, player.deeds.total('Chat_S')]).toEqual(['@@fps', false, 0]);
});

test('of many lines the newest stay, in order; they follow the end unless the player has scrolled up', async () => {
  await enter();
  for (let i = 1; i <= 150; i++) tell(`${i}#eip03`);
  await push(player, 'Chat_C', { channelType: ChatType.COUNTRY, message: '无处可去' });
  await open();
  await hearLine('151');
  await settle(2500);
  const bar = view().panel.vScrollBar;
  expect(said()).toEqual(Array.from({ length: 30 }, (_, i) => `${122 + i}`));
  expect(bar.value).toBe(bar.max);
  const moving = () => [0, 28].map(index => view().list.lines[index]!.richText.faceList[0]!.isPlaying);
  expect(moving()).toEqual([false, true]);

  drag(view().panel, 0, 200);
  view().panel.stopScroll();
  const read = bar.value;
  await hearLine('152#eip03');
  await settle();
  expect([bar.value, read < bar.max]).toEqual([read, true]);
  click(view().btn_close);
  expect(
    view()
      .list.lines.flatMap(({ richText }) => richText.faceList)
      .some(face => face.isPlaying),
  ).toBe(false);
});

test('heads, links and cards lead somewhere; all else that a player wrote is text', async () => {
  await enter();
  const [opened, links] = [hear(ModuleCommand.OPEN_WINDOW_BY_ID), hear(ModuleCommand.SHOW_CHAT_LINK)];
  const rogue = { ...people[0]!, nickName: '<u>甲</u>' };
  await open();
  player.send('Chat_C', lineOf(rogue, `${HtmlUtil.link('看', 'event:9_1')}<img src='x.png'/><u>`));
  player.send('Chat_C', { ...lineOf(rogue, '买了'), card: { type: 3 } });
  await push(player, 'Chat_C', { channelType: ChatType.SYSTEAM, message: '<u>公告</u>' });
  const [line, card, system] = view().list.lines;
  expect(said()).toEqual(["看<img src='x.png'/><u>", '买了', '公告']);
  expect([line!, system!].map(({ html_name }) => wordsOf(html_name))).toEqual([rogue.nickName, '【系统】']);

  const { x, y } = line!.richText.toStage({ x: 8, y: 8 });
  for (const event of ['pointerdown', 'pointerup'] as const) point(event, x, y);
  for (const control of [line!.headItem, card!.headItem, system!.headItem, card!.txt_buy]) click(control);
  expect(links).toEqual([['event:9_1', line!.richText]]);
  expect(opened.slice(1)).toEqual([
    [FunctionUIConst.UI_CHECK_INFO, [rogue.userId]],
    [FunctionConst.FUNCTION_LIFE_CARD],
  ]);
});

test('of an endless line its beginning shows as plain text; what the game itself says is never cut', async () => {
  await enter();
  await open();
  const part = `#eip01<&'${HtmlUtil.link('看', 'event:9_1')}`;
  tell(part.repeat(5000));
  await push(player, 'Chat_C', { channelType: ChatType.SYSTEAM, message: '长'.repeat(3000) });
  expect(said()).toEqual([part.repeat(100).slice(0, 2000), '长'.repeat(3000)]);
});

test('the main screen gets the beginning of world and guild lines, never broken markup', async () => {
  await enter();
  const summaries = hear(ModuleCommand.ADD_CHAT_INFO);
  const user = { senderId: '7', senderName: '<甲>' };
  const { WORLD, LEGION, TEAM } = ChatType;
  for (const line of [
    { channelType: WORLD, user, message: '一二三四五六七八九十' },
    { channelType: LEGION, user, message: '<u>四五六七八九十多' },
    { channelType: WORLD, user, message: `看${HtmlUtil.link('宝剑', 'event:3_1')}` },
    { channelType: WORLD, message: "<span color='#ff0000'>开服了</span>" },
    { channelType: TEAM, user, message: '集合' },
  ]) {
    await push(player, 'Chat_C', line);
  }
  expect(summaries.map(([summary]) => HtmlUtil.filterHtml(summary as string))).toEqual([
    '【世界】&lt;甲&gt;:一二三四五六七八九十',
    '【军团】&lt;甲&gt;:&lt;u&gt;四五六七八九十...',
    '【世界】&lt;甲&gt;:看宝剑',
    '【世界】开服了',
  ]);
});

test('notices go to their places, and one alert is open at most', async () => {
  await enter('chatNotices', 'chatAlert');
  const alerts = () => LayerManager.top.children.filter(child => child instanceof Alert);
  await push(player, 'Chat_C', { channelType: ChatType.MSG_ALERT, message: '第二条' });
  await push(player, 'Chat_C', { channelType: ChatType.MSG_ITEM_CHANGE, message: '获得铜钱' });
  await push(player, 'Chat_C', { channelType: 77, message: '别的' });
  expect(notices).toEqual(['今日首次登录，修为获取提升', '别的']);
  expect(new Set(LayerManager.top.children.map(child => child.constructor.name))).toEqual(
    new Set([
      'BroadcastNotice',
      'MiddleDownNotify',
      'VerticalNoticeQueue',
      'ActivityNoticeItem',
      'FlowerNotice',
      'Alert',
    ]),
  );
  expect(alerts()).toHaveLength(1);
  alerts()[0]!.removeSelf();
  await push(player, 'Chat_C', { channelType: ChatType.MSG_ALERT, message: '第三条' });
  expect(alerts()).toHaveLength(1);
});
