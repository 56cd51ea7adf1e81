/*
 * Turns won duels into merit, and merit into a level, attributes and a place among the other
 * people. The merit itself is not stored: meritOf adds it up on each call, and levelOf and
 * standings both start from it. The stored service holds the starting merit and what the client
 * has already been told or shown. For that, greet notes the level silently, refresh announces a
 * rise, and a look at the ranking records the place.
 */
import { SILVER } from '#local/art/palette';
import { halo } from '#local/art/plates';
import type { FrameRequest } from '#local/art/request';
import { bagOf } from '#local/Bag';
import type { Feature, Situation } from '#local/Feature';
import { attributesOf } from '#local/itemRows';
import type { Person } from '#local/Person';
import type { Player } from '#local/Player';
import { madeUpScore, people, ranking } from '#local/people';
import { amountsOf } from '#local/power';
import { stripOf } from '#local/samples/strips';
import { levelDigits, percentDigits } from '#modules/junXian/view/ui/rankParts';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';

export const MERIT = 242400;

/**
 * Each rank covers two levels, and the first one takes in level 0 as well: the name rows read 0,2
 * then 3,4 and so on up to 9,10. A further rank would also raise TOP_LEVEL by two.
 */
const RANKS = ['伍长', '什长', '百夫长', '都尉', '校尉'];
const TOP_RANKS = ['大元帅', '大将军', '上将军'];
const MERIT_OF_A_WIN = 40;
const LISTED = 20;
/**
 * This reaches further than LISTED: a role at place 35 is told its own place, though the list that
 * it gets ends at 20.
 */
const LAST_RANKED = 50;
const { UI_JUN_XIAN_RANK, UI_JUN_XIAN_LEVEL } = FunctionUIConst;

const TOP_LEVEL = 2 * RANKS.length;

/** Who has no merit yet stands at level 0, and leaves it with the first win. */
const levels = Array.from({ length: TOP_LEVEL + 1 }, (_, level) => ({
  level,
  exp: 100 * level || MERIT_OF_A_WIN,
  Jatt: level ? `gongJi,${6 * level}|fangYu,${4 * level}|hpMax,${60 * level}` : '',
}));

/** The merit with which a level begins. */
const baseOf = (level: number) => level && MERIT_OF_A_WIN + 50 * level * (level - 1);
const scoreOf = (person: Readonly<Person>) => madeUpScore(person, 'merit', 9000);

const serviceOf = ({ store, role }: Player) =>
  store.part('junXian', () => ({
    firstMerit: role.isGrown ? 1660 : 0,
    /** The place at the last look at the ranking, and the level that the client knows of. */
    seenPlace: 0,
    toldLevel: 0,
    /** Only these places are held. */
    held: undefined as number[] | undefined,
  }));

/** Merit comes from duels that were won, and from whatever grants its item. */
function meritOf(player: Player): number {
  const wins = player.deeds.total(`won.${FunctionConst.FUNCTION_DOU_FA}`);
  // A grown role with three wins and none of the item in its bag has 1660 + 3 * 40 = 1780.
  return serviceOf(player).firstMerit + MERIT_OF_A_WIN * wins + bagOf(player).balanceOf(MERIT);
}

/**
 * Takes the last level whose base has been reached. With 1660 merit that is level 6, which begins
 * at 1540, as level 7 needs 2140. Level 0 begins at 0, so a match exists for any merit that is not
 * negative.
 */
const levelOf = (player: Player) => levels.filter(({ level }) => baseOf(level) <= meritOf(player)).at(-1)!;
const standings = (player: Player) => ranking(player, scoreOf, { own: meritOf(player) });

function ownStanding(player: Player) {
  const { rank, score } = standings(player).own;
  // Place 0 means unranked: either the role has no merit at all, or it stands below place 50.
  return { myRanking: score && rank <= LAST_RANKED ? rank : 0, myScore: score };
}

const serving = (about: string, window: number, service: Partial<ReturnType<typeof serviceOf>>): Situation => ({
  about,
  window,
  arrange: player => void Object.assign(serviceOf(player), service),
});

/**
 * One merit more than this lifts the role over the second best person, and so to place 2 as long
 * as the best is further ahead. The sort works on the fresh array from map and leaves people in
 * order.
 */
const secondBest = people.map(scoreOf).sort((a, b) => b - a)[1]!;

const pictures: FrameRequest[] = [
  { name: 'junXian/title.png', kind: 'title', text: '军 衔' },
  { name: 'junXian/tab1.png', kind: 'caption', text: '军功排行', height: 34 },
  { name: 'junXian/tab2.png', kind: 'caption', text: '军功等级', height: 34 },
  { name: 'junXian/img_r1.png', kind: 'title', text: TOP_RANKS[0], height: 56 },
  { name: 'junXian/img_jgts.png', kind: 'title', text: '军功提升', height: 84 },
  { name: 'junXian/img_jxts.png', kind: 'title', text: '军衔提升', height: 84 },
  { name: 'junXian/img_max.png', kind: 'seal', text: '已满级' },
  { name: 'junXian/img_mzd.png', kind: 'head', width: 320, height: 68 },
  { name: 'junXian/img_itemBg.png', kind: 'band', height: 74 },
  { name: 'junXian/img_zy.png', kind: 'emblem', shape: 'mailed-fist', material: 'blood', text: '镇压' },
  { name: 'junXian/img_bg1.png', kind: 'halo', width: 320, height: 320 },
  { name: 'junXian/img_bg2.png', paint: halo(SILVER), width: 320, height: 320 },
  { name: 'junXian/img_jdBg.png', kind: 'bar' },
  { name: 'junXian/img_jd.png', kind: 'goldFill' },
  stripOf(percentDigits, 'digits'),
  stripOf(levelDigits, 'amberDigits'),
  ...TOP_RANKS.map((text, index): FrameRequest => {
    // The numbers run downwards from the highest title: jx16, jx15, jx14.
    return { name: `res/ui/fightUI/jx${16 - index}.png`, kind: 'title', text, height: 56 };
  }),
  { name: 'res/bg/img_junXianBg.png', kind: 'backdrop', place: 'battlefield', time: 'dusk' },
];

