import { expect, test } from 'vitest';
import { View } from '#engine';
import { passTime } from '#engine/headless/headless';
import { LayerManager } from '#ui/layers/LayerManager';
import { startModules } from '../base/headless';
import { WindowManager } from './WindowManager';

test.each(['top', 'prompt'] as const)('the mask of a question on %s is gone while a fight hides it', layer => {
  startModules();
  WindowManager.getInstance();
  const isShaded = () => {
    passTime();
    return LayerManager.maskLayer.onStage;
  };
  LayerManager[layer].addChild(Object.assign(new View(), { isModal: true }));
  expect(isShaded()).toBe(true);
  const fight = LayerManager.singleSuper.addChild(new View());
  expect(isShaded()).toBe(false);
  fight.removeSelf();
  expect(isShaded()).toBe(true);
});
