/*
 * Drives the login page on a headless stage, with time, taps and replies all moved by hand. Before
 * a test begins, requests and files are made to fail, so a test that needs an answer puts its own
 * in first. openPage sets the account and edition and collects what the page raises as "startGame"
 * in started, while alerts collects the texts of refusals. Overlays are children of a mask on the
 * stage, which is why the searches look one level below it.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { fetchers, loader, stage } from '#engine';
import { click, open, passTime, point, until } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import type { ServerRecord } from '#launch/LoginServer';
import { documentUrl } from '#launch/legalDocuments';
import { AnnouncePage } from './AnnouncePage';
import { LoadBar2 } from './LoadBar2';
import { LoginPage } from './LoginPage';
import { OtherTips } from './OtherTips';
import { Prompt } from './Prompt';
import { openQuestions } from './Questions';
import { ServiceListPage } from './ServiceListPage';

/**
 * The name carries markup on purpose: a refusal built from it has to come out as "1服&lt;b&gt;…".
 */
const server = (status: number): ServerRecord => ({ id: 1, sid: 1, name: '1服<b>', status });

const topmost = () => stage.children.at(-1)!;
const topmostList = () =>
  stage.children.flatMap(({ children }) => children).find(one => one instanceof ServiceListPage)!;

let alerts: string[];
let started: ServerRecord[];

beforeEach(() => {
  startCore();
  alerts = [];
  started = [];
  const { showAlert: silent } = GameGlobal;
  // Notes the text and passes the call on, so the page still gets the return value it may chain
  // on.
  GameGlobal.showAlert = (...alert) => {
    alerts.push(alert[0]);
    return silent(...alert);
  };
  // Nothing answers: neither requests nor files.
  GameGlobal.httpLoad = (_url, _data, _onOk, onFail) => onFail?.();
  fetchers.bytes = async () => Promise.reject(new Error('The file is lost'));
});

function showAlerts(): void {
  GameGlobal.loadBar = new LoadBar2();
  openQuestions();
}

/**
 * The parameters are set before the page is made, since it takes the account on construction and
 * the edition when it enters the stage. An undefined userName becomes "tester", while an empty one
 * stays empty.
 */
function openPage(platform = 'wx', userName = 'tester'): LoginPage {
  Object.assign(GameParams, { platform, userName });
  return open(LoginPage).on('startGame', null!, (chosen: ServerRecord) => started.push(chosen));
}

test.each<[string, { agrees?: boolean; userName?: string; status?: number }, string?]>([
  ['without consent', { agrees: false, status: 1 }, '请先同意服务协议和隐私政策'],
  ['without an account', { userName: '', status: 1 }, '请输入一个账号'],
  ['without a server', {}, '服务器信息为空，网络或服务器异常'],
  ['on a server under maintenance', { status: 2 }, '1服&lt;b&gt;服务器维护中'],
  ['on a closed server', { status: 5 }, '1服&lt;b&gt;服务器已关闭，后续开服请留意公告'],
  ['on a new server', { status: 3 }],
  ['on a server whose status is not known', { status: 0 }],
])('the start %s', (_, { agrees = true, userName, status }, refusal) => {
  const page = openPage('wx', userName);
  page.chk.selected = agrees;
  // Compared with undefined because 0 is a status too: that row must choose a server and still
  // start.
  if (status !== undefined) page.onSelectedServer(server(status));
  page.onStartEnterGame();
  // A start without refusal leaves alerts[0] undefined, which equals the absent third column. For
  // status 2 the tip is found, joined to the name and escaped; status 3 has no tip, so the server
  // is raised.
  expect([alerts[0], started.length]).toEqual([refusal, refusal ? 0 : 1]);
});

test('consent is kept by account until it is taken back; new accounts are always asked', () => {
  const agreed = () => {
    const page = openPage();
    const { selected } = page.chk;
    page.dispose();
    return selected;
  };
  const page = openPage();
  // The handler only reads the box, so the tick is turned first, as a tap would do.
  const turn = () => {
    page.chk.selected = !page.chk.selected;
    (page.chk.clickHandler as () => void)();
  };
  turn();
  expect(agreed()).toBe(true);
  // For a new account the stored consent is passed over, not erased.
  GameParams.isCreate = 1;
  expect(agreed()).toBe(false);
  // Set back, or the last expectation would hold because of the new account and not because
  // consent was withdrawn.
  GameParams.isCreate = 0;
  turn();
  expect(agreed()).toBe(false);
});

