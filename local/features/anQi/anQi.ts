/*
 * Keeps each player's hidden weapons and answers the client's requests about them. A request is
 * turned into a grid of the player's Arsenal, its conditions are checked, materials or diamonds
 * change hands, and the grid is altered in place before the reply goes out. A refusal ends the
 * request, so every handler refuses before it changes a grid. The fighting weapon stays in its bag
 * grid and is only tagged, which is why slot and grid requests end at the same object. The off
 * hand has a further seal, kept apart from the Arsenal.
 */
import type { Feature, Situation } from '#local/Feature';
import type { Player } from '#local/Player';
import { powerOf } from '#local/power';
import { ClientConst } from '#tables/ClientConst';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { supplies } from '../shop/supplies';
import { arsenalOf, costAt, EMPTY, FIGHTS, type Grid, LENT, recordOf, rowOf, SLOT, spentOn } from './Arsenal';
import { artwork } from './artwork';
import {
  anQiActiveSkills,
  anQiBackpack,
  anQiBox,
  anQiLv,
  anQiPassiveSkills,
  anQiQuality,
  anQiType,
  BEST_LEVEL,
  HANDS,
  MAIN_HAND,
  OFF_HAND,
  QUALITIES,
  VENOM,
  venom,
  WILD,
} from './weaponRows';

const BUTTON = 45;
/**
 * From this role level on the off hand is open, even if its seal still holds.
 */
const OFF_HAND_LEVEL = 35;
const RESET_PRICE = 50;
/**
 * Skill rows exist for levels 1 to 4 only, so a higher level would point to no row.
 */
const BEST_SKILL = 4;
/** What a merge leaves over beside the levels of the weapon that is used up. */
const MERGE_GAIN = 3;

const diamonds = (count: number) => ({ templateId: ClientConst.DIAMOND_BIND, count });
const venoms = (count: number) => ({ templateId: VENOM, count });
/**
 * The starting value is set on first use: a grown role begins without the seal, any other with it.
 * The object is shared, so writing to holds lasts.
 */
const sealOf = (player: Player) => player.store.part('anQiSeal', () => ({ holds: !player.role.isGrown }));
const isSealed = (player: Player, type: number) =>
  type === OFF_HAND && sealOf(player).holds && player.role.level < OFF_HAND_LEVEL;

/** The weapon that a request names. */
function named(player: Player, id: number, grid: number): Grid {
  // An unknown id, or the 0 of an empty grid, has no row and falls back to type 0, which no grid
  // has. The id is then compared as well, so a client whose view is out of date cannot act on a
  // weapon that has since replaced the one it meant.
  const found = arsenalOf(player).at(rowOf(id)?.type ?? 0, grid);
  return found?.id === id ? found : player.refuse('暗器不存在');
}

/** Every so many levels the next of its skills rises. */
function detailsOf(weapon: Grid) {
  const { activeSkills, passiveSkills, skillsUp } = rowOf(weapon.id)!;
  // A weapon of the lowest quality has no passive skills; splitting its blank list leaves one
  // blank piece, which without the filter would become a skill with id 0.
  const ids = [activeSkills, ...passiveSkills.split(',').filter(Boolean).map(Number)];
  // At level 10 with skillsUp 3 there are 3 rises. Two skills share them as ceil(3 / 2) = 2 and
  // ceil(2 / 2) = 1, which makes their levels 3 and 2. With no rises each skill stays at level 1.
  const rises = Math.floor(weapon.lv / skillsUp);
  const skillVO = ids.map((id, index) => ({
    id,
    lv: Math.min(1 + Math.ceil((rises - index) / ids.length), BEST_SKILL),
  }));
  const { id, lv, quality, type } = recordOf(weapon);
  return { id, lv, quality, type, skillVO };
}

/** Puts a weapon of some quality, of a kind by lot, on a grid. */
function draw(player: Player, grid: Grid, quality: number): void {
  grid.id = player.chance.pick(anQiType.filter(row => row.type === grid.type && row.quality === quality)).id;
  // An empty grid has level 0, so a new weapon starts at 1.
  grid.lv ||= 1;
  // The collection is a set that keeps the id after the weapon is merged away, and drawing the
  // same one again adds nothing.
  arsenalOf(player).collected.add(grid.id);
}

/**
 * The dragged weapon vanishes and the result lands on the grid of the other. Both must hold a
 * weapon and be untagged, which drop checks beforehand.
 */
