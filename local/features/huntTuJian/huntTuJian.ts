/*
 * Keeps a collection book in which sets of pieces are traded for levels, and each level adds
 * attributes to the player. Pieces and levels sit in two maps in the player's store, where a
 * missing id counts as 0. A request to raise an entry reads its level and pieces as one record,
 * checks them, takes the same number of every piece and then sends a fresh record.
 */
import { numbersOf } from '#core/resources/rows';
import type { Material } from '#local/art/materials';
import { emblemsIn } from '#local/art/request';
import type { Feature } from '#local/Feature';
import { attributesOf } from '#local/itemRows';
import type { Player } from '#local/Player';
import { sumOf } from '#local/power';
import type { BookEntryRow } from '#modules/huntZd/HuntZdConfig';
import type { HuntingBookVO } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';

const EMBLEMS =
  'rabbit_bone fox-head_flame wolf-head_steel boar_wood deer-head_amber bear-head_iron tiger-head_amber eagle-head_gold snake_jade spiked-dragon-head_frost'.split(
    ' ',
  ) as `${string}_${Material}`[];

/**
 * Ids follow the order of the emblems. Quality rises every three pieces: ids 1 to 3 have 2, and id
 * 10 has 5.
 */
export const lWZDTuJian = EMBLEMS.map((_, place) => ({ id: place + 1, quality: 2 + Math.floor(place / 3) }));

/**
 * Each piece belongs to exactly one entry, so raising one never uses up pieces that another needs.
 */
const lWZDTuJianAttUp = [
  { id: 1, name: '林间小兽', combination: '1,2', att: 'hpMax,400', upAtt: 200 },
  { id: 2, name: '山野群兽', combination: '3,4,5', att: 'fangYu,40', upAtt: 20 },
  { id: 3, name: '百兽之王', combination: '6,7', att: 'gongJi,60', upAtt: 30 },
  { id: 4, name: '天地灵禽', combination: '8,9,10', att: 'baoJi,100', upAtt: 50 },
];

const lWZDTuJianLvUp = [1, 2, 3, 4, 5].map(lv => ({ lv, csm: lv }));

/**
 * A grown role starts with a few pieces. They are enough to raise the first entry twice, but no
 * other entry has its full set.
 */
const bookOf = (player: Player) =>
  player.store.part('huntBook', () => ({
    levels: new Map<number, number>(),
    pieces: new Map<number, number>(
      player.role.isGrown
        ? [
            [1, 4],
            [2, 3],
            [3, 1],
            [4, 2],
            [7, 1],
          ]
        : [],
    ),
  }));

const heldOf = (player: Player, id: number) => bookOf(player).pieces.get(id) ?? 0;
const levelOf = (player: Player, id: number) => bookOf(player).levels.get(id) ?? 0;

/**
 * Also used with a negative count to spend pieces. It sets no lower limit, so the caller has to
 * check what is held first.
 */
export function addPiece(player: Player, id: number, count = 1): void {
  bookOf(player).pieces.set(id, heldOf(player, id) + count);
}

function recordOf(player: Player, { id, combination }: BookEntryRow): HuntingBookVO {
  return {
    id,
    lv: levelOf(player, id),
    vos: numbersOf(combination).map(piece => ({ id: piece, num: heldOf(player, piece) })),
  };
}

/** The collection book. Its pieces are won in the rivalry. */
export const huntTuJian: Feature = {
  tables: { lWZDTuJian, lWZDTuJianAttUp, lWZDTuJianLvUp },
  keys: { lWZDTuJianLvUp: ['lv'] },
  pictures: [
    { name: 'huntTuJian/img_title1.png', kind: 'title', text: '猎物图鉴' },
    ...emblemsIn('res/icon/tuJian', Object.fromEntries(EMBLEMS.map((emblem, place) => [place + 1, emblem]))),
  ],

  // Entries at level 0 are left out. Level 1 gives the plain value and each further level adds
  // upAtt: entry 1 at level 3 gives hpMax 400 + 2 * 200 = 800.
  attributes: player =>
    sumOf(
      lWZDTuJianAttUp
        .filter(({ id }) => levelOf(player, id))
        .flatMap(({ id, att, upAtt }) =>
          attributesOf(att).map(({ key, value }) => ({ [key]: Number(value) + (levelOf(player, id) - 1) * upAtt })),
        ),
    ),

  situations: {
    huntBookRich: {
      about: 'Pieces for the whole book, and one entry complete',
      window: FunctionUIConst.UI_HUNTING_TU_JIAN,
      arrange(player) {
        // Eleven of each piece is just what one entry needs from nothing to the top: 1 + 1 + 2 + 3
        // + 4.
        for (const { id } of lWZDTuJian) addPiece(player, id, 11);
        bookOf(player).levels.set(1, lWZDTuJianLvUp.length).set(2, 2);
      },
    },
  },

  answers: {
    HuntingBookMain_S(player) {
      player.send('HuntingBookMain_C', { volist: lWZDTuJianAttUp.map(entry => recordOf(player, entry)) });
    },

    HuntingBookUp_S(player, { id }) {
      const entry = lWZDTuJianAttUp.find(row => row.id === id) ?? player.refuse('图鉴不存在');
      const { lv, vos } = recordOf(player, entry);
      if (lv >= lWZDTuJianLvUp.length) player.refuse('已达最高等级');
      // The cost is read from the row of the present level, and level 0 shares the row of level 1.
      // The first two steps thus cost 1 of each piece, and the step from 4 to 5 costs 4.
      const { csm } = lWZDTuJianLvUp[Math.max(lv, 1) - 1]!;
      // All pieces are checked before the first is taken, so a refusal leaves the book as it was.
      if (vos.some(({ num }) => num < csm)) player.refuse('图鉴碎片不足');
      for (const piece of vos) addPiece(player, piece.id, -csm);
      bookOf(player).levels.set(id, lv + 1);
      // The record is built anew, because the one read above still holds the old level and counts.
      player.send('HuntingBookUp_C', { volist: recordOf(player, entry) });
    },
  },
};
