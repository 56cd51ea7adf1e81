import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { stage } from '#engine';
import { passTime } from '#engine/headless/headless';
import { fitStage } from '#engine/host/drawStage';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { ModuleCommand } from '#tables/ModuleCommand';
import { startModules } from '../base/headless';
import { VideoModule } from './VideoModule';

beforeEach(() => {
  startModules();
  Object.assign(GameParams, { cdnPath: '/cdn/', h5vars: { clientVer: '9' } });
  VideoModule.getInstance();
  // The page has a pixel for two of the stage, the device three.
  vi.stubGlobal('devicePixelRatio', 3);
  stage.frame = () => ({ left: 0, top: 0, pixel: 0.5 });
});
afterEach(() => {
  vi.unstubAllGlobals();
});

/** The video then stands at 70, 450. */
function play(): void {
  const rect = { x: 10, y: 10, width: 580, height: 380 };
  const video = { bgUrl: 'common/bg.png', width: 600, height: 400, rect, videoUrl: 'a b.mp4', playUrl: 'play.png' };
  DispatchManager.dispatchEventN(ModuleCommand.OPEN_VIDEO_PLAY, video);
  passTime(100);
}

function grow(): void {
  stage.resize(720, 1480);
  passTime(100);
}

/** As on a phone that is laid on its left side. */
function turn(): void {
  const fit = { width: 720, height: 1280, scale: 1, turn: -90 } as const;
  fitStage(stage, { resize: () => {} }, fit, 1);
  passTime(100);
}

test("a mini-game's video follows the window, and ends with it", () => {
  const video = { play: vi.fn(), stop: vi.fn(), destroy: vi.fn(), onError: vi.fn() };
  vi.stubGlobal('wx', { createVideo: () => video });
  GameGlobal.onMiniGame = true;
  play();
  expect(video).toMatchObject({ x: 35, y: 225, width: 290, height: 190 });
  grow();
  expect(video).toMatchObject({ y: 275 });
  VideoModule.getInstance().close();
  expect([video.play, video.destroy].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

test('the app shell shows a page with the video, which stays upright on a phone that is turned', () => {
  const shell = { setExternalLinkEx: vi.fn(), closeExternalLink: vi.fn() };
  vi.stubGlobal('conch', shell);
  play();
  grow();
  expect(shell.setExternalLinkEx).toHaveBeenLastCalledWith(
    '/cdn/video.html?u=%2Fcdn%2Fa%20b.mp4&v=9',
    105,
    825,
    870,
    570,
    false,
  );
  turn();
  expect(shell.setExternalLinkEx.mock.lastCall).toEqual([
    expect.stringMatching(/&v=9&turn=-90$/),
    675,
    105,
    570,
    870,
    false,
  ]);
  VideoModule.getInstance().close();
  expect(shell.closeExternalLink).toHaveBeenCalledOnce();
});

test('on a page it can be paused, and closing leaves no element behind', () => {
  const elements = new Set<PageElement>();
  class PageElement {
    style: Record<string, string> = {};
    paused = true;
    onclick = () => {};
    setAttribute = () => {};
    play = async () => (this.paused = false);
    pause = () => (this.paused = true);
    remove = () => elements.delete(this);
  }
  vi.stubGlobal('document', {
    body: { appendChild: (element: PageElement) => elements.add(element) && element },
    createElement: () => new PageElement(),
    querySelector: () => ({ style: { zIndex: '' } }),
  });
  stage.frame = () => ({ left: 100, top: 0, pixel: 0.5 });
  play();
  const [video, toggle, close] = elements;
  expect([video!.paused, video!.style]).toMatchObject([false, { left: '135px', top: '225px', width: '290px' }]);
  turn();
  expect(video!.style).toMatchObject({ left: '325px', top: '325px', width: '290px', transform: 'rotate(-90deg)' });
  toggle!.onclick();
  expect([video!.paused, toggle!.style.backgroundImage]).toEqual([true, 'url("/cdn/play.png")']);
  close!.onclick();
  expect([elements.size, VideoModule.getInstance().isPop]).toEqual([0, false]);
});