test('the words for closed servers come from a file, where it has some', async () => {
  // Has to be in place before the page opens, since its constructor asks for the file. The empty
  // "2" falls back to the built-in words, "3" is not taken over, and "5" replaces its text.
  GameGlobal.httpLoad = (_url, _data, onOk) => onOk('{"2":"","3":"x","5":"已合服"}');
  const page = openPage();
  await until(() => page.serviceTip[5] === '已合服', 'the words');
  expect(page.serviceTip).toEqual({ 2: '服务器维护中', 5: '已合服' });
});

test('some editions start by themselves, unless something lies over the page', () => {
  openPage('vorp2wxcs_tiss').onSelectedServer(server(1));
  // The countdown takes 5 seconds: at 4900 ms nothing has started, at 5100 ms it has. It ticks the
  // box itself, so consent does not stand in its way.
  passTime(4900);
  expect(started).toEqual([]);
  passTime(200);
  expect(started).toHaveLength(1);

  const patient = openPage('plemt');
  patient.onSelectedServer(server(1));
  // This edition counts only after an overlay has closed, so six seconds on the bare page start
  // nothing.
  passTime(6000);
  patient.onOpenAnnounce();
  passTime(6000);
  expect([patient.timeText.visible, started.length]).toEqual([false, 1]);
  // A tap in the corner, beside the panel, closes the overlay, and only then do the five seconds
  // begin.
  point('pointerdown', 5, 5);
  point('pointerup', 5, 5);
  passTime(5100);
  expect(started).toHaveLength(2);
  patient.dispose();
  passTime(6000);
  expect(started).toHaveLength(2);
});

test('a document is shown when it comes, in place of no other; a lost one is asked for again by its link', async () => {
  const texts: Record<string, string> = { privacy: '隐私', service: '服务' };
  const page = openPage();
  const read = (id: string) => page.txtAgree.raise('link', id);
  const panel = () => stage.children.flatMap(({ children }) => children).find(one => one instanceof OtherTips);
  read('privacy');
  passTime(250);
  await until(() => panel()?.txtHtml.text.includes('网络不稳定'), 'the complaint');

  let answer = () => {};
  // The privacy text is held back until answer() is called, while the service text comes at once.
  // So the document asked for first arrives last.
  fetchers.bytes = async address => {
    const id = /login\/(\w+)_BELMORO/.exec(address)?.[1] ?? '';
    if (id === 'privacy') await new Promise<void>(resolve => (answer = resolve));
    return new TextEncoder().encode(texts[id]);
  };
  panel()!.txtHtml.raise('link', 'retry');
  passTime(250);
  read('service');
  passTime(250);
  await until(() => panel()?.txtLab.text === '服务', 'the other document');
  answer();
  // Waits until the late text is really held; otherwise the check below could pass before it had a
  // chance to replace the open document.
  await until(() => loader.held(documentUrl('privacy'), 'text'), 'the late document');
  passTime();
  expect([panel()?.txtTitle.text, panel()?.txtLab.text]).toEqual(['用户服务协议', '服务']);
  read('privacy');
  // No waiting here: the text is already held, so it is shown within the same call.
  expect(panel()?.txtLab.text).toBe('隐私');
});

test('the complaint about the missing consent goes when the player starts with it, or reads what he is to agree to', () => {
  showAlerts();
  const page = openPage();
  page.onSelectedServer(server(1));
  // Without the tick the complaint lies on top. With it, the start first hides the old complaint
  // and then raises the server.
  for (const agrees of [false, true]) {
    page.chk.selected = agrees;
    page.onStartEnterGame();
    passTime();
    expect(topmost() instanceof Prompt).toBe(!agrees);
  }
  page.chk.selected = false;
  page.onStartEnterGame();
  page.txtAgree.raise('link', 'privacy');
  passTime();
  // Looks through the whole stage, because the opened document would now cover a complaint left
  // beneath it.
  expect(stage.children.some(node => node instanceof Prompt)).toBe(false);
});

