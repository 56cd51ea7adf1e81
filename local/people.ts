import { Chance } from './Chance';
import { FIRST_FRAME, Person } from './Person';
import type { Player } from './Player';
import { attributesWorth } from './power';
import { denaturation, title } from './samples/looks';

/** Names such as players choose, with signs of markup in them: the tour finds each window that does not escape them. */
export const MARKUP_NAME = '小师妹>_<';
const MARKUP_GUILD = '诗&酒';

/** The strongest first. */
const NAMES = `
  太虚剑尊 洛清寒 一剑霜寒十四州 ${MARKUP_NAME} 顾长风 苏慕雪 醉卧云端 沈星河 叶知秋 白鹿青崖 楚狂歌 花弄影
  北冥有鱼 陆沉舟 柳含烟 孤舟蓑笠翁 萧问天 林疏月 半盏清茶 江听澜 温如玉 山有扶苏 秦无衣 云想衣
  小道不修仙 谢临渊 姜晚照 踏歌行 裴照野 宋南枝 墨 燕归来 阮青萝 今天也在闭关 韩千山 唐小棠
  松间照 纪云深 许流萤 Lucky七 卫长缨 夏蝉衣 炼丹炸了炉 程不器 孟浮生 竹杖芒鞋 傅青崖 钟灵儿
  三两桃花酒 石敢当 方采薇 路过的散修 祁连雪 安若素 白云生处 罗小满 杜若 御剑不超速 岳停云 初入山门
`
  .trim()
  .split(/\s+/);

const FIRST_ID = 20_001;
const LEADER = 1;
const MEMBER = 4;
/** Around a grown role's power, so that it has betters and lessers. */
const POWER = { most: 420_000, least: 6000 };
const PORTRAITS = [5001, 5002, 5003, 5004, 5005, 5006];

/** The guilds that the people belong to. */
export const guilds = `凌霄阁 青云门 听雨楼 万剑山庄 ${MARKUP_GUILD} 天机府 桃花坞 沧澜殿 白鹿书院 归墟`
  .split(' ')
  .map((corpsName, index) => ({ corpsId: 101 + index, corpsName, level: 10 - index }));

/** The strongest lead the guilds, the next ones hold their offices, and the weakest have none. */
function guildAt(index: number): Person['guild'] {
  const round = Math.floor(index / guilds.length);
  const guild = guilds[index % guilds.length]!;
  return round <= MEMBER ? { ...guild, corpsPosition: Math.min(LEADER + round, MEMBER) } : undefined;
}

function makePerson(nickName: string, index: number): Person {
  const chance = new Chance(nickName);
  const strength = 1 - index / (NAMES.length - 1);
  const identity = { userId: `${FIRST_ID + index}`, serverId: chance.pick([1, 1, 1, 2, 3]), nickName };
  const person = new Person({ ...identity, job: chance.between(1, 3), sex: 1 + (index % 2) });
  person.power = Math.round(POWER.least * (POWER.most / POWER.least) ** strength) + chance.between(0, 99);
  person.hp = attributesWorth(person.power).hpMax!;
  person.level = 10 + Math.round(40 * strength);
  person.vipLevel = chance.between(0, Math.round(8 * strength));
  person.stage = 1 + Math.round(11 * strength ** 3);
  person.xChapter = 1 + Math.round(30 * strength);
  person.chapter = 1 + Math.floor(person.xChapter / 8);
  person.title = index % 3 ? 0 : chance.pick(title).id;
  person.guild = guildAt(index);
  person.logo = { ...person.logo, clothesId: chance.pick(denaturation).manId };
  const head = chance.hits(0.5) ? chance.pick(PORTRAITS) : person.head.head;
  person.head = { ...person.head, head, frame: FIRST_FRAME + chance.between(0, 3) };
  return person;
}

/** The other players, the strongest first. They never change: what a feature changes of them, it keeps in its store. */
export const people: readonly Readonly<Person>[] = NAMES.map(makePerson);

/** Whom an id stands for: one of the people, or the role. An unknown id is refused. */
export function personOf(player: Player, id: string): Readonly<Person> {
  return [player.role, ...people].find(({ userId }) => userId === id) ?? player.refuse('该玩家不存在');
}

/** A score from 0 to `best` that a person always has in a contest: the stronger, the higher, with some luck. */
export function madeUpScore(person: Readonly<Person>, contest: string, best: number): number {
  const strength = Math.min(1, Math.sqrt(person.power / POWER.most));
  return Math.round(best * strength * (0.7 + 0.3 * new Chance(contest + person.userId).next()));
}

export interface Ranked {
  /** From 1. */
  readonly rank: number;
  readonly person: Readonly<Person>;
  readonly score: number;
}

/** The people, or some of them, and the role by a score, the highest first. Of equals the role comes last. */
export function ranking(
  { role }: Player,
  scoreOf: (person: Readonly<Person>) => number,
  { own = scoreOf(role), among = people } = {},
): { rows: Ranked[]; own: Ranked } {
  const scores = [...among.map(person => ({ person, score: scoreOf(person) })), { person: role, score: own }];
  const rows = scores.sort((a, b) => b.score - a.score).map((row, index) => ({ ...row, rank: index + 1 }));
  return { rows, own: rows.find(({ person }) => person === role)! };
}