function merge(player: Player, used: Grid, kept: Grid): void {
  const rows = [rowOf(used.id)!, rowOf(kept.id)!];
  const quality = Math.max(...rows.map(row => row.quality));
  // Without a wild kind both qualities must match. With one, the higher counts: a wild weapon of
  // quality 1 on one of quality 4 gives quality 5.
  if (rows.every(row => row.subType !== WILD) && rows.some(row => row.quality < quality)) player.refuse('品质不符');
  if (quality === QUALITIES.length) player.refuse('已是最高品质');
  // Must come before the grids are emptied, as spentOn reads id and level. Quality 1 weapons at
  // levels 3 and 1 give back 10 + 20, 0 and the gain of 3, so 33.
  player.grant(venoms(spentOn(used) + spentOn(kept) + MERGE_GAIN));
  for (const grid of [used, kept]) Object.assign(grid, EMPTY);
  draw(player, kept, quality + 1);
}

/**
 * A drag that starts at the slot takes the weapon down, wherever it ends. One that ends at the
 * slot puts it up. Between bag grids it merges with a weapon or moves to an empty place.
 */
function drop(player: Player, weapon: Grid, fromSlot: boolean, grid: number): void {
  const arsenal = arsenalOf(player);
  if (weapon.fsType === LENT) player.refuse('分身正在使用该暗器');
  if (fromSlot || grid === SLOT) {
    // The old tag is cleared first so that one weapon at most fights for each hand. When none
    // does, the write goes to a throwaway object.
    Object.assign(arsenal.fighting(weapon.type) ?? {}, { fsType: 0 });
    if (!fromSlot) weapon.fsType = FIGHTS;
    return;
  }
  const target = arsenal.at(weapon.type, grid) ?? player.refuse('格子尚未解锁');
  // Without the first test a weapon dropped on its own grid would be merged with itself.
  if (target === weapon || target.fsType || weapon.fsType) player.refuse('已上阵的暗器不能移动');
  if (target.id) merge(player, weapon, target);
  else {
    // Only id and level travel; type and grid belong to the place, and both tags are 0 here.
    Object.assign(target, { id: weapon.id, lv: weapon.lv });
    Object.assign(weapon, EMPTY);
  }
}

/**
 * A sealed hand lights nothing. A box counts only while its hand has an empty grid for the weapon,
 * and an empty slot lights when the bag has an untagged weapon to put there.
 */
function lit(player: Player) {
  const arsenal = arsenalOf(player);
  return HANDS.filter(type => !isSealed(player, type)).flatMap(type => {
    const grids = arsenal.grids.filter(grid => grid.type === type);
    const weapon = arsenal.fighting(type);
    const hasBox = grids.some(({ id }) => !id) && arsenal.boxes.some(box => box.type === type && box.num);
    const canGrow = weapon
      ? weapon.lv < BEST_LEVEL && player.canPay(venoms(costAt(weapon.id, weapon.lv)))
      : grids.some(({ id, fsType }) => id && !fsType);
    // Each entry is a red point's id or false. The off hand's id is taken as the one right after
    // the main hand's.
    return [hasBox && RedID.v4501 + type - 1, canGrow && RedID.v4503 + type - 1];
  });
}

const situation = (about: string, arrange: (player: Player) => unknown): Situation => ({
  about,
  window: FunctionUIConst.UI_AN_QI,
  arrange,
});

