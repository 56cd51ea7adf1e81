import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { stage } from '#engine';
import { passTime } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { LoadBar2 } from './LoadBar2';
import { ScrollPicture } from './ScrollPicture';

beforeEach(startCore);

test('the bar fills smoothly, each step from where it is', () => {
  const bar = new LoadBar2();
  bar.show(4);
  bar.onStartUpdate(2, 5);
  expect(bar.txtBar.text).toBe('正在为您更新资源（2/5） ');
  bar.onCurOneZipProg(50);
  passTime(500);
  bar.onUpdateProgress('', 1, 1000);
  passTime(500);
  expect(bar.progress).toBeCloseTo(0.625, 1);
  expect(bar.progressBar.clip?.width).toBeCloseTo(539 * bar.progress);
  expect(bar.effShine.x).toBeCloseTo(539 * bar.progress);
  passTime(600);
  expect(bar.txtPer.text).toBe('100%');
});

test('tips change while the game loads, the health warning stays while the player reads', () => {
  GameParams.h5vars = { appVersion: '1.2', configVer: '7' };
  const bar = new LoadBar2();
  bar.show();
  expect([bar.txtBar.text, bar.lblTip.text, bar.txtGameVer.text]).toEqual([
    '正在进入游戏...',
    bar.loadTips[1],
    'app:1.2 config:7',
  ]);
  passTime(5100);
  expect(bar.lblTip.text).toBe(bar.loadTips[2]);
  bar.show(2);
  passTime(5100);
  expect(bar.lblTip.text).toContain('《健康游戏忠告》');
  GameParams.platform = 'kz';
  bar.show(1);
  expect(bar.lblTip.text).toBe('');
});

test('the bar is never lower than the design, and comes back after it was hidden', () => {
  stage.resize(720, 1000);
  const bar = new LoadBar2();
  const background = new ScrollPicture();
  bar.mainBg = background;
  bar.show(1);
  passTime();
  expect([bar.height, bar.y, stage.children[0]]).toEqual([1280, -140, background]);
  bar.hide();
  // Nothing that comes meanwhile shows through.
  expect(background.parent).toBe(bar);
  bar.show(3);
  expect(stage.children[0]).toBe(background);
  passTime(300);
  expect(bar.onStage).toBe(true);
  bar.hide();
  passTime(300);
  expect(bar.onStage).toBe(false);
});
