import { Texture } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { DisplayNode, type DrawCommand, textureOf, textures } from '#engine';
import { open } from '#engine/headless/headless';
import { DrawPoolLayer } from './DrawPoolLayer';
import { FilterUtil } from './FilterUtil';
import { GraphicsCmdUtil } from './GraphicsCmdUtil';
import { SharedTextures } from './SharedTextures';

beforeEach(startCore);

const picture = (width: number, height = 20) => textureOf({ width, height }, '');

test('commands keep their order when one goes', () => {
  const { graphics } = new DisplayNode();
  const [first, last] = [1, 2].map(x => GraphicsCmdUtil.addTexture(graphics, picture(10), x));
  const lowest = GraphicsCmdUtil.addTextureAt(graphics, 0, picture(10), 3);
  expect(graphics.children).toEqual([lowest, first, last]);
  GraphicsCmdUtil.removeCmd(graphics, first!);
  GraphicsCmdUtil.removeCmd(new DisplayNode().graphics, last!);
  expect(graphics.children).toEqual([lowest, last]);
  expect(GraphicsCmdUtil.getLastCmd(graphics)).toBe(last);
  expect(GraphicsCmdUtil.getLastCmd(new DisplayNode().graphics).texture).toBe(SharedTextures.emptyTexture);
});

test('a row of pictures is cut where its width ends', () => {
  const { graphics } = new DisplayNode();
  const row = Array.from({ length: 4 }, () => GraphicsCmdUtil.addTexture(graphics, picture(50)));
  GraphicsCmdUtil.setCmdsWidth(row, 119.6);
  expect(row.map(({ x, width }) => [x, width])).toEqual([
    [0, 50],
    [50, 50],
    [100, 20],
    [120, 0],
  ]);
});

test('digits are cut from a strip as soon as it is there', () => {
  expect(SharedTextures.getDigitalVect('sceneRes/sdPre.png')).toEqual([]);
  textures.add('sceneRes/sdPre.png', picture(95));
  const digits = SharedTextures.getDigitalVect('sceneRes/sdPre.png');
  expect(digits.map(({ width }) => width)).toEqual(Array(10).fill(9.5));
  expect(SharedTextures.getDigitalVect('sceneRes/sdPre.png')).toBe(digits);
});

test('filters can be told apart by identity', () => {
  expect(FilterUtil.neutralFilter).toBe(FilterUtil.highLightFilter);
  expect(FilterUtil.redColorFilterArr).toEqual([FilterUtil.redColorFilter]);
  expect(FilterUtil.GrayFilter).not.toBe(FilterUtil.GRAY_MATRIX);
});

test('each key of a pool layer has a node of its own, in the chosen order', () => {
  const layer = open(DrawPoolLayer);
  const shadow = layer.getCmd('shadow', 0);
  layer.getCmd('name', 7);
  layer.getCmd('shadow', 5);
  const child = new DisplayNode();
  layer.onDrawNode('rings', child, 0);
  const own = layer.getCmd();
  expect(layer.children.map(({ name }) => name)).toEqual(['nodeLay0', 'cmdLay0', 'cmdLay1']);
  expect(layer.childNamed('cmdLay0')!.graphics.children).toHaveLength(2);
  expect(own.parent).toBe(layer.graphics);
  layer.clearAll('default');
  layer.removeChildren();
  expect(layer.getDrawSprite('shadow', 0).graphics.children).toContain(shadow);
  expect(layer.numChildren).toBe(1);
});

test('commands of a pool layer come back with their matrices', () => {
  const layer = open(DrawPoolLayer);
  const command = layer.getCmd('ring', 0, Texture.WHITE, true);
  const { matrix } = command;
  matrix!.a = -1;
  layer.recoverCmd('nobody', command);
  layer.recoverCmd('ring', null);
  expect(command.parent).not.toBeNull();
  layer.recoverCmd('ring', command);
  expect([command.parent, matrix!.a]).toEqual([null, 1]);
  expect(layer.getCmd('ring', 0, null, true).matrix).toBe(matrix);
  layer.clearAll();
  expect((layer.getDrawSprite('ring').graphics.children as DrawCommand[]).length).toBe(0);
});
