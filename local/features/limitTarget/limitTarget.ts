/*
 * Runs the limited-time events for a player: it decides from the days which are open, ranks
 * progress, hands out missions, rungs and gifts, and mails a prize after the end. Requests that
 * pay something pass through running, which refuses outside the event's days, while viewing goes
 * through eventOf and works at other times too. The lists in EVENTS hold the tasks and gifts, and
 * the functions here turn them into the client's records. Red points, refreshes and the daily
 * change read the same lists.
 */
import { AMBER, GOLD, INK, SILVER } from '#local/art/palette';
import type { FrameRequest } from '#local/art/request';
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { madeUpScore, ranking } from '#local/people';
import { missionVO } from '#local/TaskList';
import { MissionType, RechargeType } from '#tables/Enumerations';
import { RedID } from '#tables/RedID';
import { sendMail } from '../mail/mail';
import { ladderLine, ladderStop } from '../offer/offer';
import { goodsFor } from '../offer/wares';
import { DURATION, EVENTS, type TargetEvent, taskKu } from './events';

/**
 * The type of an event is added to this for its red point, in the nodes and in what lights them
 * alike.
 */
const RED_BASE = 3200;
/**
 * Matches the end of the last band in BANDS, so whoever is listed has a prize.
 */
const LISTED = 50;
/** The bands of places, each with the worth of its prize in yuan. */
const BANDS = Object.entries({ '1': 328, '2': 198, '3': 128, '4,5': 98, '6,10': 68, '11,20': 30, '21,50': 12 });

/**
 * An early start is held at day 1: a first day of 3 with begins -4 would give -1. An event can
 * thus already be under way or over when the role arrives.
 */
const openDayOf = ({ role }: Player, { begins }: TargetEvent) => Math.max(1, role.firstDay + begins);

function isRunning(player: Player, event: TargetEvent): boolean {
  const passed = player.clock.day - openDayOf(player, event);
  // Counts the opening day itself: an event that opens on day 5 runs on days 5, 6 and 7.
  return passed >= 0 && passed < DURATION;
}

const eventOf = (player: Player, type: number) => EVENTS.find(one => one.type === type) ?? player.refuse('活动不存在');

function running(player: Player, type: number): TargetEvent {
  const event = eventOf(player, type);
  return isRunning(player, event) ? event : player.refuse('不在活动时间内');
}

/** Who has reached the first threshold is listed. Before the event nobody is. */
function standings(player: Player, event: TargetEvent) {
  const { name, thresholds, progress } = event;
  const { rows, own } = ranking(player, one => madeUpScore(one, name, thresholds.at(-1)!), { own: progress(player) });
  // There is no test for the end, so the ranking can still be read when the prizes are mailed on
  // the day after.
  const hasBegun = player.clock.day >= openDayOf(player, event);
  const listed = rows.filter(({ rank, score }) => hasBegun && rank <= LISTED && score >= thresholds[0]!);
  // The own row is looked up by identity among the listed ones; a player below the first threshold
  // or past place 50 gets 0.
  return { listed, myRanking: listed.includes(own) ? own.rank : 0 };
}

function mailPrize(player: Player, event: TargetEvent): void {
  const { myRanking } = standings(player, event);
  // Number.parseInt stops at the comma and gives the start of a band. For place 7 the starts 1, 2,
  // 3, 4 and 6 fit, and the last of them is '6,10', worth 68. Place 0 fits none, so no mail goes
  // out.
  const band = BANDS.filter(([places]) => Number.parseInt(places, 10) <= myRanking).at(-1);
  if (!band) return;
  const details = `您位列第${myRanking}名，奖励随信送达。`;
  sendMail(player, { title: `${event.name}排名奖励`, details, goods: goodsFor(event.ware, band[1]) });
}

const recordOf = (task: Parameters<typeof missionVO>[0]) => missionVO(task, MissionType.M_LIMIT_REACH);
const missionsOf = (player: Player, { missions }: TargetEvent) => missions.of(player).map(recordOf);

/** The events' own gifts count towards these, while their window is open. */
const topUpMissions = (player: Player) =>
  EVENTS.filter(event => isRunning(player, event))
    .flatMap(({ missions }) => missions.of(player).filter(({ counts }) => counts === 'recharged'))
    .map(recordOf);

const rungsOf = (player: Player, { rungs }: TargetEvent) =>
  rungs
    .of(player)
    .map(({ id, need, reward, state }) => ({ id, num: need, rewards: listOf(reward), state: +(state === 'claimed') }));

const giftsOf = (player: Player, { gifts }: TargetEvent) =>
  gifts.of(player).map(({ id, rmb, name, left, quota, goods }) => {
    return { id, type: +!rmb, rmb, name, remainNum: left, maxNum: quota, rewards: listOf(goods) };
  });

/**
 * Something is waiting when a free gift is left or a mission or rung can be claimed; gifts that
 * cost money do not light the red point.
 */
function canClaim(player: Player, event: TargetEvent): boolean {
  const { missions, rungs, gifts } = event;
  if (!isRunning(player, event)) return false;
  return (
    gifts.of(player).some(({ rmb, left }) => !rmb && left > 0) || missions.canClaim(player) || rungs.canClaim(player)
  );
}

/** The id of a gift holds the type of its event. */
const giftsWith = (player: Player, id: number) => running(player, Math.floor(id / 10) % 100).gifts;

const MOTTOS = ['完成任务，领取好礼', '步步达标，层层有赏', '每日礼包，助你冲榜'];
const TAB_WORDS = ['任务', '达标', '礼包', '排行', '奖励'];

