/*
 * Pins down how attribute texts are parsed, summed, formatted and ordered by `AttrConfig` and
 * `AttrUtil`. Before each test a table of four attributes is loaded, and its `order`, `show` and
 * `groupId` columns decide the expected results. Values are written as "key,value" pairs joined by
 * "|".
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { ArrayUtil } from '#core/objects/ArrayUtil';
import { ConfigManager } from '#core/resources/ConfigManager';
import { LanguageManager } from '#core/text/LanguageManager';
import { library } from '#local/content/library';
import { AttrConfig } from './AttrConfig';
import { AttrUtil } from './AttrUtil';

const PLAIN = '';

beforeEach(() => {
  startCore();
  vi.spyOn(LanguageManager, 'getMessage').mockImplementation((id, ...values) => `${id}:${values}`);
  const rows = [
    { id: 'atkMax', name: '最大攻击', order: 4, groupId: 'atkMin' },
    { id: 'hpMax', name: '生命', order: 2, iconId: 'up,down', groupId: '' },
    { id: 'atkMin', name: '攻击', order: 3, groupId: 'atkMax' },
    { id: 'baoJi', name: '暴击', order: 1, show: '%', fly: 1, iconId: 7 },
  ];
  ConfigManager.openLibrary(library({ roleDefinition: rows, roleWinAtt: [{ id: 'hpMax' }] }));
  AttrConfig.init();
});

test('knows the attributes once their table is read', () => {
  expect(AttrConfig.attrKeys).toEqual(['baoJi', 'hpMax', 'atkMin', 'atkMax']);
  expect(['hpMax', 'baoJi', 'atkMin'].map(key => AttrConfig.getAttrCfg(key)!.iconIds)).toEqual([
    ['up', 'down'],
    ['7'],
    undefined,
  ]);
  // `map` gets the bare method, so it has to work without `this`. The name alone does not decide:
  // `hpMax` has no partner in `groupId` and is no maximum.
  expect(['atkMax', 'atkMin', 'hpMax', ''].map(AttrConfig.isMaxAttr)).toEqual([true, false, false, false]);
  expect([AttrConfig.isFlyAttr('baoJi'), AttrConfig.getAttrName('none'), AttrConfig.roleAttrWin]).toEqual([
    true,
    '',
    [{ id: 'hpMax' }],
  ]);
  const list = ['hpMax', 'none', 'baoJi'].map(key => ({ key }));
  // Sorts in place by the table's `order`, and drops keys that the table lacks.
  ArrayUtil.attributeSortByString(list);
  expect(list).toEqual([{ key: 'baoJi' }, { key: 'hpMax' }]);
});

test('reads attribute texts and adds up equal keys', () => {
  expect(AttrUtil.getAttrVOs('')).toBeUndefined();
  expect(AttrUtil.getAttrVOs('power,5|')).toEqual([
    { key: 'power', value: '5' },
    { key: '', value: '' },
  ]);
  const sum = [
    { key: 'hpMax', value: 5300 },
    { key: 'power', value: '100' },
  ];
  // 5000 + 300 gives the number 5300 at the place of the first `hpMax`; `power` occurs once and
  // keeps its string.
  expect(AttrUtil.getAttrVoList('hpMax,5000|power,100|hpMax,300')).toEqual(sum);
  const [first, second] = AttrUtil.getAttrVOs('hpMax,1|hpMax,2')!;
  expect(AttrUtil.attributeAdd([first!, second!])).toEqual([{ key: 'hpMax', value: 3 }]);
  expect(first!.value).toBe('1');
  // With `false` the sum is written into the first entry itself, so the check that it still holds
  // "1" must come before this call.
  expect(AttrUtil.attributeAdd([first!, second!], false)[0]).toBe(first);
  expect(first!.value).toBe(3);
});

test('writes values as percentages or with units', () => {
  const share = { key: 'baoJi', value: '1234' };
  const life = { key: 'hpMax', value: '1234567' };
  expect([AttrConfig.getAttrFormat(share), AttrConfig.getAttrFormat(share, 2)]).toEqual(['12.3%', '12.34%']);
  expect([AttrConfig.getAttrFormat(life), AttrConfig.getAttrFormat2('baoJi', 1000)]).toEqual(['1234567', '10.0%']);
  expect(AttrUtil.getAttrDesList(share, null, PLAIN, PLAIN)).toEqual(['暴击：', '12.34%']);
  // 1234567 / 10000 is 123.4567, which is cut to two decimals; rounding would give 123.46.
  expect(AttrUtil.getAttrDesList(life, null, PLAIN, PLAIN)![1]).toBe('2909:123.45');
  expect(AttrUtil.getAttrDesList(life, null, PLAIN, PLAIN, { useUnits: false })![1]).toBe('1234567');
  expect(AttrUtil.getAttrDesList({ key: 'hpMax', value: '' }, null, '#fff', PLAIN, { nameSize: 9 })![0]).toBe(
    "<span style='font-size:9px' color='#fff'>生命：</span>",
  );
  expect(AttrUtil.getAttrDesList(undefined)).toBeUndefined();
});

test('writes lists in the order of the table, with the ends of a range together', () => {
  const text = 'atkMax,200|hpMax,50|atkMin,100|baoJi,1000';
  // The range stands at the place of `atkMin`, lower end first, although the text names the
  // maximum first.
  expect(AttrUtil.getAttriDes(text, PLAIN, PLAIN)).toBe('暴击：10%\n生命：50\n攻击：100-200');
  const options = { separator: '', valuePrefix: '+', namePrefix: '·', lineSeparator: ' ' };
  expect(AttrUtil.getAttriDes('hpMax,5|baoJi,100', PLAIN, PLAIN, true, options)).toBe('·暴击+1% ·生命+5');
  expect(AttrUtil.getAttriDes('hpMax,5|baoJi,100', PLAIN, PLAIN, false)).toBe('1%\n5');
  // A maximum without its minimum writes nothing.
  expect(AttrUtil.getAttriDes('atkMax,5')).toBe('');
  const list = AttrUtil.getAttrVOs('hpMax,5|baoJi,100')!;
  // Unlike `getAttriDes`, these two keep the order of the list and one decimal: 100 becomes 1.0%,
  // not 1%.
  expect(AttrUtil.getAttrDes2(list, '+', ' ')).toBe('生命+5 暴击+1.0%');
  expect(AttrUtil.getAttrDes4(list, '+')).toBe('+5\n+1.0%');
});
