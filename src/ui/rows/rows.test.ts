/*
 * Checks the rows and lists that show attributes, texts and drop-down entries, against a small
 * attribute table opened before each test. Most expectations are exact texts or positions, so they
 * depend on that table, on the unit text and on the default sizes and gaps of the controls. Markup
 * is stripped where only the wording counts.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { LanguageManager } from '#core/text/LanguageManager';
import { AttrConfig } from '#data/roles/AttrConfig';
import { type HtmlText, Label, type List, type Picture, View } from '#engine';
import { open, passTime } from '#engine/headless/headless';
import { library } from '#local/content/library';
import { AttrCompareBox } from './AttrCompareBox';
import { AttributeList } from './AttributeList';
import { AttrRender } from './AttrRender';
import { ComboListItem } from './ComboListItem';
import { TextRows } from './TextRows';

/**
 * `order` sorts the compared lines, `type` 1 is what `onlyBase` keeps, and the two `gongJi`
 * entries name each other as the ends of one range.
 */
const roleDefinition = [
  { id: 'hp', name: '生命', order: 2, type: 1 },
  { id: 'gongJi', name: '攻击', order: 1, type: 1, groupId: 'gongJiMax' },
  { id: 'gongJiMax', name: '攻击', order: 1, type: 1, groupId: 'gongJi' },
  { id: 'baoJi', name: '暴击', order: 3, type: 2, show: '%' },
];

beforeEach(() => {
  startCore();
  ConfigManager.openLibrary(library({ roleDefinition }));
  AttrConfig.init();
  LanguageManager.langParseJson([{ id: 2909, msg: '{0}万' }]);
});

test.each([
  ['risen', 120, 100, 'common/img_jt3.png'],
  ['fallen', 100, 120, 'common/img_jt4.png'],
  ['new', 100, 0, 'common/img_new.png'],
  ['the same', 100, 100, false],
])('a line marks a value that is %s', (_state, current, previous, skin) => {
  const { imgArrow } = attributeRow(current, current, previous);
  expect(imgArrow.visible && imgArrow.skin).toBe(skin);
});

test('a line writes amounts in units, and texts as they are', () => {
  // Numeric strings are converted like numbers: 1,250,000 becomes 125 units of ten thousand, while
  // 999,999 stays in digits. The empty string needs its own case, because `Number('')` is 0.
  const values = [999_999, '1250000', '3.5%', ''].map(value => attributeRow(value).txtCurrValue.text);
  expect(values).toEqual(['999999', '125万', '3.5%', '']);
});

test('a long name and a long amount share the line', () => {
  const row = new AttrRender();
  row.setLinkData('强化道法伤害加成', '123456%');
  const { txtCurrName: name, txtCurrValue: value } = row;
  expect(value.x + value.width).toBeLessThanOrEqual(row.width);
  // Both texts shrink by the same factor when the line is too short, so neither may lose more than
  // 30% of its length.
  for (const text of [name, value]) expect(text.width / text.textWidth).toBeGreaterThan(0.7);
});

test('the arrow of a change that was just made comes up slowly, and goes', () => {
  const row = open(Object.assign(new AttrRender(), { showTween: true }));
  row.setLinkData('攻击', 120, 120, 100);
  // The steps add up to 0, 400, 900, 1900 and 2100 ms. The fade takes 800 ms, so 400 gives half,
  // and the arrow is hidden after 2000. A 0 means visible but transparent, false means hidden.
  const seen = [0, 400, 500, 1000, 200].map(ms => {
    if (ms) passTime(ms);
    return row.imgArrow.visible && Math.round(row.imgArrow.alpha * 10) / 10;
  });
  expect(seen).toEqual([0, 0.5, 1, 1, false]);
});

test('attributes are compared line by line, ranges in one', () => {
  const linesOf = (...sets: Parameters<AttrCompareBox['setData']>) => {
    box.setData(...sets);
    // Lines are kept for reuse after they are taken off, so only those with a parent are on
    // display.
    return box._renders
      .filter(line => line.parent)
      .map(({ txt_attr1, txt_attr2, txt_attr3 }) =>
        [txt_attr1, txt_attr2, txt_attr3].map(({ text }) => HtmlUtil.filterHtml(text)).filter(Boolean),
      );
  };
  const box = new AttrCompareBox();
  const before = 'baoJi,350|hp,900|gongJi,10|gongJiMax,20';
  expect(linesOf(before, 'gongJi,15|gongJiMax,25|baoJi,400')).toEqual([
    ['攻击：10-20', '攻击：15-25'],
    ['生命：900'],
    ['暴击：3.5%', '暴击：4%'],
  ]);
  box.isShowRightName = false;
  expect(linesOf(before, 'hp,950', true)).toEqual([['攻击10-20'], ['生命900', '950']]);
  expect([linesOf('', 'hp,5'), box.height]).toEqual([[], 0]);
});

