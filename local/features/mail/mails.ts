import { stacksOf } from '#local/itemRows';

export interface Sample {
  readonly title: string;
  readonly details: string;
  /** Without one it comes from the game itself. */
  readonly sender?: string;
  /** What is attached: an item list, "template,count|template,count". */
  readonly goods?: string;
  /** How many days ago it was sent, and how many it has left. */
  readonly age?: number;
  readonly left?: number;
  readonly isRead?: boolean;
}

const DAY = 24 * 60 * 60;
const LIFE = 15;

const system: readonly Sample[] = [
  {
    title: '欢迎踏入仙途',
    details:
      "道友安好：<br/>山门已开，仙缘已至。随信奉上薄礼一份，愿你早日<span color='#09a93e'>筑基有成</span>，他日御剑九霄，莫忘今朝初心。",
    goods: '240002,100000|240004,500|40001,20|230102,100',
  },
  {
    title: '阵法检修补偿',
    details: "昨夜护山大阵检修，扰了诸位清修，特备<span color='#09a93e'>绑定仙玉200</span>聊表歉意。",
    goods: '240004,200|43203,5',
    age: 1,
  },
  {
    title: '论剑大会赛季奖励',
    details: "本届论剑大会已经落幕，您最终位列<span color='#e74444'>第8名</span>，所得奖励随信送达，请及时领取。",
    goods: '230110,30|230201,50|230202,10|230205,20|230206,5|240009,2000|42001,1',
    age: 2,
  },
  {
    title: '新秘境“寒潭水府”开启',
    details:
      "寒潭之下，水府重现。<br/><br/>一、等级达到30级即可入内；<br/>二、每日可挑战三次，子时重置；<br/>三、首次通关可得<span color='#b0562c'>星辰砂</span>；<br/>四、组队挑战时，队友各得一份奖励，互不影响。<br/><br/>水府深处寒气逼人，独行者多有折返。还请诸位道友备足丹药，结伴同行。",
    age: 3,
  },
  {
    title: '中秋节礼',
    details: '月满中天，人间团圆。节礼已备，逾期便化作清风一缕。',
    goods: '230301,2',
    age: LIFE,
    left: 0,
  },
  {
    title: '谨防邪修行骗',
    details: '宗门执事从不索取您的口令。凡以低价仙玉相诱者，皆为邪修所化，切勿轻信。',
    age: 5,
    isRead: true,
  },
  {
    title: '实名登记已完成',
    details: '您的名册已登记入库，祝您修行顺遂。',
    age: 9,
    isRead: true,
  },
];

const daily: readonly Sample[] = [
  { title: '今日比武奖励', details: '今日比武已经结算，奖励随信送达。', goods: '230110,5|240009,300' },
  {
    title: '故人赠酒',
    details: '前日一别，甚是挂念。新酿了几坛青竹酒，托鹤儿捎来，得闲共饮。',
    sender: '青松子',
    goods: '230300,10',
  },
  { title: '离线收益已满', details: '您的离线收益已达上限，请及时收取，以免白白流失。', age: 1 },
  { title: '帮派试炼战报', details: '昨日试炼已经结束，全帮同心，共斩妖兽两头。', age: 1, isRead: true },
  { title: '家园来客', details: '有道友到访您的家园，福娃们已将他客客气气地送走。', age: 2, isRead: true },
  { title: '群侠会名次变动', details: '有人向您发起挑战，您守住了自己的名次。', age: 3, isRead: true },
];

/** Both kinds of mail, by their type in the protocol. */
const samples = [system, daily].flatMap((mails, type) => mails.map(mail => ({ type, ...mail })));

/** A mail as it is at a moment, in seconds. */
export function mailOf(sample: Sample & { type?: number }, id: string, now: number) {
  const { type = 0, title, details, sender, goods, age = 0, left = LIFE - age, isRead } = sample;
  const times = { date: now - age * DAY, remainTime: left * DAY };
  return {
    id,
    type,
    title,
    details,
    sender,
    goods: stacksOf(goods),
    ...times,
    readStatus: isRead ? 1 : 0,
    getStatus: 0,
  };
}

/** The mails that wait for a role. A new one has only the welcome. */
export function firstMails(now: number, isGrown: boolean) {
  return (isGrown ? samples : samples.slice(0, 1)).map((sample, index) => mailOf(sample, `${index + 1}`, now));
}
