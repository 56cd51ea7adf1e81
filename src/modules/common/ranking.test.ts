import { beforeEach, expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { LanguageManager } from '#core/text/LanguageManager';
import { readItems } from '#data/bag/headless';
import { QunXianHuiConfig } from '#data/progress/QunXianHuiConfig';
import { click, open, passTime } from '#engine/headless/headless';
import type { UserViewVO } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { startModules } from '../base/headless';
import { PersonRankType } from './PersonRankType';
import { type RankingRecord, RankType } from './RankingRecord';
import { PersonRankFrame } from './view/PersonRankFrame';
import { PersonRankView } from './view/PersonRankView';

const { CHAPTER, GUILD_TRIAL, REALM_CONTEST, DEMON_TOWER, TARGET, ANONYMOUS } = RankType;

/** Players by their ranks, with the same further fields. */
const ranked = (ranks: readonly number[], fields: Partial<RankingRecord> = {}): RankingRecord[] =>
  ranks.map(ranking => ({ ranking, userId: `u${ranking}`, name: `n${ranking}`, ...fields }));

const podium = ({ rankItem1, rankItem2, rankItem3 }: PersonRankView) =>
  [rankItem1, rankItem2, rankItem3].map(place => `${place.lblName.text} ${place.lblLayer.text}`.trim());
const rows = (view: PersonRankView) =>
  view.list.cells.map(row => `${row.place.txt_place.text} ${row.txtLayer.text}`.trim());
const ownLine = ({ myRank, myGkId, lblContent }: PersonRankView) => [myRank.text, myGkId.text, lblContent.visible];

beforeEach(() => {
  startModules();
  readItems({
    adventureCopy: [{ id: 7, chapter: 2, xChapter: 3, nume: '2-3' }],
    gongFaLvUp: [{ id: 9, step: 3, level: 5 }],
  });
  LanguageManager.langDict[2909] = '{0}万';
});

test('the first three stand on the podium, the others in the list; a click shows a player', () => {
  const view = open(new PersonRankView());
  const list = ranked([5, 1, 3, 4], { data: 120 });
  view.setDataSource(list, 4, 99, DEMON_TOWER, { conditions: ['一', '通关百层'] });
  passTime();
  expect([podium(view), rows(view)]).toEqual([
    ['n1 120层', '虚位以待', 'n3 120层'],
    ['4 120层', '5 120层'],
  ]);
  expect(ownLine(view)).toEqual(['我的排行：4', '99层', true]);
  expect([list.length, view.rankItem2.lblCondtion.visible, view.rankItem2.lblCondtion.text]).toEqual([
    4,
    true,
    '上榜条件：\n通关百层',
  ]);

  const asked: unknown[] = [];
  DispatchManager.addEventListener(ModuleCommand.OPEN_WINDOW_BY_ID, (...window) => asked.push(window), asked);
  for (const control of [view.list.cellAt(1)!.portrait, view.rankItem2, view.rankItem3]) click(control);
  expect(asked).toEqual(['u5', 'u3'].map(userId => [FunctionUIConst.UI_CHECK_INFO, [userId]]));
  view.setDataSource(ranked([4], { type: ANONYMOUS }));
  passTime();
  click(view.list.cellAt(0)!.portrait);
  expect(asked.length).toBe(2);
});

const uv = { userId: 'v', nickName: '云中客', power: '2500000' } as UserViewVO;
test.each<[kind: number | undefined, fields: Partial<RankingRecord>, value: string, own: unknown[]]>([
  [CHAPTER, { uv, xChapter: '2-3' }, '2-3', ['我的排行：未上榜', '1500000', true]],
  [GUILD_TRIAL, { dmg: '1500000' }, '150万', ['我的排行：未上榜', '150万', true]],
  [REALM_CONTEST, { score: 1_234_567 }, '123.45万', ['我的排行：未上榜', '150万', true]],
  [TARGET, { progress: '30次', subType: 5 }, '30次', ['我的排行：未上榜', '1500000', true]],
  [undefined, { uv }, '250万', ['我的排行：8', '', false]],
  [1, {}, '', ['我的排行：8', '', false]],
])('a ranking of the kind %s', (type, fields, value, own) => {
  QunXianHuiConfig.myRank = 8;
  const view = open(new PersonRankView());
  view.setDataSource(ranked([4], { type, ...fields }), 0, '1500000');
  passTime();
  expect([rows(view), ownLine(view)]).toEqual([[`4 ${value}`.trim()], own]);
  expect([view.height, view.lblContent.text]).toEqual(type === TARGET ? [840, '锻造次数'] : [974, '进度']);
});

test("a whole player's record shows its chapter on the podium, whatever the rows compare", () => {
  const view = open(new PersonRankView());
  view.setDataSource(ranked([1, 4], { uv, xChapter: '2-3' }));
  passTime();
  expect([podium(view)[0], rows(view)]).toEqual(['云中客 2-3', ['4 250万']]);
});

test('the demon tower has the ranking in a window, which may be empty', () => {
  const frame = open(new PersonRankFrame());
  frame.showInfo({ rankingList: [], myRanking: 0, myData: '' });
  expect([podium(frame.panelView), ownLine(frame.panelView)]).toEqual([
    Array(3).fill('虚位以待'),
    ['我的排行：未上榜', '0层', true],
  ]);
});

test('targets name and write what they compare', () => {
  const types = PersonRankType.getInstance();
  const written = [7, 1_500_000, 1_500_000, 9, 9].map((value, index) =>
    types.getHandler([2, 3, 9, 6, 10][index]!)?.(value),
  );
  expect(written).toEqual(['2-3', '150万', '150万', '3阶5级', '9']);
  expect([types.getProgName(6), types.getProgName(11), types.getHandler(6)?.(1)]).toEqual(['功法等级', undefined, '']);
});
