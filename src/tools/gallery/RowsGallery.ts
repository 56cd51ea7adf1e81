/*
 * Shows attribute comparisons, attribute rows in several styles, a drop-down list and a money row.
 * What needs no tables, such as cell classes and labels, is set in the constructor; the rest waits
 * for #fill. The same two attribute strings go to all three comparison boxes, so that only their
 * layout options make them differ.
 */
import { FrameManager } from '#core/schedule/FrameManager';
import { AttrConfig } from '#data/roles/AttrConfig';
import { comboBox, layout, part, vbox } from '#engine';
import { AttrCompareBox } from '#ui/rows/AttrCompareBox';
import { AttrHtmlItem } from '#ui/rows/AttrHtmlItem';
import { AttrRender } from '#ui/rows/AttrRender';
import { AttrRender1 } from '#ui/rows/AttrRender1';
import { ComboListItem } from '#ui/rows/ComboListItem';
import { attributeList } from '#ui/rows/parts';
import { HListUI } from '#ui/rows/ui/HListUI';
import { MoneyRenderUI } from '#ui/rows/ui/MoneyRenderUI';
import { readTables } from './readTables';
import { caption, sheet } from './sheet';

const compareBox = part(AttrCompareBox);
const BEFORE = 'gongJi,1200|fangYu,800|hpMax,1250000|baoJi,350';
/**
 * Has no baoJi, which BEFORE does have, so the boxes also meet an attribute without a counterpart.
 */
const AFTER = 'gongJi,1500|fangYu,950|hpMax,1480000';
/**
 * Name, value and previous value: a rise of 300, a fall of 160, a start from zero and no change.
 */
const CHANGES = [
  ['攻击：', 1500, 1200],
  ['防御：', 640, 800],
  ['生命：', 1_250_000, 0],
  ['敏捷：', 45, 45],
] as const;

/** The lines of which lists and tooltips are made. */
export class RowsGallery extends layout(
  { width: 720, height: 1280 },
  ...sheet('列表行'),

  caption('属性对比', 104),
  compareBox('compare', { x: 66, y: 140 }),
  compareBox('compareClosely', { x: 111, y: 300, type: 2, fontSize: 22 }),
  compareBox('compareNames', {
    x: 66,
    y: 460,
    type: 3,
    fontSize: 22,
    isShowRightName: false,
    nameSuffix: '&nbsp;&nbsp;',
  }),

  caption('属性', 620),
  vbox('columns', { x: 66, y: 656, space: 6 }),
  vbox('closely', { x: 310, y: 656, space: 6 }),
  vbox('described', { x: 480, y: 656, width: 190, space: 10 }),
  attributeList('some', { x: 66, y: 804, width: 576, height: 50, columns: 4 }),

  caption('下拉与货币', 860),
  comboBox('quality', { x: 66, y: 896, skin: 'common/combobox.png', width: 200, labelSize: 23 }),
  part(MoneyRenderUI)('money', { x: 310, y: 902 }),
  part(HListUI)('cells', { x: 60, y: 1130 }),
) {
  readonly ready = readTables().then(() => this.#fill());

  constructor() {
    super();
    FrameManager.getInstance().startFrameLoop();
    this.quality.cell = ComboListItem;
    // Each label carries its colour behind the bar, in the same string as the word.
    this.quality.labels = ['绿色|#2c925b', '蓝色|#22aef0', '紫色|#8f55e7', '橙色|#ca6e24'];
    this.money.txtMoney.text = '88000';
    // The cell class is given here, before #fill hands the list its array.
    this.cells.list.cell = AttrHtmlItem;
  }

  #fill(): void {
    for (const box of [this.compare, this.compareClosely, this.compareNames]) box.setData(BEFORE, AFTER);
    const some = ['gongJi', 'fangYu', 'hpMax', 'baoJi'].map(key => ({ key, value: 350 }));
    // The four attributes three times over make twelve, or three rows of four columns. The spread
    // repeats the same four objects, which the list of cells below uses as well, so changing one
    // would show in several places.
    this.some.show([...some, ...some, ...some]);
    for (const [name, value, previous] of CHANGES) this.#addRows(name, value, previous);
    const effect = this.described.addChild(new AttrRender1());
    effect.setLinkData('暴击', '3.5%', AttrConfig.getAttrText('baoJi'), { current: 350, previous: 300 });
    this.cells.list.array = some;
    // Opened from code so that its rows can be seen without a click.
    this.quality.open();
  }

  #addRows(name: string, value: number, previous: number): void {
    this.columns.addChild(new AttrRender()).setLinkData(name, value, value, previous);
    // The flag is set on the new row before setLinkData, so it is already there when the values
    // arrive.
    const row = this.closely.addChild(Object.assign(new AttrRender(), { showTween: true }));
    row.setLinkData(name, value, value, previous);
  }
}
