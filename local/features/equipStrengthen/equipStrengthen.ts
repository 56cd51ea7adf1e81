/*
 * Keeps the quenching state of a player, answers the requests that change it, and turns it into
 * attributes and red points. The state is one stored part with slot levels, a stage and a
 * resonance, and the stage caps the slot levels while the lowest slot level decides whether the
 * stage may rise. Requests follow one order: check, pay, change the state, then send the new
 * value. Costs and gains are read from the two row tables, which the client gets as well, so both
 * sides count alike.
 */
import { flame } from '#local/art/effects';
import { MATERIALS } from '#local/art/materials';
import { emblemsIn } from '#local/art/request';
import { bagOf } from '#local/Bag';
import type { Feature, Situation } from '#local/Feature';
import { attributesOf, itemRow } from '#local/itemRows';
import type { Player } from '#local/Player';
import { type Attributes, amountsOf, scaled, sumOf, WHOLE } from '#local/power';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { BEST_LEVEL, BEST_STAGE, equipQuenchGrade, equipQuenchLv, IRON } from './quenchRows';

/**
 * Length of the levels array. Slots are numbered from 0 here, but sites in messages and the
 * subType of an item count from 1.
 */
const SLOTS = 12;
/**
 * Only worn pieces of this equipType get the bonus of the stage.
 */
const ROLE_EQUIP = 1;
const BUTTON = 900020;

/** The level of each slot, the stage, and the highest resonance that is activated. */
export const quenchOf = ({ store, role }: Player) =>
  store.part('quench', () => ({
    levels: Array.from({ length: SLOTS }, (_, slot): number => (role.isGrown ? (slot < 4 ? 15 : 14) : 0)),
    stage: role.isGrown ? 2 : 0,
    resonance: role.isGrown ? 1 : 0,
  }));

/** What quenching adds to a piece. The level is that of its slot. */
export function quenchingOf(player: Player, templateId: number) {
  const { levels, stage } = quenchOf(player);
  // The subType is the slot counted from 1, hence the - 1. An item without one looks up index -1,
  // finds nothing and counts as level 0, so its row still exists.
  const level = levels[(itemRow(player.server, templateId).subType ?? 0) - 1] ?? 0;
  return { refineLv: stage, refineAttrs: attributesOf(equipQuenchLv[level]!.attr) };
}

/**
 * Empty items stay empty, without the coins. This matters at the top, where the rows still hold a
 * coin price: the empty cost is what tells lit that there is nothing left to buy. Level 0 costs 2
 * iron and 1000 coins.
 */
const withCoins = (items: string, coins: number) => items && `${items}|${ClientConst.COIN},${coins}`;

/** The costs are empty at the top. */
const levelCost = (level: number) => withCoins(equipQuenchLv[level]!.itemId, equipQuenchLv[level]!.itemId2);
/**
 * Takes the stage being left, not the one being reached: going from stage 2 to 3 costs 15 star
 * sand and 60000 coins.
 */
const stageCost = (stage: number) => withCoins(equipQuenchGrade[stage]!.upConsume, equipQuenchGrade[stage]!.itemId2);

/**
 * The lowest slot decides. At stage 2 all slots must have reached level 15, so a single slot at 14
 * holds the stage back.
 */
function mayAdvance(player: Player): boolean {
  const { levels, stage } = quenchOf(player);
  return stage < BEST_STAGE && Math.min(...levels) >= equipQuenchGrade[stage]!.quenchLeve;
}

/**
 * Returns only what quenching adds. The base attributes of the worn pieces serve as the basis for
 * the stage's share and are not part of the sum themselves.
 */
function attributes(player: Player): Attributes {
  const { levels, stage, resonance } = quenchOf(player);
  const pieces = bagOf(player).wornPieces.filter(({ equipType }) => equipType === ROLE_EQUIP);
  const worn = amountsOf(pieces.flatMap(({ baseAttrs = [] }) => baseAttrs));
  // Resonances add up, so the slice takes the rows from 0 through the activated one. With
  // resonance 3 that is 100 and 300 of gongJiPer and 200 of hpMaxPer.
  const texts = [
    ...levels.map(level => equipQuenchLv[level]!.attr),
    ...equipQuenchGrade.slice(0, resonance + 1).map(row => row.gradeAttribute),
  ];
  const bonus = scaled(worn, () => equipQuenchGrade[stage]!.gradeAttribute2 / WHOLE);
  return sumOf([bonus, amountsOf(texts.flatMap(text => attributesOf(text)))]);
}

/**
 * Lights at most one of the two quenching points: the stage when it may rise, otherwise the level
 * of the lowest slot, which is the cheapest one. The resonance point is independent and stays lit
 * while the activated resonance lags behind the stage.
 */
function lit(player: Player) {
  const { levels, stage, resonance } = quenchOf(player);
  const advances = mayAdvance(player);
  const cost = advances ? stageCost(stage) : levelCost(Math.min(...levels));
  return [
    !!cost && player.canPay(cost) && (advances ? RedID.v900022 : RedID.v900021),
    resonance < stage && RedID.v900023,
  ];
}