/** Hidden weapons for both hands. */
export const anQi: Feature = {
  ...artwork,
  tables: {
    ...{ anQiType, anQiQuality, anQiLv, anQiBox, anQiBackpack, anQiActiveSkills, anQiPassiveSkills },
    ...supplies([[VENOM, 2]]),
    consumables: [venom],
    openFunction: [{ id: FunctionConst.FUNCTION_AN_QI_GRID2, remarks: '副手暗器', type: 1, parameter: OFF_HAND_LEVEL }],
  },
  firstItems: [[VENOM, 3000]],
  keys: { anQiActiveSkills: ['id', 'level'], anQiPassiveSkills: ['id', 'level'] },
  texts: {
    7021902: '拖动同品质暗器可合成，拖至台座即可上阵',
    7021903: [
      '1. 主手暗器提供属性，并在战斗中出手；副手暗器提升主手暗器的属性。',
      '2. 将一件暗器拖到同品质的另一件上，合成更高品质的暗器，升级材料全部返还。',
      '3. 无相针可与任意品质的暗器合成。',
      '4. 点击暗器可以升级或重置；已上阵的暗器不能移动或合成。',
    ].join('<br/>'),
  },

  attributes: player => arsenalOf(player).attributes,
  functions: player => ({ [FunctionConst.FUNCTION_AN_QI_GRID2]: !isSealed(player, OFF_HAND) }),
  // Only the main hand's weapon is brought to a fight, and only for the role itself; others get no
  // gear from here.
  fightGear(player, person) {
    const weapon = person === player.role && arsenalOf(player).fighting(MAIN_HAND);
    return weapon ? { anqi: [weapon.id] } : {};
  },
  redPoints: { nodes: [RedID.v4501, RedID.v4502, RedID.v4503, RedID.v4504].map(id => ({ id, parent: BUTTON })), lit },
  refresh(player) {
    const power = powerOf(arsenalOf(player).attributes);
    if (player.news('anQi', { power }).length) player.send('HiddenWeaponPower_C', { power });
  },

  situations: {
    anQiSealed: situation('The off hand is still sealed', player => {
      sealOf(player).holds = true;
      // The attributes do not look at the seal, so the weapon has to leave its slot to stop
      // raising the main hand.
      Object.assign(arsenalOf(player).fighting(OFF_HAND)!, { fsType: 0 });
    }),
    anQiBoxSoon: situation('No box is held, and one comes in ten seconds', player =>
      Object.assign(arsenalOf(player).boxes[0]!, { num: 0, time: player.clock.seconds + 10 }),
    ),
    anQiHighest: situation('The main hand at its highest level', player =>
      Object.assign(arsenalOf(player).fighting(MAIN_HAND)!, { lv: BEST_LEVEL }),
    ),
  },

  answers: {
    HiddenWeaponMain_S(player) {
      const { records, boxes, attributes } = arsenalOf(player);
      player.send('HiddenWeaponMain_C', { voMain: records, voBox: boxes, power: powerOf(attributes) });
    },

    HiddenWeaponDrag_S(player, { type, grid, id, grid2 }) {
      if (isSealed(player, type)) player.refuse('副手尚未开启');
      // Looking up the slot returns the weapon's bag grid, so drop has to be told separately that
      // the drag began at the slot.
      drop(player, named(player, id, grid), grid === SLOT, grid2);
      player.send('HiddenWeaponDrag_C', { voMain: arsenalOf(player).records.filter(one => one.type === type) });
    },

    HiddenWeaponDetails_S(player, { id, grid }) {
      player.send('HiddenWeaponDetails_C', { voDetails: detailsOf(named(player, id, grid)) });
    },

    HiddenWeaponUp_S(player, { id, grid }) {
      const weapon = named(player, id, grid);
      // The cost is 0 at the top level, which turns into the refusal.
      player.pay(venoms(costAt(id, weapon.lv) || player.refuse('已达最高等级')));
      weapon.lv++;
      player.send('HiddenWeaponUp_C', { id, grid, voDetails: detailsOf(weapon) });
    },

    // Only quotes what a reset would return and cost; nothing changes until HiddenWeaponReset_S.
    HiddenWeaponResetMain_S(player, { id, grid }) {
      const reward = venoms(spentOn(named(player, id, grid)) || player.refuse('该暗器无需重置'));
      player.send('HiddenWeaponResetMain_C', { id, grid, reward, money: RESET_PRICE });
    },

    HiddenWeaponReset_S(player, { id, grid }) {
      const weapon = named(player, id, grid);
      // Read before the level falls to 1, since it is worked out from the level. A quality 1
      // weapon at level 4 returns 10 + 20 + 30 = 60; at level 1 there is nothing to return.
      const spent = spentOn(weapon) || player.refuse('该暗器无需重置');
      player.pay(diamonds(RESET_PRICE));
      player.grant(venoms(spent));
      weapon.lv = 1;
      player.send('HiddenWeaponReset_C', { id, grid, voDetails: detailsOf(weapon) });
    },

    HiddenWeaponOpenGrid_S(player, { type, grid }) {
      const arsenal = arsenalOf(player);
      const row = anQiBackpack[grid - 1];
      // The slot's number has no row, so it is refused too. Grids may be opened in any order,
      // hence they are found by number and not by position.
      if (!row || !HANDS.includes(type) || arsenal.at(type, grid)) return player.refuse('该格子无法解锁');
      player.pay(diamonds(row.csm));
      arsenal.grids.push({ ...EMPTY, type, grid });
      player.send('HiddenWeaponOpenGrid_C', { voMain: recordOf(arsenal.at(type, grid)!) });
    },

    HiddenWeaponOpen_S(player, { id }) {
      const arsenal = arsenalOf(player);
      const { csm, quality, type } = anQiBox[id - 1] ?? player.refuse('宝箱不存在');
      const box = arsenal.boxes[id - 1]!;
      // A free grid is required before a box or diamonds are spent.
      const grid = arsenal.grids.find(one => one.type === type && !one.id) ?? player.refuse('格子不足');
      // A held box is used first. Without one the price is due, and a plain box, whose price is 0,
      // cannot be bought.
      if (box.num) box.num--;
      else player.pay(diamonds(csm || player.refuse('宝箱数量不足')));
      draw(player, grid, quality);
      // Taking one from a full stock has to start the countdown, so that the reply already shows
      // when the next box comes.
      arsenal.refill(player.clock.seconds);
      player.send('HiddenWeaponOpen_C', { voMain: recordOf(grid), voBox: box });
    },

    HiddenWeaponTuJian_S(player, { type }) {
      player.send('HiddenWeaponTuJian_C', {
        id: [...arsenalOf(player).collected].filter(id => rowOf(id)!.type === type),
      });
    },
  },
};
