/*
 * Checks that a layout description turns into a working view, and that the same description can be
 * read for its pictures with no control made. Both tests use Row, whose picture takes its width
 * from its parent's edges: the first looks at its fields, the second at the computed size.
 * Registered names stay in a map that the whole module shares, so the check that "test.Stars" is
 * unknown has to come before its registration.
 */
import { expect, test } from 'vitest';
import {
  box,
  button,
  classNamed,
  data,
  image,
  label,
  layout,
  layoutOf,
  Picture,
  part,
  preload,
  progressBar,
  registerClasses,
  skinsOf,
  tabBar,
  View,
} from '#engine';

class RowUI extends layout(
  { width: 200, height: 40 },
  data<{ title: string }>(),
  image('', { skin: 'mail/row.png', left: 5, right: 5, height: 40, sizeGrid: '8,8,8,8' }),
  label('1'),
) {}
class Row extends RowUI {
  protected override onData(): void {
    this[1].text = this.dataSource.title;
  }
}
class Stars extends View {
  count = 0;
}

test('controls become fields, also through nested controls and layouts', () => {
  const outer = layout(
    { width: 300, height: 50 },
    part<Stars>('test.Stars')('stars', { count: 3 }),
    part(Row)('row', { x: 9 }, label('extra', { text: 'e', name: 'more' })),
    box('', {}, box('', {}, button('deep', { label: '领取' }))),
  );
  expect(classNamed('test.Stars')).toBeUndefined();
  expect(() => new outer()).toThrow('test.Stars');
  registerClasses({ Stars }, 'test.');
  const view = new outer();
  view.row.dataSource = { title: '奖励' };
  expect([view.width, view.stars.count, view.row[1].text, view.deep.label]).toEqual([300, 3, '奖励', '领取']);
  // The three children are the picture, label "1" and the added "extra"; parts with an empty name
  // leave no field.
  expect([view.row.childNamed('more'), view.row.numChildren, '' in view]).toEqual([view.extra, 3, false]);
  // Fields of nested parts land on the same view, so the "a" inside the box collides with the
  // outer one.
  expect(() => new (layout({}, label('a'), box('b', {}, label('a'))))()).toThrow('already has "a"');
});

test('tools read the pictures of a layout without making it', () => {
  class Never extends Picture {
    constructor() {
      super();
      throw new Error('was made');
    }
  }
  class Shop extends layoutOf(Never)(
    { width: 600, height: 700 },
    preload('shop/later.png'),
    button('buy', { skin: 'common/btn_1.png', width: 150, height: 60, stateNum: 2 }),
    button('plain', { skin: 'common/btn_3.png' }),
    progressBar('bar', { skin: 'common/bar.png', width: 90, height: 20 }),
    tabBar('tabs', { skin: 'common/tab.png' }),
    box('body', { left: 10, right: 10 }, part(Row)('row', { right: 0, left: 0 })),
  ) {}
  // The row picture's width comes from 600 - 10 - 10 = 580 for the body, 580 again for the row,
  // then 580 - 5 - 5 = 570.
  const uses = skinsOf(Shop).map(({ skin, width, height, stateNum }) => [skin, width, height, stateNum]);
  expect(uses).toEqual([
    ['shop/later.png', undefined, undefined, 1],
    ['common/btn_1.png', 150, 60, 2],
    ['common/btn_3.png', undefined, undefined, 3],
    ['common/bar.png', 90, 20, 1],
    ['common/bar$progress.png', 90, 20, 1],
    ['common/tab.png', undefined, undefined, 3],
    ['mail/row.png', 570, 40, 1],
  ]);
  expect(skinsOf(Shop).at(-1)?.sizeGrid).toBe('8,8,8,8');
});
