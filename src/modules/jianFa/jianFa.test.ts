import { expect, test } from 'vitest';
import { ItemConfig } from '#data/items/ItemConfig';
import { SettingManager } from '#data/SettingManager';
import { stage } from '#engine';
import { point, until } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { techniquesOf } from '#local/features/jianFa/jianFa';
import { POWDER, STAGES, TEA } from '#local/features/jianFa/techniqueRows';
import { playGame, push } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { nodesOf } from '#tools/inspect/nodes';
import { MinDrop } from '#ui/effects/MinDrop';
import { hearSources, openWindow, press, regainLink, settle, topWindow } from '../base/headless';
import { UIFightScene } from '../scene/UIFightScene';
import { JianFaModule } from './JianFaModule';
import type { JianFaChangePanel } from './view/JianFaChangePanel';
import type { JianFaItem } from './view/JianFaItem';
import type { JianFaSuccessPanel } from './view/JianFaSuccessPanel';

let player: Player;

const view = () => JianFaModule.getInstance().moduleUI!.panelView;
const drops = () => nodesOf(stage).filter(node => node instanceof MinDrop && node.icon.skin === 'common/8.png').length;

async function open(...situations: string[]): Promise<void> {
  ({ player } = await playGame({ situations }));
  openWindow(FunctionUIConst.UI_GONGFA);
  await settle();
}

test('a practice strikes, blocks the next until its drops have landed, and repeats while held', async () => {
  await open();
  await press(view().btn_lw, 100);
  expect([drops(), view().txt_sld.text, UIFightScene.getInst().canPlaySkill]).toEqual([3, '12/60', false]);
  await press(view().btn_lw, 600);
  expect([drops(), view().txt_sld.text]).toEqual([0, '15/60']);
  const spark = view().childNamed('res/animation/xiuWeiPointEff.json')!;
  expect(spark.y - view().jdBox.y).toBe(view().jdBox.height / 2);

  const { x, y } = view().btn_lw.toStage({ x: 20, y: 20 });
  point('pointerdown', x, y);
  await settle(1400);
  expect([techniquesOf(player).exp, drops()]).toEqual([21, 3]);
  JianFaModule.getInstance().close();
  expect(drops()).toBe(0);
});

test('who holds the button past the last material is shown its source when he lets go', async () => {
  await open();
  player.pay(`${TEA},${bagOf(player).balanceOf(TEA)}|${POWDER},${bagOf(player).balanceOf(POWDER) - 1}`);
  await until(() => ItemConfig.getNumByTempId(POWDER) === 1, 'the bag');
  const sources = hearSources();
  const { x, y } = view().btn_lw.toStage({ x: 20, y: 20 });
  point('pointerdown', x, y);
  await settle(3000);
  expect([ItemConfig.getNumByTempId(POWDER), sources]).toEqual([0, []]);
  point('pointerup', x, y);
  expect(sources).toEqual([POWDER]);
});

test('ten practices take what the bag holds; then the next material is chosen', async () => {
  await open();
  player.pay(`${POWDER},196`);
  await until(() => ItemConfig.getNumByTempId(POWDER) === 4, 'the bag');
  await press(view().btn_check);
  await press(view().btn_lw, 700);
  expect([view().txt_sld.text, view()._list2.selectedItem]).toEqual(['24/60', TEA]);
  await press(view().btn_lw, 700);
  expect([view().txt_lv.text, bagOf(player).balanceOf(TEA)]).toEqual(['Lv3', 790]);
  expect(SettingManager.getInst().getData('jianFaCheck')).toBe(1);
});

test('a lost link leaves the manual and the material chosen, also one that the bag lacks', async () => {
  await open();
  player.pay(`${POWDER},200`);
  await until(() => !ItemConfig.getNumByTempId(POWDER), 'the bag');
  const { _list: manuals, _list2: materials } = view();
  await press(materials.cellAt(1)!);
  await press(materials.cellAt(0)!);
  await press(manuals.cellAt(3)!);
  await regainLink();
  expect([materials.selectedItem, manuals.selectedIndex]).toEqual([POWDER, 3]);
});

test('a full stage is broken through, and the top offers nothing', async () => {
  await open('jianFaStageEnd');
  const shown = () => [view().lwBox, view().tpBox, view().max].map(({ visible }) => visible);
  expect([shown(), view().itemBox.txtNum.text]).toEqual([[false, true, false], '10/2']);
  await press(view().btn_tp);
  expect([shown(), view().txt_jie.text.slice(0, 3)]).toEqual([[true, false, false], '二阶·']);
  await push(player, 'GongFa_C', { GongFaAttr: { stageLv: STAGES, lv: 3 } });
  expect([shown(), view().jd.width]).toEqual([[false, false, true], 0]);
  await push(player, 'GongFa_C', {});
  expect([shown(), view().txt_name.text]).toEqual([[true, false, false], '流云诀']);
});

test('a manual is learned and takes effect, and the family is changed', async () => {
  await open();
  const marks = () => view()._list.cells.map(cell => `${+cell.sxz.visible}${+cell.xxBox.visible}`);
  expect(marks()).toEqual(['00', '10', '01', '00']);
  await press(view()._list.cellAt(2)!.xxBox);
  expect([topWindow<JianFaSuccessPanel>().txt_name.text, marks()]).toEqual(['逐风', ['00', '00', '10', '00']]);
  topWindow<JianFaSuccessPanel>().close();

  await press(view().btn_jt);
  const families = topWindow<JianFaChangePanel>();
  const first = families._list.cellAt(0) as JianFaItem;
  await press(first._list.cellAt(0)!.icon);
  expect(families.tips.txt_desc.text).toBe('运转太乙诀第1式，暴击提升0.25%。');
  await press(first.change);
  expect([families.onStage, view().txt_name.text, techniquesOf(player).type]).toEqual([false, '太乙诀', 1]);
});
