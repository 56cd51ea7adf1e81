import { beforeEach, describe, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { Box, Label, List, Panel, stage } from '#engine';
import { open, passTime } from '#engine/headless/headless';
import { ArrayUtil } from './ArrayUtil';
import { MathUtil } from './MathUtil';
import { ObjectPool } from './ObjectPool';
import { ObjectUtil } from './ObjectUtil';
import { OrderedDictionary } from './OrderedDictionary';

beforeEach(startCore);

describe('an ordered dictionary', () => {
  test.each([
    ['of any keys', false, ['new', 'b']],
    ['of texts', true, ['new', 'b']],
  ])('%s keeps places, also where a number is asked for as text', (_, mapKey, values) => {
    const table = new OrderedDictionary<string>(mapKey);
    table.set('5', 'a');
    table.set('x', 'b');
    table.set(5, 'new');
    expect([table.values, table.get('5'), table.get(5), table.indexOf('x'), table.length]).toEqual([
      values,
      'new',
      'new',
      1,
      2,
    ]);
    expect([table.remove(5), table.remove('5'), table.values]).toEqual([true, false, ['b']]);
  });

  test('drops in an update what is not set again, unless nothing is', () => {
    const table = new OrderedDictionary<number>();
    for (const [value, key] of ['a', 'b', 'c'].entries()) table.set(key, value);
    table.startUpdate();
    table.endUpdate();
    expect(table.keys).toEqual(['a', 'b', 'c']);
    table.startUpdate();
    table.set('b', 7);
    table.set('a', 8);
    table.endUpdate();
    expect([table.keys, table.values]).toEqual([
      ['a', 'b'],
      [8, 7],
    ]);
  });
});

describe('the object pool', () => {
  class Bullet {
    static readonly classType: string = 'test.Bullet';
    resets = 0;
    dispose() {
      this.resets++;
    }
  }
  const bullets = (count: number) => Array.from({ length: count }, () => new Bullet());

  test('resets what comes in, once, and hands out the last one, or the oldest of several', () => {
    const [a, b, c] = [new Bullet(), new Bullet(), new Bullet()];
    for (const spent of [a, b, c, a]) ObjectPool.disposeObject(spent);
    expect(a.resets).toBe(1);
    expect(ObjectPool.getObject(Bullet)).toBe(c);
    const taken = ObjectPool.getObjects(Bullet, undefined, 3);
    expect([taken[0] === a, taken[1] === b, taken[2]!.resets]).toEqual([true, true, 0]);
    ObjectPool.disposeObject(a);
    expect(ObjectPool.getObject(Bullet)).toBe(a);
  });

  test('leaves alone what it has no room for', () => {
    ObjectPool.disposeObjects(bullets(195));
    const list = bullets(10);
    const last = list[9]!;
    ObjectPool.disposeObjects(list);
    expect([ObjectPool.getPool(Bullet.classType).length, last.resets, list]).toEqual([200, 0, []]);
    expect(() => ObjectPool.getObject(Box)).toThrow();
  });
});

describe('lists', () => {
  const rows = [
    { id: 1, star: 2, level: 5 },
    { id: 2, star: 3, level: 1 },
    { id: 3, star: 2, level: 9 },
    { id: 4, star: 3, level: 1 },
  ];
  type Row = (typeof rows)[number];
  test.each([
    ['ascendingAttr', ArrayUtil.ascendingAttr<Row>('level'), [2, 4, 1, 3]],
    ['descendingAttr', ArrayUtil.descendingAttr<Row>('level'), [3, 1, 2, 4]],
    ['ascendingAttr2', ArrayUtil.ascendingAttr2<Row>('star', 'level'), [1, 3, 2, 4]],
    ['descendingAttr2', ArrayUtil.descendingAttr2<Row>('star', 'id'), [4, 2, 3, 1]],
    ['optionalSortAttr', ArrayUtil.optionalSortAttr<Row>('star,level', '1'), [2, 4, 1, 3]],
  ])('are sorted by %s', (_, compare, ids) => {
    expect([...rows].sort(compare).map(row => row.id)).toEqual(ids);
  });

  test('change in place', () => {
    const list = [1, 2, 3, 4, 5];
    ArrayUtil.remove(list, 9);
    ArrayUtil.remove(list, 2);
    expect(list).toEqual([1, 5, 3, 4]);
    expect([ArrayUtil.removeAt(list, 3), ArrayUtil.removeAt(list, 3), list]).toEqual([4, undefined, [1, 5, 3]]);
    ArrayUtil.unshift(list, 3);
    ArrayUtil.splice(ArrayUtil.append(list, [5, 6, 6]), -2, 9);
    ArrayUtil.delete(list, 1);
    expect(list).toEqual([5]);
    expect([ArrayUtil.equal([1], [1]), ArrayUtil.equal([1], ['1']), ArrayUtil.equal(null, null)]).toEqual([
      true,
      false,
      false,
    ]);
  });

  test('are shuffled without loss', () => {
    const numbers = Array.from({ length: 50 }, (_, index) => index);
    const source = [...numbers];
    const shuffled = ArrayUtil.randomSort1(source);
    expect(source).toEqual([]);
    expect(shuffled).not.toEqual(numbers);
    expect(ArrayUtil.randomSort(shuffled).sort(ArrayUtil.ascending)).toEqual(numbers);
  });

  test('of attributes follow an order; without one they stay as they are', () => {
    const list = ['hp', 'speed', 'attack', 'hp'].map((key, index) => ({ key, index }));
    ArrayUtil.attributeSortByString(list);
    expect(list).toHaveLength(4);
    ArrayUtil.attributeSortByString(list, ['attack', 'defence', 'hp']);
    expect(list.map(({ index }) => index)).toEqual([2, 0]);
  });

  test('are used again when they were given back', () => {
    const list = ArrayUtil.newArray2('a', 'b');
    ArrayUtil.recycArray(list);
    ArrayUtil.recycArray(list);
    expect([ArrayUtil.newArray1('c'), ArrayUtil.newArray()]).toEqual([['c'], []]);
    expect(list).toEqual(['c']);
  });
});

describe('geometry', () => {
  test.each([
    [0, -1, 0],
    [1, -1, 1],
    [1, 0, 2],
    [1, 1, 3],
    [0, 1, 4],
    [-1, 1, 5],
    [-1, 0, 6],
    [-1, -0, 6],
    [-1, -1, 7],
  ])('knows that (%i, %i) goes in direction %i', (dx, dy, code) => {
    expect(MathUtil.getDiretion(dx, dy)).toBe(code);
  });

  test.each([
    [5, 0, true],
    [5, 10, false],
    [0, 5, true],
    [10, 5, false],
    [5, 5, true],
    [-1, 5, false],
  ])('counts the upper and left edges of a polygon as inside: (%i, %i)', (x, y, inside) => {
    const square = [
      { x: 0, y: 0 },
      { x: 10, y: 0 },
      { x: 10, y: 10 },
      { x: 0, y: 10 },
    ];
    expect(MathUtil.inPolygon({ x, y }, square)).toBe(inside);
  });

  test('finds points and bands', () => {
    const near = (x: number, y: number) => ({ x: expect.closeTo(x, 9), y: expect.closeTo(y, 9) });
    expect(MathUtil.getExtensionPoint({ x: 1, y: 1 }, { x: 1, y: 5 }, 10)).toEqual(near(1, 11));
    expect(MathUtil.getPointOnEllipse(10, 10, 4, 2, Math.PI / 2)).toEqual(near(10, 12));
    expect(MathUtil.getPointOnEllipse(0, 0, 4, 2, 0, Math.PI / 2)).toEqual(near(0, 4));
    const [a, b] = [
      { x: 0, y: 0 },
      { x: 0, y: 9 },
    ] as const;
    expect(MathUtil.getRectRange(90, a, b, 2).map(({ x, y }) => [x, y])).toEqual([
      [-2, 0],
      [2, 0],
      [2, 9],
      [-2, 9],
    ]);
    expect(MathUtil.onSpeedCalCd(1000, 400, 500)).toBe(900);
  });
});

describe('controls', () => {
  test('are held still in the panels and lists round them', () => {
    const [panel, list, label] = [new Panel(), new List(), new Label()];
    open(panel).addChild(list).addChild(label);
    const bars = [panel.vScrollBar, list.scrollBar];
    MathUtil.setParentScrollBarAble(label, false);
    expect(bars.map(bar => bar.touchEnabled || bar.wheelEnabled)).toEqual([false, false]);
    MathUtil.setParentScrollBarAble(label, true);
    expect(bars.map(bar => bar.touchEnabled && bar.wheelEnabled)).toEqual([true, true]);
    panel.visible = false;
    expect(MathUtil.displayAndVisible(label)).toBe(false);
  });

  test('take the place of others', () => {
    const old = Object.assign(new Box(), { width: 300, bottom: 20, left: 10 });
    const child = old.addChild(new Label());
    stage.addChild(old);
    stage.addChild(new Box());
    const panel = ObjectUtil.replaceUI(old, new Panel());
    expect([panel.width, panel.bottom, panel.left, panel.hasHeight]).toEqual([300, 20, 10, false]);
    expect([stage.children[0] === panel, old.parent, panel.children]).toEqual([true, null, [child]]);
  });

  test('a substitute follows its label', () => {
    const label = open(new Label());
    const substitute = ObjectUtil.createLabelReplace(label);
    expect(ObjectUtil.createLabelReplace(label)).toBe(substitute);
    label.text = '12';
    passTime();
    label.text = '21';
    passTime();
    expect([substitute.text, substitute.color, label.alpha]).toEqual(['21', '#dbd0b3', 0]);
  });
});

test('records are copied deeply, and keep what they inherit', () => {
  const record = Object.assign(Object.create({ level: 1 }), {
    items: [{ id: 1 }],
    bytes: new Uint8Array([1]),
    name: '',
  });
  const deep = ObjectUtil.clone(record);
  const flat = ObjectUtil.clone(record, false);
  record.items[0].id = 2;
  record.bytes[0] = 2;
  expect([deep.items[0].id, deep.bytes[0], deep.level, flat.items[0].id]).toEqual([1, 1, 1, 2]);

  const list = [7, 8, 9];
  const dest = { items: list, name: 'a' };
  ObjectUtil.copyObject(dest, record);
  expect([dest.items === list, dest.items, dest.name]).toEqual([true, [{ id: 2 }], '']);

  class Attr extends ObjectUtil {
    static readonly classType = 'test.Attr';
    value = 5;
    parts: Attr[] = [];
    clone() {
      return this.cloneSelf(Attr);
    }
  }
  const attr = Object.assign(new Attr(), { value: 0, parts: [Object.assign(new Attr(), { value: 3 })] });
  const copy = attr.clone();
  expect([copy.value, copy.parts[0]!.value, copy.parts[0] === attr.parts[0]]).toEqual([5, 3, false]);
  expect(copy.parts[0]).toBeInstanceOf(Attr);
});