const situation = (about: string, arrange: (player: Player) => unknown): Situation => ({
  about,
  window: FunctionUIConst.UI_EQUIP_QUENCH,
  arrange,
});

/** Quenching the slots of the equipment. */
export const equipStrengthen: Feature = {
  tables: { equipQuenchLv, equipQuenchGrade },
  pictures: [
    { name: 'equipStrengthen/img_title.png', kind: 'title', text: '淬 炼' },
    { name: 'equipStrengthen/img_title2.png', kind: 'title', text: '淬炼共鸣' },
    { name: 'equipStrengthen/img_ring.png', kind: 'ring' },
    { name: 'equipStrengthen/img_anvil.png', kind: 'icon', shape: 'anvil', material: 'iron' },
    { name: 'equipStrengthen/btn_gongming.png', kind: 'emblem', shape: 'gong', material: 'gold', text: '共鸣' },
    { name: 'res/bg/img_equipStrengthBg.png', place: 'forge', time: 'night' },
    { name: 'res/bg/img_gongMingBg.png', kind: 'backdrop', place: 'stars', time: 'night' },
    ...emblemsIn('res/icon/skill', { gongJiPer: 'broadsword_flame', hpMaxPer: 'heart-plus_jade' }),
  ],
  movies: { 'res/animation/equipFire.json': () => ({ effect: flame, size: [170, 190], tone: MATERIALS.water }) },
  texts: {
    7020301: [
      '1. 淬炼提升装备部位的等级，每次淬炼等级最低的部位。',
      '2. 等级属于部位，更换装备不影响淬炼效果。',
      '3. 点击淬炼后将连续淬炼，再次点击即可停止。',
      '4. 所有部位达到指定等级后可以进阶，提升所有装备的基础属性。',
    ].join('<br/>'),
    7020302: '1. 淬炼达到指定阶级后，可激活对应的共鸣。<br/>2. 已激活的共鸣属性相互叠加，永久生效。',
  },
  attributes,
  redPoints: { nodes: [RedID.v900021, RedID.v900022, RedID.v900023].map(id => ({ id, parent: BUTTON })), lit },

  situations: {
    quenchShort: situation('No iron to quench with', player => bagOf(player).take(IRON, bagOf(player).balanceOf(IRON))),
    quenchAdvance: situation('All slots are ready for the next stage', player => quenchOf(player).levels.fill(15)),
    quenchHighest: situation('The highest stage, and one level left', player => {
      // The resonance stays one below the stage, so that the last one can still be activated.
      Object.assign(quenchOf(player), { stage: BEST_STAGE, resonance: BEST_STAGE - 1 });
      // The fill returns the same array, so the assignment changes the stored levels: the first
      // slot ends at 54, the others at 55.
      quenchOf(player).levels.fill(BEST_LEVEL)[0] = BEST_LEVEL - 1;
    }),
  },

  answers: {
    EquipStrengthenMain_S(player) {
      const { levels, stage } = quenchOf(player);
      const equips = levels.map((level, index) => ({ site: index + 1, level }));
      player.send('EquipStrengthenMain_C', { level: stage, equips });
    },

    // Raises one slot by one level. Stage 2 lets a slot go from 14 to 15 and refuses it at 15. The
    // lines after a refusal rely on refuse not returning, since otherwise the cost would still be
    // paid.
    EquipStrengthen_S(player, { site }) {
      const { levels, stage } = quenchOf(player);
      const level = levels[site - 1] ?? player.refuse('没有该部位');
      if (level >= equipQuenchGrade[stage]!.quenchLeve) player.refuse('已达当前阶级的等级上限');
      player.pay(levelCost(level));
      levels[site - 1] = level + 1;
      player.send('EquipStrengthen_C', { site, level: level + 1 });
    },

    // The cost is read before the stage changes, and the increment comes first in the reply, so
    // the client receives the new stage.
    EquipStrengthenUp_S(player) {
      const quench = quenchOf(player);
      if (!mayAdvance(player)) player.refuse('尚未满足进阶条件');
      player.pay(stageCost(quench.stage));
      player.send('EquipStrengthenUp_C', { level: ++quench.stage });
    },

    EquipStrengthenEchoMain_S: player =>
      player.send('EquipStrengthenEchoMain_C', { level: quenchOf(player).resonance }),

    // A request may skip resonances, as long as it is above the activated one and not above the
    // stage. Nothing is lost by skipping, because attributes counts the rows below as well.
    EquipStrengthenEcho_S(player, { level }) {
      const quench = quenchOf(player);
      if (level <= quench.resonance) player.refuse('该共鸣已激活');
      if (level > quench.stage) player.refuse('淬炼阶级不足');
      quench.resonance = level;
      player.send('EquipStrengthenEcho_C', { level });
    },
  },
};
