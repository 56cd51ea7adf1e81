/*
 * Enters the scene with a small module made for this test, and checks that a click on the first
 * button of the stage opens its window.
 */
import { expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { Box, Button, loader, stage, type DisplayNode } from '#engine';
import { click, until } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { openWorld } from '#local/headless';
import { BaseModule } from '#modules/BaseModule';
import { LayerManager } from '#ui/layers/LayerManager';
import { GameData } from '#data/GameData';
import { GameMain } from './GameMain';

class Mail extends BaseModule {
  protected override onInit() { this.parentLayer = LayerManager.subPanel; this.addOpenWindowIds(7011001); this.UIResUrls = ['res/ui/mail.json']; }
  /**
   * `??=` keeps the first box when the module becomes active again.
   */
  protected override onActive() { this.moduleUI ??= Object.assign(new Box(), { width: 600, height: 600 }); }
}
/**
 * A node comes before its children, so the first Button found below is the first in the order of
 * the tree.
 */
function all(n: DisplayNode): DisplayNode[] { return [n, ...n.children.flatMap(all)]; }
test('buttons', async () => {
  startCore(); LayerManager.reset();
  await openWorld();
  loader.root = GameParams.cdnPath;
  Object.assign(GameParams, { isCreate: 1, nickName: '云中客', job: 1, sex: 1 });
  new GameMain();
  // Made before the click, so that the module is there when the button asks for its window.
  Mail.getInstance();
  await until(() => GameData.roleVO.isEnterScene, 'the scene');
  const [button] = all(stage).filter(n => n instanceof Button) as Button[];
  expect(button!.label).toBe('EMAIL');
  click(button!);
  await until(() => Mail.getInstance().isPop, 'window');
});
