import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { Box, Label, Picture } from '#engine';
import { open } from '#engine/headless/headless';
import { library } from '#local/content/library';
import { type StageView, showStageOrTitle } from './showStageOrTitle';

beforeEach(startCore);

test('shows a title, else the stage, else nothing', () => {
  ConfigManager.openLibrary(library({ roleGrade: [{ grade: 4, gradeName: '筑基初期', display1: 2 }] }));
  const row = open(new Box());
  const view: StageView = {
    lblStage: row.addChild(new Label()),
    bgStage: row.addChild(new Picture()).move(10, 20).size(100, 40),
  };
  const shown = () => [view.lblStage.text, view.bgStage.visible, view.titleMovie?.visible, view.titleMovie?.url];

  showStageOrTitle(view, { stage: 4, title: 0 });
  expect([...shown(), view.bgStage.skin]).toEqual(['筑基初期', true, undefined, undefined, 'res/icon/realm/bgLv2.png']);
  showStageOrTitle(view, { stage: 4, title: 3 }, 0.5);
  expect(shown()).toEqual(['', false, true, 'res/animation/title/title3.json']);
  const { x, y, scaleX, parent } = view.titleMovie!;
  expect([x, y, scaleX, parent === row]).toEqual([60, 40, 0.5, true]);
  showStageOrTitle(view, { stage: 4, title: 0 });
  expect(shown()[2]).toBe(false);
  showStageOrTitle(view, null);
  expect(shown()).toEqual(['', false, false, '']);
});
