import { DailyActivityConfig } from '#data/progress/DailyActivityConfig';
import { upTo } from '#local/samples/upTo';

export const capacityAt = (level: number) => 4 + 2 * level;
const HIGHEST_LEVEL = 10;
/** What a level takes to be left behind; 0 for the highest. */
export const expAt = (level: number) => (level < HIGHEST_LEVEL ? 1000 * level : 0);

export const guildBase = {
  createConsume: 500,
  renameConsume: 200,
  nameText: '请输入帮派名称',
  noticeText: '同道相聚，共赴仙途。',
  declarationText: '广纳贤才，来者皆是道友。',
};

/** How many may hold each position. */
export const SEATS: Readonly<Record<number, number | undefined>> = { 1: 1, 2: 2, 3: 3, 4: 99 };

/** The level from which a guild owns each flag. */
export const FLAG_LEVELS = [1, 1, 1, 3, 5, 7, 9, 10];

/** The treasure shop rests for the last minutes of the day. */
export const SHOP_PAUSE_MINUTES = 10;

export const guildTables = {
  xianMengBase: [guildBase],
  xianMengLvUp: upTo(HIGHEST_LEVEL).map(level => ({
    level,
    exp: expAt(level),
    legionMember: capacityAt(level),
  })),
  xianMengPosition: Object.entries(SEATS).map(([job, seats]) => ({
    legionPosition: Number(job),
    contributionMember: seats,
  })),
  xianMengFlag: FLAG_LEVELS.map((level, index) => ({
    id: index + 1,
    resId: index + 1,
    unlockConditionText: `帮派${level}级解锁`,
  })),
  dailyActivities: [
    { id: 280001, type: DailyActivityConfig.TREASURE_SHOP, time: `00:00,23:${60 - SHOP_PAUSE_MINUTES}` },
  ],
};

export const guildTexts = {
  7040104: '该帮派人数已满',
  7040106: '申请已发出，请等待帮主审核',
  7040107: '欢迎加入帮派，快去和大家打个招呼吧',
  7040109: '请输入帮派名称',
  7040114: '确定拒绝所有入帮申请吗？',
  7040115: '你的职位权限不足',
  7040116: '帮派改名成功',
  7040117: '帮派编号已复制',
  7040118: '帮主微信已复制',
  7040124: '解散后所有成员都将离开，确定解散帮派吗？',
  7040125: '确定退出帮派吗？',
  7040126: '确定将{0}逐出帮派吗？',
  7040127: '确定将盟主之位转让给{0}吗？',
  7040131: [
    '1.完成帮派任务可获得帮派贡献，并提升帮派活跃度。',
    '2.帮派贡献可在帮派集市兑换物资。',
    '3.协助同门可缩短其藏兵阁的升级时间。',
    '4.帮派试炼与藏宝阁限时开启，人越多收获越大。',
  ].join('<br/>'),
  8000028: '帮派试炼尚未开启',
};