const meritItem = { name: '军功', icon: 'ribbon-medal_gold', describe: '战胜其他修士所得，决定你的军衔。' };
const duel = { text: '比武胜出', text2: '前往', boundary: `2_${FunctionUIConst.UI_DOU_FA}`, notOpen: '尚未开启' };

/** Merit, and the military ranks that it brings. */
export const junXian: Feature = {
  pictures,
  tables: {
    junXianBase: [
      {
        rankingAtt: 'gongJiPer,1500|gongJiPer,1000|gongJiPer,500',
        rankingName: TOP_RANKS.map((name, index) => `${index + 1},${name}`).join('|'),
        lvAtt: 'gongJiPer,500',
        props: MERIT,
      },
    ],
    junXianLvUp: levels,
    junXianName: RANKS.map((name, index) => ({
      id: index + 1,
      level: `${index && 2 * index + 1},${2 * index + 2}`,
      name,
    })),
    virtualItem: [{ id: MERIT, type: 1, quality: 4, typeDescribe: '货币', ...meritItem }],
    itemGet: [{ uId: MERIT, id: MERIT, order: 1, funcId: FunctionConst.FUNCTION_DOU_FA, ...duel }],
  },
  texts: {
    7022201: '在比武中战胜其他修士可获得军功。<br/>军功越高，军功等级与军衔越高，属性加成也越多。',
    7022202: '与玩家对战时，军功较高的一方镇压对手，伤害得到提升。<br/>军功排行前三名另有额外的镇压加成。',
  },

  attributes: player => amountsOf(attributesOf(levelOf(player).Jatt)),

  fightGear(player, person) {
    // A person who is not in the ranking yields an empty object, so the score stays undefined and
    // the ranking becomes 0. Places after the third become 0 too, as the extra bonus belongs to
    // the first three.
    const { rank, score } = standings(player).rows.find(row => row.person.userId === person.userId) ?? {};
    return { user: { jxScore: score, jxRanking: rank && rank <= TOP_RANKS.length ? rank : 0 } };
  },

  // Noting the level without a message keeps refresh from announcing levels that the role already
  // had.
  greet: player => void (serviceOf(player).toldLevel = levelOf(player).level),

  refresh(player) {
    const [service, { level }] = [serviceOf(player), levelOf(player)];
    if (level > service.toldLevel) player.send('JunxianLevelUp_C', { level });
    // The mark follows the level down as well as up, so a level that is lost and regained is
    // announced again. A jump over several levels sends one message, with the last of them.
    service.toldLevel = level;
  },

  situations: {
    junXianUnranked: serving('Too little merit for a place', UI_JUN_XIAN_RANK, { firstMerit: 60 }),
    junXianSecond: serving('The role has risen to place 2', UI_JUN_XIAN_RANK, {
      firstMerit: secondBest + 1,
      seenPlace: 9,
    }),
    junXianVacant: serving('Most places are vacant', UI_JUN_XIAN_RANK, { firstMerit: 0, held: [2, 3, 5] }),
    junXianTop: serving('The highest merit level', UI_JUN_XIAN_LEVEL, { firstMerit: baseOf(TOP_LEVEL) + 300 }),
    junXianLevelUp: {
      about: 'A new merit level, while the window has never been open',
      push: player => player.send('JunxianLevelUp_C', { level: levelOf(player).level }),
    },
  },

  answers: {
    JunxianLevel_S: player => player.send('JunxianLevel_C', { level: levelOf(player).level, ...ownStanding(player) }),

    JunxianRanking_S(player) {
      const [service, own] = [serviceOf(player), ownStanding(player)];
      // A list of held places replaces the limit of 20 altogether: includes then gives true or
      // false, and the part after ?? counts only when held is undefined.
      const rows = standings(player).rows.filter(({ rank }) => service.held?.includes(rank) ?? rank <= LISTED);
      const rankingList = rows.map(({ rank, score, person: { userId, nickName, head, logo } }) => {
        return { ranking: rank, userId, name: nickName, score, head, logo };
      });
      player.send('JunxianRanking_C', { rankingList, ...own, openRanking: service.seenPlace });
      // This has to come after the message, which carries the place of the previous look. A role
      // last seen at 9 and now at 2 is sent both, and 2 is kept for next time. An unranked role is
      // noted as 50.
      service.seenPlace = own.myRanking || LAST_RANKED;
    },
  },
};
