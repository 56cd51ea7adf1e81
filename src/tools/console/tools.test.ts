/*
 * Tries the developers' tools on a game that is played without a screen: commands, console,
 * message tester, skin previewer and effect editor. Every test starts a new game, and world gives
 * access to its server side. Effects that take time are waited for with settle, or with until
 * where a condition tells that they are done. The tools read GameParams as they run, so tests set
 * the debug values before they call them.
 */
import { beforeEach, expect, test } from 'vitest';
import { DebugLog } from '#core/DebugLog';
import { log } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { single } from '#core/Singleton';
import { GameData } from '#data/GameData';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { type DisplayNode, parseXml, stage, type TextInput } from '#engine';
import { click, passTime, until } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { playGame } from '#local/headless';
import type { World } from '#local/server';
import { settle } from '#modules/base/headless';
import { MailModule } from '#modules/mail/MailModule';
import { LocalStorageUtil } from '#platform/LocalStorageUtil';
import { Cmd } from '#tables/Cmd';
import { GlobalFlags } from '#tables/GlobalFlags';
import { runCommand } from '#tools/commands/commands';
import { launchReport } from '#tools/commands/reports';
import { nodesOf, shownNodesOf } from '#tools/inspect/nodes';
import { MagicEditor } from '#tools/magicEditor/MagicEditor';
import { magicFile } from '#tools/magicEditor/magicFile';
import type { PropertyTreeItem } from '#tools/magicEditor/PropertyTreeItem';
import { PreviewCloth } from '#tools/preview/PreviewCloth';
import { SKIN_TABS } from '#tools/preview/skinEntries';
import { oneLine } from '#tools/tester/messageText';
import { ProtocalListModule } from '#tools/tester/ProtocalListModule';
import { showTester } from '#tools/tester/TesterContent';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { LayerManager } from '#ui/layers/LayerManager';
import { MagicConfig } from '#world/magic/MagicConfig';
import { DebugModule } from './DebugModule';
import { DebugToolLoader } from './DebugToolLoader';

let world: World;
/**
 * Takes the same way as the panel's input line; the empty object stands in the place of the panel.
 */
const run = (text: string) => DebugLog.runCommand(text, {});

beforeEach(async () => {
  // The loader prefers a showTester found on the page to its own import, so one left by the test
  // before would be used again.
  globalThis.showTester = undefined;
  ({ world } = await playGame());
});

test('commands act on the running game, the first that fits', async () => {
  const things = () => LayerManager.scene!.sceneBG.allMapThing.size;
  const before = things();
  run('@@addRole 3 {"cloth":[1011000]}');
  run('@@addRole 3 {broken');
  run('@@addm 5 5');
  // Three players and one monster make 4; the command with broken JSON adds nobody.
  expect(things()).toBe(before + 4);

  for (const text of ['@@red 41', '@@close 70110', 'say @@showPath', '@@skill 101  102', '@@cloth 1021000']) run(text);
  const isMailOpen = () => FuncOpenManager.getInstance().checkFuncOpen(70110);
  expect([RedPointUtil.hasRedId(41), isMailOpen(), GlobalFlags.showTile]).toEqual([true, false, true]);
  expect(GameData.roleVO).toMatchObject({ clothId: 1021000 });

  for (const text of ['@@open 70110 ', '@@window 7011001 1', '@@uplv', '@@fly', '@@checkLang', '@@clear']) run(text);
  await settle();
  expect([isMailOpen(), MailModule.getInstance().isPop]).toEqual([true, false]);
});

test("commands call up a guide, the tip of a function, a minor's reminder and another map", async () => {
  const shows = (name: string) => shownNodesOf(stage).some(node => node.constructor.name === name);
  run('@@guide 8');
  await settle(1500);
  expect(shows('GuideView')).toBe(true);
  // Without a number the command takes the guide away, as the expectation below shows.
  run('@@guide');
  run('@@funcIcon 70112 100 300');
  await settle();
  expect([shows('GuideView'), shows('FuncOpenTip')]).toEqual([false, true]);

  GameParams.fcm = 2;
  for (const text of ['@@fcm 2', '@@stop', '@@map 120002']) run(text);
  await settle(3000);
  expect([shows('FcmPanel'), GameData.mainSceneVO.sceneId]).toEqual([true, 120002]);
});

