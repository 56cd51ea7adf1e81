/*
 * Sells a privilege that turns the day's digs into extra experience and rises through eight levels
 * as the total of digs grows. Buying sets the level to 1; each further level must be activated by
 * request once levelDue finds it reached. The stored level selects the row for gainedToday, and
 * payGains, run at each refresh, grants whatever part of that sum has not yet been paid today.
 */
import { GOLD, JADE } from '#local/art/palette';
import type { Feature } from '#local/Feature';
import { EXP } from '#local/goods';
import type { Player } from '#local/Player';
import { ClientConst } from '#tables/ClientConst';
import { RechargeType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { ladderLine, ladderStop } from './offer/offer';

const PACK_ID = 19000;
const PRICE = 30;
const DUG = `spent ${ClientConst.digProps}` as const;

/**
 * The third row asks for 100 digs in total and gives 2000 thousandths, or 2 experience, a dig for
 * up to 40 digs a day. The first asks for 0, so it holds as soon as the privilege is bought.
 */
const puTiLingJiang = [0, 10, 100, 400, 900, 2000, 5000, 10000].map((condParm, place) => {
  return { id: place + 1, level: place + 1, condParm, exp: 1000 + 500 * place, num: 20 + 10 * place };
});

/** The highest level that is active; 0 until the privilege is bought. */
const privilegeOf = ({ store }: Player) => store.part('bodhi', () => ({ max: 0 }));

/**
 * As rows count from 0, the active level is also the index of the next row: at level 2 this reads
 * the row with id 3. Without the privilege, or at the last level, nothing is due.
 */
function levelDue(player: Player) {
  const { max } = privilegeOf(player);
  const next = puTiLingJiang[max];
  return max && next && player.deeds.total(DUG) >= next.condParm ? next : undefined;
}

/** What today's digs count for at the active level. */
function gainedToday(player: Player): number {
  // Level 0 looks up index -1 and so yields 0. At level 2, 7 digs give 7 * 1500 / 1000 = 10.5,
  // rounded down to 10; digs beyond the 30th add nothing.
  const level = puTiLingJiang[privilegeOf(player).max - 1];
  return level ? Math.floor((Math.min(player.deeds.today(DUG), level.num) * level.exp) / 1000) : 0;
}

/**
 * Pays the difference to what was paid before, so it may run any number of times. A new level
 * counts for the whole day: 20 digs at level 1 have paid 20, and after moving to level 2 they are
 * worth 30, so another 10 follow.
 */
function payGains(player: Player): void {
  const gains = player.today.part('bodhiGains', () => ({ paid: 0 }));
  const due = gainedToday(player) - gains.paid;
  if (due <= 0) return;
  // Booked before the grant, so that a refresh set off by the grant would find nothing left to
  // pay.
  gains.paid += due;
  player.grant({ templateId: EXP, count: due });
}

const BADGE = { width: 120, height: 92 };
const PLATE = { grid: '14,14,14,14', width: 200, height: 120 };

/** A privilege that is bought once, and grows by digging. */
export const bodhiSlurry: Feature = {
  tables: {
    puTiLingJiang,
    allRecharge: [{ id: PACK_ID, type: RechargeType.BODHI_SYRUP, rmb: PRICE, name: '菩提特权', name0: '菩提特权' }],
  },
  pictures: [
    { name: 'res/bg/bgBodhi.png', kind: 'backdrop', place: 'forest', time: 'dawn', shape: 'gourd', material: 'leaf' },
    { name: 'bodhiSlurry/img_title.png', kind: 'title', text: '菩提灵浆', height: 84 },
    { name: 'bodhiSlurry/img_ygm.png', kind: 'jadeRibbon', text: '已购买', width: 180, height: 50 },
    { name: 'bodhiSlurry/btn_buy.png', kind: 'fightButton' },
    { name: 'bodhiSlurry/img_circle.png', paint: ladderStop(JADE) },
    { name: 'bodhiSlurry/img_shu.png', paint: ladderLine(GOLD), width: 10, height: 10 },
    { name: 'bodhiSlurry/img_first_shu.png', paint: ladderLine(GOLD), width: 10, height: 10 },
    { name: 'bodhiSlurry/img_di0.png', kind: 'card', ...PLATE },
    { name: 'bodhiSlurry/img_di2.png', kind: 'band', ...PLATE },
    { name: 'bodhiSlurry/icon0.png', kind: 'greySeal', text: '未解锁', ...BADGE },
    { name: 'bodhiSlurry/icon2.png', kind: 'jadeSeal', text: '生效中', ...BADGE },
    { name: 'bodhiSlurry/icon3.png', kind: 'seal', text: '可激活', ...BADGE },
  ],
  redPoints: { nodes: [], lit: player => [!!levelDue(player) && RedID.v29] },
  refresh: payGains,
  offers: {
    [RechargeType.BODHI_SYRUP]: {
      // Refusing a second purchase also protects the progress, because grant sets the level to 1
      // whatever it was.
      price(player, { typeId }) {
        if (typeId !== PACK_ID) player.refuse('商品不存在');
        return privilegeOf(player).max ? player.refuse('特权已激活') : PRICE;
      },
      grant: player => void (privilegeOf(player).max = 1),
    },
  },
  situations: {
    bodhiBought: {
      about: 'The bodhi privilege with levels in every state',
      window: FunctionUIConst.UI_BODHI_SYRUP,
      arrange(player) {
        // At level 2 with 300 digs or more, level 3 is ready to activate, as it needs 100.
        privilegeOf(player).max = 2;
        player.deeds.add(DUG, 300);
      },
    },
  },
  answers: {
    BodhiMain_S(player) {
      const { max } = privilegeOf(player);
      const num = player.deeds.total(DUG);
      player.send('BodhiMain_C', { isBuy: +(max > 0), max, num, tGet: gainedToday(player), price: PRICE });
    },

    BodhiAct_S(player, { id }) {
      // Levels can't be skipped: even with digs enough for several, only the id right after the
      // active level passes.
      if (levelDue(player)?.id !== id) player.refuse('尚未达到激活条件');
      privilegeOf(player).max = id;
      player.send('BodhiAct_C', { id });
    },
  },
};
