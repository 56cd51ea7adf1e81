/*
 * Keeps a role's runes in two maps, a bag of counts by rune id and the inlaid rune id by slot, and
 * answers the requests that inlay, remove and combine them or open slots. The helpers count and
 * takeOut change the maps and return the records that tell the client of it, so the order of calls
 * is also the order of records. Attributes and power are worked out from the inlaid runes when
 * asked for, so no total has to be kept in step.
 */
import type { Feature } from '#local/Feature';
import { attributesOf } from '#local/itemRows';
import type { Player } from '#local/Player';
import { amountsOf, powerOf } from '#local/power';
import { ClientConst } from '#tables/ClientConst';
import { RedID } from '#tables/RedID';
import { FUSION, pictures, priceOf, runeRows, TOP_LEVEL, tables } from './runeRows';

const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8];

type Counts = [id: number, count: number][];

/** A grown role has every rune of the first type, and a few of the others. */
const GROWN: Counts = [
  ...[...runeRows.keys()].filter(id => id < 200).map((id): Counts[number] => [id, id === 101 ? 7 : 1]),
  ...[201, 202, 211, 213, 302, 311, 401, 412].map((id): Counts[number] => [id, 1 + (id % 2)]),
];
/**
 * Enough of two runes for a new role to combine each of them once.
 */
const FIRST: Counts = [101, 201].map(id => [id, FUSION]);

/** The counts of the role's runes by id, the inlaid ones by slot, and the slots that are open. */
export const runesOf = ({ store, role }: Player) =>
  store.part('rune', () => ({
    bag: new Map(role.isGrown ? GROWN : FIRST),
    inlaid: new Map(role.isGrown ? [1, 3].map(slot => [slot, slot === 1 ? 103 : 202]) : []),
    open: role.isGrown ? [1, 2, 3, 5, 7] : [1, 3],
  }));

/**
 * Slots go in pairs: 1 and 2 take type 1, 7 and 8 take type 4.
 */
const typeOfSlot = (slot: number) => Math.ceil(slot / 2);

const addedBy = (player: Player) =>
  amountsOf([...runesOf(player).inlaid.values()].flatMap(id => attributesOf(runeRows.get(id)!.att)));

/** Changes a count of the bag, and returns the record that tells of it. */
function count(player: Player, Id: number, change: number) {
  const { bag } = runesOf(player);
  const num = (bag.get(Id) ?? 0) + change;
  // A rune with none left is removed, so being in the bag means having at least one. hasFreeSlot
  // and RuneReplace_S rely on that.
  if (num) bag.set(Id, num);
  else bag.delete(Id);
  // Grid 0 stands for the bag, and num is the new count, not the change.
  return { Id, grid: 0, num };
}

/**
 * An empty slot gives no records. A filled one gives two: the slot with num 0, and the bag's new
 * count for that rune.
 */
function takeOut(player: Player, grid: number) {
  const Id = runesOf(player).inlaid.get(grid);
  runesOf(player).inlaid.delete(grid);
  return Id ? [{ Id, grid, num: 0 }, count(player, Id, 1)] : [];
}

function hasFreeSlot(player: Player): boolean {
  const { bag, inlaid, open } = runesOf(player);
  const types = [...bag.keys()].map(id => runeRows.get(id)!.type);
  return open.some(slot => !inlaid.has(slot) && types.includes(typeOfSlot(slot)));
}

/** Runes, in slots and in a bag of their own. */
export const rune: Feature = {
  tables,
  pictures,
  texts: {
    7022101: `一、符文分朱雀、青龙、白虎、玄武四类，每类有两个符文位。<br/>二、镶嵌后即可获得符文的属性。<br/>三、${FUSION}个相同的符文可合成1个高一级的符文，已镶嵌的符文不参与合成。`,
  },
  attributes: addedBy,
  redPoints: { nodes: [], lit: player => [hasFreeSlot(player) && RedID.v46] },

  answers: {
    RuneMain_S(player) {
      const { bag, inlaid, open } = runesOf(player);
      const list = [
        ...[...inlaid].map(([grid, Id]) => ({ Id, grid, num: 1 })),
        ...[...bag].map(([Id, num]) => ({ Id, grid: 0, num })),
      ];
      player.send('RuneMain_C', { list, grids: open, power: powerOf(addedBy(player)) });
    },

    RuneReplace_S(player, { id, grid }) {
      const { bag, inlaid, open } = runesOf(player);
      if (!open.includes(grid)) player.refuse('该符文位尚未解锁');
      // The bag is checked first, so the row is looked up only for a rune the role holds.
      if (!bag.has(id) || runeRows.get(id)!.type !== typeOfSlot(grid)) player.refuse('无法镶嵌该符文');
      // Building this list already changes the maps, so both checks must come before it. The old
      // rune returns to the bag before the new one leaves, which also works when both are the
      // same: a count of 1 goes to 2 and back to 1.
      const vos = [...takeOut(player, grid), count(player, id, -1), { Id: id, grid, num: 1 }];
      inlaid.set(grid, id);
      player.send('RuneReplace_C', { vos, power: powerOf(addedBy(player)) });
    },

    RuneRemove_S(player, { id }) {
      // The id here is a slot number, not a rune's id, and 0 means all slots.
      const list = (id ? [id] : SLOTS).flatMap(slot => takeOut(player, slot));
      if (!list.length) player.refuse('没有可卸下的符文');
      player.send('RuneRemove_C', { list, power: powerOf(addedBy(player)) });
    },

    /** From the lowest level up, so that what is made can be combined again. */
    RuneSynthesis_S(player) {
      const list = [...runeRows.values()].flatMap(({ id, lv }) => {
        // Counts are read as the walk reaches each rune. Nine of 101 become three of 102, which
        // then become one of 103, so 102 is reported twice, first with 3 and then with 0. The top
        // level is left out because id + 1 has no row there.
        const made = lv < TOP_LEVEL ? Math.floor((runesOf(player).bag.get(id) ?? 0) / FUSION) : 0;
        return made ? [count(player, id, -made * FUSION), count(player, id + 1, made)] : [];
      });
      if (!list.length) player.refuse('没有可合成的符文');
      player.send('RuneSynthesis_C', { list });
    },

    RuneOpenGrid_S(player, { grid }) {
      const { open } = runesOf(player);
      if (!SLOTS.includes(grid) || open.includes(grid)) player.refuse('该符文位无需解锁');
      // Paid before the slot is added, so a payment that throws leaves it shut.
      player.pay({ templateId: ClientConst.DIAMOND_BIND, count: priceOf(grid) });
      open.push(grid);
      player.send('RuneOpenGrid_C', { grid });
    },
  },
};