test('the tester that was left showing comes back before the next login, and follows a new link', async () => {
  const tools = DebugToolLoader.getInstance();
  await tools.show();
  // Takes away and forgets the tester, while the stored key still tells that it was showing.
  tools.tester!.removeSelf();
  tools.tester = undefined;
  LocalStorageUtil.address = '';
  GameParams.debugMode = true;
  // Needs no wait: showTester is still on the page from the first show, so the loader gets to the
  // stage without awaiting an import.
  DebugModule.getInstance().init2();
  expect(showTester().onStage).toBe(true);

  LocalStorageUtil.init();
  world.game.link.drop();
  await until(() => !Connection.getInstance().connected, 'the cut');
  await settle(10_000);
  const { allProtoArr } = ProtocalListModule.getInstance();
  // Reload_S in the list shows that messages are still captured on the connection made after the
  // cut.
  await until(() => allProtoArr.some(({ name }) => name === 'Reload_S'), 'the new login');
  // This call hides the tester and empties the stored key, so that a later init2 does not bring it
  // back.
  await tools.show();
});

test('a launch without debug writes no fields, and secrets stay out of every report', () => {
  // The second argument tells whether the launch allowed debugging; DebugModule takes it from
  // GameParams.debug.
  runCommand('@@attr level 99', false);
  expect(GameData.roleVO.level).not.toBe(99);
  runCommand('@@attr level 99', true);
  expect(GameData.roleVO.level).toBe(99);

  // The same word stands under several keys and at several depths, so one search covers them all.
  Object.assign(GameParams, { sign: 'hush', h5vars: { args: 'hush', deep: { token: 'hush', codeSign: 'hush' } } });
  expect(launchReport() + oneLine({ sign: 'hush', inner: { extraData: 'hush' } })).not.toContain('hush');
  expect(launchReport()).toContain('designWidth');
});

test('the fourth F4 opens the console, which follows and clears its channel', async () => {
  const debug = DebugModule.getInstance();
  GameParams.debugMode = true;
  debug.init2();
  // Another key starts the count over. These five leave it at 0, 0, 0, 1 and 2, one short of the 3
  // that opens the panel; the F4 further down is the third repeat.
  for (const key of ['F4', 'F2', 'F4', 'F4', 'F4']) stage.raise('keyUp', { key });
  expect(debug.moduleview).toBeUndefined();
  // Printed before there is a panel, so this line can reach it only from the stored log.
  log('测试', 'first');
  stage.raise('keyUp', { key: 'F4' });
  const panel = debug.moduleview!;
  // Unfolds the panel, since new lines are appended only while its box is visible.
  click(panel.btnHide);
  await settle();

  const button = panel.strip.childNamed('测试')!;
  panel.strip.setChildIndex(button, 1);
  click(button);
  log('测试', 'second');
  expect(panel.txtLog.text).toBe('first\nsecond\n');
  click(panel.btnClear);
  click(panel.btnRefresh);
  await settle();
  // The cleared channel has no button after the rebuild, and the view is back at the protocol.
  expect([panel.currentPart, panel.strip.childNamed('测试')]).toEqual(['协议', undefined]);
});