const picturesOf = ({ type, name, ware: { motif } }: TargetEvent): FrameRequest[] => [
  {
    name: `res/ui/limitTarget/enter${type}.png`,
    width: 590,
    height: 148,
    place: motif.place,
    time: 'dusk',
    text: `${name}\n限时冲榜，赢取豪礼`,
  },
  ...MOTTOS.map((motto, place): FrameRequest => {
    return {
      name: `res/ui/limitTarget/${type}_${place + 1}.png`,
      width: 590,
      height: 152,
      ...motif,
      time: 'dawn',
      text: `${name}\n${motto}`,
    };
  }),
];

/** Events of three days, each about one kind of progress. */
export const limitTarget: Feature = {
  tables: {
    taskKu,
    allRecharge: [{ id: 26000, type: RechargeType.LIMIT_REACH, rmb: 6, name: '限时目标礼包', name0: '限时目标礼包' }],
  },
  pictures: [
    { name: 'limitTarget/img_ywc.png', kind: 'jadeSeal', text: '已完成' },
    ...EVENTS.flatMap(picturesOf),
    ...TAB_WORDS.map(
      (text, place): FrameRequest => ({ name: `limitTarget/subLb${place + 1}.png`, kind: 'caption', text }),
    ),
    { name: 'limitTarget/title.png', kind: 'title', text: '限时目标' },
    { name: 'limitTarget/img_ygm.png', kind: 'seal', text: '已购买', width: 104, height: 80 },
    { name: 'limitTarget/img_go.png', kind: 'mainButton' },
    { name: 'limitTarget/img_d1.png', paint: ladderStop(INK) },
    { name: 'limitTarget/img_d2.png', paint: ladderStop(AMBER), width: 116, height: 42 },
    { name: 'limitTarget/img_bar.png', paint: ladderLine(SILVER) },
    { name: 'limitTarget/img_barFill.png', paint: ladderLine(GOLD) },
    { name: 'res/ui/limitTarget/img_di2.png', kind: 'paleBackdrop', place: 'heaven', time: 'day' },
  ],
  redPoints: {
    nodes: EVENTS.map(({ type }) => ({ id: RED_BASE + type, parent: RedID.v32 })),
    // Gives one entry per event, the id of its red point or false.
    lit: player => EVENTS.map(event => canClaim(player, event) && RED_BASE + event.type),
  },
  refresh(player) {
    // Mission ids contain the type of the event, so the top-up missions of several open events do
    // not overwrite one another.
    const byId = Object.fromEntries(topUpMissions(player).map(mission => [mission.missionId, mission]));
    const vo = player.news('top-up missions', byId).map(([, mission]) => mission);
    if (vo.length) player.send('MissionRefresh_C', { vo });
  },
  newDay(player) {
    // Opening day plus duration is the first day after the event: opened on day 5, mailed on day
    // 8. Testing for that one day keeps later days from mailing again.
    for (const event of EVENTS) if (player.role.day === openDayOf(player, event) + DURATION) mailPrize(player, event);
  },
  offers: {
    [RechargeType.LIMIT_REACH]: {
      price: (player, { typeId }) => giftsWith(player, typeId).onSale(player, typeId).rmb,
      grant: (player, { typeId }) => giftsWith(player, typeId).buy(player, typeId),
    },
  },
  answers: {
    // The client sends this in place of saying that the targets are still closed.
    LimitTargetMain_S: player => player.refuse('限时目标尚未开启'),

    LimitReachMain_S(player) {
      const list = EVENTS.map(event => {
        const days = { openDay: openDayOf(player, event), duration: DURATION, day: player.clock.day };
        // The prize for first place stands for the event in the overview.
        const rewards = listOf(goodsFor(event.ware, BANDS[0]![1]));
        return { ...days, type: event.type, ranking: standings(player, event).myRanking, rewards };
      });
      player.send('LimitReachMain_C', { list });
    },

    LimitReachTypeData_S(player, { type }) {
      // Does not demand that the event is running, so its page can be opened before and after its
      // days.
      const event = eventOf(player, type);
      const { listed, myRanking } = standings(player, event);
      const tnum = event.progress(player);
      player.send('LimitReachTypeData_C', {
        type,
        tnum,
        myRanking,
        myProgress: tnum,
        jump: `${event.window}`,
        mlist: missionsOf(player, event),
        list: rungsOf(player, event),
        rlist: giftsOf(player, event),
        rankings: listed.map(({ rank, score, person: { userId, nickName, logo, head, stageVO } }) => {
          return { ranking: rank, userId, name: nickName, logo, head, stage: stageVO, progress: `${score}` };
        }),
        rankRewards: BANDS.map(([rank, worth]) => {
          return { rank, rewards: listOf(goodsFor(event.ware, worth)), condition: `${event.thresholds[0]}` };
        }),
      });
    },

    LimitReachMissionGet_S(player, { type }) {
      const event = running(player, type);
      const rewards = event.missions.claimAll(player);
      // The missions are read again after claiming, so the answer shows their new states.
      player.send('LimitReachMissionGet_C', { type, rewards, mlist: missionsOf(player, event) });
    },

    LimitReachDataGet_S(player, { type }) {
      const event = running(player, type);
      const rewards = event.rungs.claimAll(player);
      player.send('LimitReachDataGet_C', { type, rewards, list: rungsOf(player, event) });
    },

    LimitReachGiftGet_S(player, { type, id }) {
      const { gifts } = running(player, type);
      // Takes free gifts only: a price other than 0 is refused before buy is reached, and paid
      // gifts go through the recharge offer.
      if (gifts.onSale(player, id).rmb) player.refuse('该礼包需要购买');
      gifts.buy(player, id);
      player.send('LimitReachGiftGet_C', { type, id });
    },
  },
};