test('the words before the links tick the box, and with the tick its complaint goes', () => {
  showAlerts();
  const page = openPage();
  const opened: string[] = [];
  page.txtAgree.on('link', opened, (id: string) => opened.push(id));
  // Taps at a distance from the left edge of the terms: 20 falls on the words that belong to the
  // box, 200 on a link. The second tap must open the document and leave the tick alone.
  const tap = (x: number) => {
    const place = page.txtAgree.toStage({ x, y: 12 });
    point('pointerdown', place.x, place.y);
    point('pointerup', place.x, place.y);
    passTime();
    return [page.chk.selected, topmost() instanceof Prompt, opened.length];
  };
  page.onStartEnterGame();
  expect([tap(20), tap(200)]).toEqual([
    [true, false, 0],
    [true, false, 1],
  ]);
});

test('the documents to which the privacy guide leads are read above it', () => {
  showAlerts();
  GameParams.isCreate = 1;
  const page = openPage('qqmini');
  const find = <T>(type: new (...args: never[]) => T) =>
    stage.children
      .flatMap(node => [node, ...node.children])
      .find((node): node is T & typeof node => node instanceof type);
  find(Prompt)!.lbltip.raise('link', 'privacy');
  // The document's mask has a higher zOrder than the question, so the panel can be clicked while
  // the question is still open.
  click(find(OtherTips)!.txtPanel);
  point('pointerdown', 5, 5);
  point('pointerup', 5, 5);
  click(find(Prompt)!.btnYes);
  expect([page.chk.selected, find(Prompt), find(AnnouncePage)?.onStage]).toEqual([true, undefined, true]);
});

test('the notice says that it is loading or lost, is read as HTML, and stays when the next request for it fails', async () => {
  let reply: string | undefined;
  let answer = () => {};
  // The reply is looked up when answer() runs, not when the request is made, so a test can decide
  // the outcome of a pending request.
  GameGlobal.httpLoad = (_url, _data, onOk, onFail) => (answer = () => (reply ? onOk(reply) : onFail?.()));
  const page = openPage();
  const notice = () => {
    page.onOpenAnnounce();
    return topmost().children.find(one => one instanceof AnnouncePage)!;
  };
  const panel = notice();
  const { txtInfo } = panel;
  expect(txtInfo.text).toContain('加载中');
  answer();
  expect(txtInfo.text).toContain('网络不稳定');
  // "<max" is no finished tag and has to survive as text, while the entity becomes a dash.
  reply = JSON.stringify({ content: '<div>攻击<max&mdash;一<hr>二' });
  txtInfo.raise('link', 'retry');
  answer();
  await until(() => txtInfo.text.includes('攻击&lt;max—一'), 'the notice');
  const { text } = txtInfo;
  // The page keeps one notice panel, so the text read earlier is still there when this reopening
  // fails.
  reply = undefined;
  panel.raise('close', panel);
  notice();
  answer();
  expect(txtInfo.text).toBe(text);
});

test('the player chooses a server from the list; one that cannot be had is asked for again', async () => {
  showAlerts();
  const page = openPage();
  click(page.dropServiceList);
  await until(() => topmost() instanceof Prompt, 'the complaint');
  const list = topmostList();
  expect(list.txtState.text).toContain('网络不稳定');
  // Closing the list also withdraws its question about trying again, which leaves the page on top.
  list.raise('close', list);
  expect(topmost()).toBe(page);
  click(page.dropServiceList);
  await until(() => topmost() instanceof Prompt, 'the complaint');
  const servers = Array.from({ length: 21 }, (_, i) => ({ id: i, sid: i, name: `${i}服`, status: 1 }));
  let answer = () => {};
  GameGlobal.httpLoad = (_url, _data, onOk) => (answer = () => onOk(JSON.stringify({ servers })));
  // Yes runs the retry, which asks for the servers again and puts the loading words back into the
  // same list.
  click((topmost() as Prompt).btnYes);
  expect(list.txtState.text).toBe('加载中，请稍候...');
  answer();
  await until(() => list.cateArr.length, 'the servers');
  passTime();
  click(list.listCategory.cellAt(3)!);
  click(list.listService.cellAt(2)!);
  // One choice has to reach the label and the stored server and take the list off the stage.
  expect([page.lblServerName.text, page.selectedServerData?.sid, list.onStage]).toEqual(['17服', 17, false]);
  expect(list.txtState.text).toBe('');
});