test('the tester captures a message, sends it again at a pace, and stops its answer', async () => {
  await DebugToolLoader.getInstance().show();
  const tester = showTester().move(0, 0);
  // Opening the mail makes the client send EmailButton_S, which the tester's list then offers for
  // the click.
  run('@@window 7011001');
  await settle();
  const { list } = tester.listPage;
  click(list.cells.find(cell => cell.dataSource.name === 'EmailButton_S')!);

  const asked: string[] = [];
  world.game.link.onRequest = name => name === 'EmailButton_S' && asked.push(name);
  // Stops the answer on its way in, so msgData stays undefined although the server is asked ten
  // times.
  ProtocalListModule.getInstance().interruptList.add(Cmd.EmailButton_C);
  MailModule.getInstance().msgData = undefined;
  click(tester.btnDetail);
  const page = tester.detailPage;
  page.txtCount.text = 10;
  page.txtGap.text = 100;
  click(page.btnSend);
  // Ten messages 100 ms apart cannot all be out after 550 ms; after 1150 ms they are, and the
  // button can be used again.
  await settle(550);
  expect(asked.length).toBeLessThan(10);
  await settle(600);
  expect([asked.length, page.btnSend.disabled, MailModule.getInstance().msgData]).toEqual([10, false, undefined]);

  page.txtName.text = 'EmailButton_C';
  page.txtName.raise('enterKey');
  page.txtCount.text = 1;
  click(page.btnSend);
  await settle();
  // The message made up in the tester did reach the mail module, although the server's answers are
  // on the interrupt list.
  expect(MailModule.getInstance().msgData?.systemEmail).toEqual([]);
});

test('the skin previewer tells how long an effect took', async () => {
  await DebugToolLoader.getInstance().togglePreviewer('PreviewCloth');
  const view = single(PreviewCloth);
  const { text } = view.timeAct;
  // An effect that does not loop comes to an end, so that its time can be told.
  view.chkLoop.selected = false;
  // Found by its table, so the test does not depend on the order of the tabs.
  view.tab.selectedIndex = SKIN_TABS.findIndex(({ table }) => table === 'spineRes');
  await until(() => {
    // Moves the game's time on by 100 ms at each check; the loop ends when the shown text changes.
    passTime(100);
    return view.timeAct.text !== text;
  }, 'the time');
  expect(Number(view.timeAct.text)).toBeGreaterThan(0);
});

test('an edit plays from the next refresh on, and an export comes back as it went', async () => {
  // The loader creates the editor only at a debug level above 0.
  GameParams.debug = 1;
  const scene = LayerManager.scene!;
  await DebugToolLoader.getInstance().onSwitchMagic();
  const [editor, config] = [single(MagicEditor), MagicConfig.getInstance()];
  const entry = config.magicXmlList.find(one => one.get('skillId') === '1011')!;
  const type = (attribute: string, text: string) => {
    const row = nodesOf(editor).find((node: DisplayNode) => node.name === attribute) as PropertyTreeItem;
    (row.control as TextInput).typed(text);
  };
  const { damageDelay } = config.getMagicArgs(1011)!;
  editor.onSelectItem(entry);
  expect(editor.hasChange).toBe(false);
  // Holds a > and quotes, which have to survive the export as an attribute and the reading back.
  type('fullName', '剑 > "诀"');
  type('damageDelay', '777');
  // An edit stays in the editor at first: the running configuration still has the old delay.
  expect(config.getMagicArgs(1011)!.damageDelay).toBe(damageDelay);
  click(editor.btnRefresh);
  // The refresh brings the edit into play as a number, but it still counts as a change.
  expect([config.getMagicArgs(1011)!.damageDelay, editor.hasChange]).toEqual([777, true]);

  const file = magicFile(config);
  expect(
    parseXml(file)
      .find('magic')
      .map(one => one.get('fullName')),
  ).toContain('剑 > "诀"');
  expect(['weather', 'sound', 'buff'].filter(tag => !file.includes(`<${tag} `))).toEqual([]);
  await editor.onImported(new Blob([file]));
  // A file cut off after 500 characters must leave the configuration as the whole file made it.
  await editor.onImported(new Blob([file.slice(0, 500)]));
  expect(magicFile(config)).toBe(file);

  const { width } = scene;
  stage.resize(stage.width + 200, stage.height);
  // The scene keeps the width it was given beside the editor, even when the stage grows by 200.
  expect(scene.width).toBe(width);
  await DebugToolLoader.getInstance().onSwitchMagic();
  expect([editor.onStage, scene.width]).toEqual([false, stage.width]);
});
