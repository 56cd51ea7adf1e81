/*
 * Feeds replies of the login server to ServiceListPage and compares its categories, written as one
 * line of text each, with the expected ones.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { open } from '#engine/headless/headless';
import { type ServerList, ServiceListPage } from './ServiceListPage';

beforeEach(startCore);

/**
 * Ids rise while sids fall, so the page must sort: of 45 servers, id 100 is s45 and id 144 is s1.
 */
const servers = (count: number) =>
  Array.from({ length: count }, (_, i) => ({ id: 100 + i, sid: String(count - i), name: `s${count - i}`, status: 1 }));

/** Each category with its servers; the selected one is marked. */
function shown(reply: ServerList): string[] {
  const page = open(ServiceListPage);
  page.dataProvider = reply;
  expect(page.listService.array).toBe(page.cateArr.find(({ selected }) => selected)?.list);
  return page.cateArr.map(({ text, list, selected }) => {
    const names = list.length > 3 ? [list[0]!.name, '…', list.at(-1)!.name] : list.map(({ name }) => name);
    return `${selected ? '>' : ''}${text}: ${names.join(' ')}`;
  });
}

// Any entry in lastService selects the first category, even a 7 that matches no server; otherwise
// the second is selected. Only a list that starts with a number is looked up by id, so '100'
// counts as a record without a name and drops out.
test.each<[string, ServerList, string[]]>([
  [
    'groups of twenty, the newest first',
    { servers: servers(45), lastService: [144, 101, 7], hope: [100] },
    ['>最近登录服: s1 s44', '推荐服: s45', '41-60区: s45 … s41', '21-40区: s40 … s21', '1-20区: s20 … s1'],
  ],
  ['a full group alone', { servers: servers(20) }, ['最近登录服: ', '>推荐服: ', '1-20区: s20 … s1']],
  ['nothing', {}, ['最近登录服: ', '>推荐服: ', '1-20区: ']],
  [
    'whole records, a single one too',
    { servers: servers(1), lastService: [], hope: { id: 9, sid: 9, name: 'best', status: 1 } },
    ['最近登录服: ', '>推荐服: best', '1-20区: s1'],
  ],
  [
    'what names no server',
    { servers: [...servers(1), { id: 1, sid: 2, name: '', status: 1 }], lastService: [7], hope: ['100'] },
    ['>最近登录服: ', '推荐服: ', '1-20区: s1'],
  ],
])('lists %s', (_, reply, expected) => {
  expect(shown(reply)).toEqual(expected);
});