test('a list of attributes shares its width among the columns, and scrolls what it has no room for', () => {
  const room = { width: 208, height: 50, columns: 2, isCentred: true, separator: '+' };
  const list = open(Object.assign(new AttributeList(), room));
  const lines = list.childAt(0) as List;
  const places = () => lines.cells.map(({ x, y, width }) => [x, lines.y + y, width]);
  list.show('hp,900|gongJi,10|gongJiMax,20');
  expect(HtmlUtil.filterHtml(list.text)).toBe('生命+900攻击+10-20');
  // Two columns with a gap of 8 in a width of 208 are (208 + 8) / 2 - 8 = 100 wide. The single row
  // is 23 high, which centred in 50 leaves 13.5 above it.
  expect([places(), lines.scrollBar.max]).toEqual([
    [
      [0, 13.5, 100],
      [108, 13.5, 100],
    ],
    0,
  ]);

  list.compare('攻击+1\n生命+2\n暴击+3', '攻击+2\n\n暴击+4');
  const texts = (lines.cells as unknown as { text: HtmlText; arrow: Picture }[]).map(
    ({ text, arrow }) => text.text + (arrow.visible ? ' to' : ''),
  );
  expect(texts).toEqual(['攻击+1 to', '攻击+2', '生命+2', '']);
  // Three rows of 23 with two gaps of 6 make 81, which is 31 more than the height of 50. A list
  // that fills the height has nothing left to centre.
  expect([lines.y, lines.scrollBar.max]).toEqual([0, 31]);

  list.compareAttributes('baoJi,350|hp,900', 'hp,950|gongJi,10|gongJiMax,20');
  expect([list.text, list.nextText]).toEqual(['攻击+0\n生命+900\n暴击+3.5%', '攻击+10-20\n生命+950\n暴击+0%']);
});

test('attributes begin at the top when they are those of another, or come up again', () => {
  const list = open(Object.assign(new AttributeList(), { width: 200, height: 50, owner: 1 }));
  const { scrollBar } = list.childAt(0) as List;
  const show = (amount: number) => {
    list.show(`hp,${amount}|gongJi,${amount}|baoJi,${amount}`);
    return scrollBar.value;
  };
  show(1);
  scrollBar.value = 20;
  // New amounts for the same owner keep the position of 20. A new owner resets it, and so does
  // leaving the stage.
  const places = [show(2)];
  list.owner = 2;
  places.push(show(2));
  scrollBar.value = 20;
  list.removeSelf();
  open(list);
  expect([...places, show(3)]).toEqual([20, 0, 0]);
});

test('rows of text are as tall as what they show, and begin at the top again', () => {
  class Row extends View {
    readonly text = this.addChild(Object.assign(new Label(), { width: 60, fontSize: 20, wordWrap: true }));
    protected override onData(): void {
      this.text.text = String(this.dataSource);
    }
  }
  const rows = open(Object.assign(new TextRows<Row>(), { cell: Row, width: 60, height: 50, space: 10 }));
  const line = Object.assign(new Label(), { fontSize: 20, text: '一' }).height;
  rows.show(['一二三四五六七', '一', '一']);
  const places = rows.rows.map(({ y }) => y);
  // Three characters of size 20 fit into a width of 60, so the first text wraps to three lines and
  // pushes the others down.
  expect([places, rows.vScrollBar.max]).toEqual([[0, 3 * line + 10, 4 * line + 20], 5 * line + 20 - 50]);
  rows.scrollTo(0, 40);
  rows.show(['一']);
  expect([rows.rows.length, rows.vScrollBar.max, rows.vScrollBar.value]).toEqual([1, 0, 0]);
});

test('an entry of a drop-down list takes its colour, and its place in the frame', () => {
  const cell = new ComboListItem();
  const shown = ['紫色|#8f55e7|4', { text: '全部', index: 2, len: 3 }, 0, { label: '橙色', index: 0, len: 1 }].map(
    entry => {
      cell.dataSource = entry;
      return [cell.lbl.text, cell.lbl.color, cell.myselectBox.frame];
    },
  );
  // The third part of the first text is ignored. The bare 0 counts as no data, so the cell repeats
  // the entry before it. A single entry is both first and last, and takes the first frame.
  expect(shown).toEqual([
    ['紫色', '#8f55e7', 0],
    ['全部', '#ecfbfe', 2],
    ['全部', '#ecfbfe', 2],
    ['橙色', '#ecfbfe', 0],
  ]);
});

function attributeRow(value: string | number, current = 0, previous = 0): AttrRender {
  const row = new AttrRender();
  row.setLinkData('攻击', value, current, previous);
  return row;
}
