import { beforeEach, expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { readItems } from '#data/bag/headless';
import { ItemConfig } from '#data/items/ItemConfig';
import { AttrConfig } from '#data/roles/AttrConfig';
import { AttrUtil } from '#data/roles/AttrUtil';
import { click, open, passTime } from '#engine/headless/headless';
import { items } from '#local/features/items/items';
import { ModuleCommand } from '#tables/ModuleCommand';
import { attributeRows } from '#ui/compare/attributeRows';
import { PieceComparison } from '#ui/compare/PieceComparison';
import { OddsPopup } from '#ui/messages/OddsPopup';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { readOdds } from '#ui/rows/OddsRow';
import { startModules } from '../base/headless';
import { LegionFightAlert } from './view/LegionFightAlert';
import { MaoXianAttrPanel } from './view/MaoXianAttrPanel';

const roleDefinition = [
  { id: 'hp', name: '生命', type: 5 },
  { id: 'hit', name: '伤害', type: 2, groupId: 'hitMax' },
  { id: 'hitMax', name: '最大伤害', type: 2, groupId: 'hit' },
  { id: 'calm', name: '抗晕', type: 3, show: '%' },
  { id: 'luck', name: '幸运', type: 9 },
].map((row, order) => ({ ...row, order }));

const attributes = (text: string) => AttrUtil.getAttrVOs(text)!;

beforeEach(() => {
  startModules();
  readItems({ ...items.tables, roleDefinition });
  AttrConfig.init();
});

test('attributes stand in the sections of their kinds, ranges in one line', () => {
  const panel = MaoXianAttrPanel.getInstance();
  const lines = () =>
    [panel._list1, panel._list2, panel._list3, panel._list4].map(({ text }) =>
      text.replace(/<[^>]+>/g, '').replace('&nbsp;', ' '),
    );
  panel.showInfo(attributes('calm,1250|hitMax,9|hit,5|hp,25000|luck,1|unknown,1'), '怪物信息');
  panel.showInfo(undefined, '详细属性');
  expect([panel.onStage, panel.txt_title.text, lines()]).toEqual([
    true,
    '详细属性',
    ['生命 25000', '伤害 5-9', '抗晕 12.5%', ''],
  ]);
  panel.showTotals(attributes('hp,1|hp,2'), '累计加成');
  expect(lines()).toEqual(['生命 3', '伤害 0-0', '抗晕 0%', '']);
});

test('long rules scroll and begin at the top again; a link is announced and closes them', () => {
  const rules = new LegionFightAlert();
  const bar = rules.infoBox.vScrollBar;
  const long = '规则<br/>'.repeat(60);
  rules.showInfo(long);
  passTime();
  bar.value = 300;
  expect(bar.value).toBe(300);
  rules.showInfo(long);
  expect(bar.value).toBe(0);

  const links: string[] = [];
  DispatchManager.addEventListener(ModuleCommand.ALERT_LINK_EVENT, link => links.push(link), links);
  rules.showInfo(HtmlUtil.link('前往'.repeat(11), 'shop'));
  passTime();
  expect(bar.max).toBe(0);
  click(rules.txtContent);
  expect([links, rules.onStage]).toEqual([['shop'], false]);
});

test('odds are read from a table and written as percentages', () => {
  const popup = OddsPopup.getInstance();
  popup.showInfo(readOdds('3,3090|5,1', quality => `${quality}品`));
  expect(popup._list.cells.map(row => `${row.txt_name.text} ${row.txt_val.text}`)).toEqual(['3品 30.9%', '5品 0.01%']);
});

test('a success closes at a click or by itself, and its time begins anew at each showing', () => {
  const popup = Object.assign(new SuccessPopup(), { closesAfter: 3000 });
  popup.popUp();
  passTime(2000);
  click(popup);
  expect(popup.onStage).toBe(false);
  popup.popUp();
  passTime(2000);
  expect(popup.onStage).toBe(true);
  passTime(1100);
  expect(popup.onStage).toBe(false);
});

test('a comparison points to the better choice, and has one column when nothing is worn', () => {
  const view = open(PieceComparison);
  const item = ItemConfig.getInstance().getItemVoByStr('10113');
  const rows = attributeRows(attributes('hp,5|hit,2|calm,100'), attributes('hp,9|hit,2'));
  view.show({ item, power: 70, groups: [rows] }, { item, power: 100, groups: [] });
  expect(rows.map(({ imgArrow }) => imgArrow.visible && imgArrow.skin)).toEqual([
    'common/img_jt4.png',
    false,
    'common/img_new.png',
  ]);
  expect([view.lblPower.text, view.eff.x > view.btnBroken.x]).toEqual(['-30', true]);

  const wornRows = [1, 2].map(() => attributeRows(attributes('hp,5|hit,2|calm,100')));
  view.show({ item, power: 70, groups: [] }, { item, power: 100, groups: wornRows });
  expect([view.boxOrg.height, view.boxNew.y + view.boxNew.height]).toEqual([view.height, view.height]);

  view.show({ item, power: 70, groups: [] });
  expect([view.lblPower.text, view.btnReplace.label, view.boxNew.rows.numChildren]).toEqual(['+70', '穿 戴', 0]);
  expect([view.boxOrg, view.btnBroken, view.chk].some(one => one.visible)).toBe(false);
});
