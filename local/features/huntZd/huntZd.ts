import { MoneyType } from '#data/bag/MoneyType';
import { HOUR, SECOND } from '#local/Clock';
import type { Feature } from '#local/Feature';
import { personFighter } from '#local/fights/fighters';
import { money } from '#local/goods';
import { stacksOf } from '#local/itemRows';
import type { Player } from '#local/Player';
import { personOf } from '#local/people';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { drawRivals } from '../contest/rivals';
import { FUR } from '../hunt/grounds';
import { addPiece, lWZDTuJian } from '../huntTuJian/huntTuJian';
import { MATERIAL } from '../items/consumables';
import { attemptsBought } from '../shop/attempts';

const FUNCTION = FunctionConst.FUNCTION_HUNTING_PVP;
const ARENA_HALL = 3;
const TICKET = 232904;
const REFRESHES = [0, 20, 50];
const RULES = { refreshPrice: REFRESHES.join(), fightConsume: `${TICKET},1`, fightNum: 3, condition: 15 };
const LIST_LASTS = 2 * HOUR;
/** The rivals' power, in shares of the role's. */
const STRENGTHS = [0.5, 0.7, 0.95, 1.4];

const dayOf = (player: Player) => player.today.part('rivalryDay', () => ({ left: RULES.fightNum, refreshes: 0 }));

function drawList(player: Player) {
  const { chance, clock } = player;
  const list = drawRivals(player, STRENGTHS).map(({ userId, nickName: name, head, power }, place) => ({
    userId,
    name,
    head,
    power: `${power}`,
    props: stacksOf(`${FUR},${4 + 3 * place}|232001,${10 + 10 * place}`),
    rare: place === 1 ? 0 : chance.pick(lWZDTuJian).id,
    win: false,
  }));
  return { list, until: clock.now + LIST_LASTS };
}

function rivalsOf(player: Player) {
  const rivals = player.store.part('rivals', () => drawList(player));
  return rivals.until > player.clock.now ? rivals : Object.assign(rivals, drawList(player));
}

function listOfRivals(player: Player) {
  const { list, until } = rivalsOf(player);
  return { list, time: Math.floor(until / SECOND) };
}

/** The rivalry. */
export const huntZd: Feature = {
  tables: {
    lWZDBase: [RULES],
    buyNum: [{ fid: FUNCTION, num: 5, price: 30 }],
    itemGet: [{ uId: TICKET, id: TICKET, order: 1, text: '每日0时恢复' }],
    consumables: [
      {
        ...MATERIAL,
        id: TICKET,
        name: '争夺令',
        icon: 'wolf-trap_iron',
        quality: 4,
        describe: '猎物争夺的次数，每日0时恢复。',
      },
    ],
  },
  pictures: [
    {
      name: 'huntZd/img_banner.png',
      place: 'forest',
      time: 'dusk',
      text: '猎物争夺\n胜者尽得对方所猎',
      shape: 'wolf-trap',
      material: 'steel',
    },
    {
      name: 'huntZd/img_rival.png',
      kind: 'person',
      body: { woman: false, garb: 'tunic', cloth: 'leaf', weapon: 'sabre', headgear: 'hat' },
      width: 118,
      height: 140,
    },
    { name: 'huntZd/img_zdcg.png', kind: 'seal', text: '争夺成功' },
    { name: 'huntZd/btn_tj.png', shape: 'open-book', material: 'paper', text: '图鉴' },
  ],
  redPoints: {
    nodes: [
      { id: 80010, parent: 37 },
      { id: 800100, parent: 80010 },
      ...[800101, 800102, 800103].map(id => ({ id, parent: 800100 })),
    ],
    lit: player => [!dayOf(player).refreshes && 800102, dayOf(player).left > 0 && 800103],
  },
  hubCounters: { [FUNCTION]: { hub: ARENA_HALL, data: player => [dayOf(player).left] } },
  attempts: { [FUNCTION]: { add: (player, count) => (dayOf(player).left += count) } },

  situations: {
    huntZdSpent: {
      about: 'No challenges and no refreshes left',
      window: FunctionUIConst.UI_HUNTING_PVP,
      arrange: player => void Object.assign(dayOf(player), { left: 0, refreshes: REFRESHES.length }),
    },
  },

  fights: {
    [FUNCTION]: (player, { uid }) => {
      const day = dayOf(player);
      const rival =
        rivalsOf(player).list.find(({ userId, win }) => userId === uid && !win) ?? player.refuse('对手已离开');
      if (day.left <= 0) player.refuse('今日次数已用完');
      return {
        opponents: personFighter(player, personOf(player, uid)),
        rounds: RULES.condition,
        settle({ isWin }) {
          player.send('HuntingPVPRefreshNum_C', { num: --day.left });
          if (!isWin) return undefined;
          rival.win = true;
          if (rival.rare) addPiece(player, rival.rare);
          return {
            rewards: rival.props,
            target: ['HuntingPVPResultVO', { userId: uid, id: rival.rare, props: rival.props }],
          };
        },
      };
    },
  },

  answers: {
    HuntingPVPMain_S(player) {
      const { left, refreshes } = dayOf(player);
      const counts = {
        myStruggle: left,
        myRefresh: REFRESHES.length - refreshes,
        buyNum: attemptsBought(player, FUNCTION),
      };
      player.send('HuntingPVPMain_C', { ...counts, ...listOfRivals(player) });
    },

    HuntingPVPRefreshList_S(player) {
      const day = dayOf(player);
      player.pay(money(MoneyType.diamonds, REFRESHES[day.refreshes] ?? player.refuse('今日刷新次数已用完')));
      day.refreshes++;
      Object.assign(rivalsOf(player), drawList(player));
      player.send('HuntingPVPRefreshList_C', listOfRivals(player));
    },
  },
};
