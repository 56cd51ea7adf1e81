/*
 * Runs ladders of boss fights, one for each trial, and a sweep that repeats the reward of the
 * furthest level cleared. Progress is a stored array with one count per trial, and a count is also
 * the index of the next level, so winning moves a ladder on by one. The fight checks that the
 * requested level is next and that the role's stage suffices, then a win raises the count and
 * sends the progress again. The sweep and the red point both rest on furthestLevel.
 */
import { fill, line, roundBox, shadowed, stroke, wash } from '#local/art/brushes';
import { KINDS } from '#local/art/kinds';
import { MATERIALS } from '#local/art/materials';
import { GOLD, WOOD } from '#local/art/palette';
import type { FrameRequest } from '#local/art/request';
import type { Painter } from '#local/art/sketch';
import { title } from '#local/art/words';
import type { Feature } from '#local/Feature';
import { monsterFighter } from '#local/fights/fighters';
import type { Player } from '#local/Player';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { ROUNDS, trials } from './trials';

const FUNCTION = FunctionConst.FUNCTION_BEN_YUAN;

const levels = trials.flatMap(trial => trial.levels);

/** How many levels of each trial are cleared. */
const clearedOf = ({ store, role }: Player) =>
  store.part('tianDaoBattle', () => trials.map(({ clearedByGrown }) => (role.isGrown ? clearedByGrown : 0)));

const sweepsOf = (player: Player) => player.today.part('tianDaoBattleSweeps', () => ({ left: 1 }));

function furthestLevel(player: Player) {
  const cleared = clearedOf(player);
  const most = Math.max(...cleared);
  // On a tie the earlier trial wins. With nothing cleared, most is 0 and the index -1 gives
  // undefined, which callers take as nothing to sweep. Counts of 2, 3, 1, 0, 1 lead to the third
  // level of the second trial, 203.
  return trials[cleared.indexOf(most)]!.levels[most - 1];
}

function sendProgress(player: Player): void {
  const benYuan = trials.map(({ type, levels: ladder }, index) => {
    // A count of 0 looks at index -1, finds no level and so sends 0.
    const barrierId = ladder[clearedOf(player)[index]! - 1]?.row.barrierId ?? 0;
    return { id: type, barrierId, powers: ladder.map(({ power }) => `${power}`) };
  });
  player.send('BenYuanMain_C', { num: sweepsOf(player).left, benYuan });
}

/** Silk on a rod, with an element's emblem above its name. */
const banner: Painter = (ink, sketch) => {
  const tone = MATERIALS[sketch.material!];
  const silk = roundBox(12, 18, sketch.width - 24, sketch.height - 32, 10);
  fill(ink, silk, wash(ink, [0, 0, 0, sketch.height], tone.dark, tone.line, tone.dark));
  stroke(ink, silk, GOLD.base, 3);
  line(ink, `M4 18H${sketch.width - 4}`, WOOD.base, 12);
  ink.save();
  // The offsets are fixed and fit the 161 by 356 size requested below: the emblem ends at 34 + 108
  // = 142, and the name starts at 148.
  ink.translate(26, 34);
  KINDS.icon.paint(ink, { ...sketch, text: '', width: 108, height: 108 });
  ink.restore();
  ink.translate(52, 148);
  title(GOLD)(ink, { ...sketch, width: 56, height: 184 });
};

const aura: Painter = (ink, { width, height }) =>
  shadowed(ink, [GOLD.light, 8, 0], () => fill(ink, roundBox(4, 8, width - 8, height - 14, 14), GOLD.light));

const pictures: FrameRequest[] = [
  { name: 'res/bg/tianDaoBattleBg.jpg', kind: 'backdrop', place: 'cave', time: 'dusk' },
  { name: 'TianDaoBattle/img_title.png', kind: 'title', text: '本源试炼', height: 64 },
  { name: 'TianDaoBattle/img_lsd.png', kind: 'tooltip' },
  { name: 'TianDaoBattle/btnBack.png', kind: 'back', states: 1 },
  { name: 'TianDaoBattle/btn_suzhan.png', kind: 'emblem', shape: 'broom', material: 'amber', text: '扫荡' },
  { name: 'TianDaoBattle/img_selected.png', paint: aura },
  ...trials.map(({ type, sign, shape, material }) => {
    return {
      name: `TianDaoBattle/img_${type}.png`,
      text: `${sign}之本源`,
      shape,
      material,
      width: 161,
      height: 356,
      paint: banner,
    };
  }),
];

/** The origin trials. */
export const tianDaoBattle: Feature = {
  pictures,
  tables: {
    benYuanShiLiang: levels.map(({ row }) => row),
    monster: levels.map(({ monster }) => monster),
    monsterRefresh: levels.map(({ row, monster }) => ({
      fid: FUNCTION,
      uId: row.barrierId,
      templateId: monster.id,
      num: 1,
    })),
  },

  redPoints: {
    nodes: [{ id: RedID.v800071 }],
    lit: player => [sweepsOf(player).left > 0 && !!furthestLevel(player) && RedID.v800071],
  },

  fights: {
    [FUNCTION]: (player, { uid }) => {
      const cleared = clearedOf(player);
      // A fully cleared ladder has no level at its count, and the empty array makes flatMap drop
      // it.
      const next = trials.flatMap((trial, index) => trial.levels[cleared[index]!] ?? []);
      // The uid is compared as text, so the numeric barrier id is turned into a string first.
      const { row, monster } = next.find(level => `${level.row.barrierId}` === uid) ?? player.refuse('该关卡不可挑战');
      if ((player.role.stageVO.stage ?? 0) < row.grade) player.refuse('境界不足');
      return {
        opponents: monsterFighter(player, monster.id),
        rounds: ROUNDS,
        settle({ isWin }) {
          if (isWin) {
            // The array comes from clearedOf and is changed in place, so the progress sent next
            // already has the win. Types start at 1 and its indices at 0.
            cleared[row.type - 1]!++;
            sendProgress(player);
          }
          return {
            rewards: isWin ? row.fightReward : [],
            attacker: ['BenYuanResultVO', { id: row.type, barrierId: row.barrierId }],
          };
        },
      };
    },
  },

  situations: {
    tianDaoBattleUntried: {
      about: 'No level is cleared, so there is nothing to sweep',
      window: FunctionUIConst.UI_BEN_YUAN,
      // Filled in place, since the other functions read this same array through clearedOf.
      arrange: player => void clearedOf(player).fill(0),
    },
  },

  answers: {
    BenYuanMain_S: sendProgress,

    BenYuanClean_S(player) {
      const sweeps = sweepsOf(player);
      // Asked before the sweep count, so a player without a cleared level gets this refusal and
      // keeps the sweep.
      const { row } = furthestLevel(player) ?? player.refuse('请先击败任意本源boss');
      if (!sweeps.left) player.refuse('今日可扫荡次数不足');
      sweeps.left--;
      player.send('BenYuanClean_C', { cleanNum: sweeps.left, rewardList: player.grant(row.cleanReward) });
    },
  },
};
