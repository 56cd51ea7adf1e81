/*
 * Answers the client's requests about arts and joins them to the rest of the game. Each handler
 * reads the player's Library, refuses what the rules forbid, pays, changes the library and then
 * sends the new state, so checks and payment must stay ahead of the changes. Free draws and draws
 * for ads are counted in the part of the player that belongs to the day, apart from the library.
 * Tables, artwork, attributes, fight gear, red points and test situations meet in the exported
 * feature.
 */
import { bagOf } from '#local/Bag';
import type { Answers, Feature } from '#local/Feature';
import type { Given } from '#local/goods';
import type { Player } from '#local/Player';
import { attributeList } from '#local/power';
import { ClientConst } from '#tables/ClientConst';
import { ADType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { wonAt } from '../contest/goods';
import { supplies } from '../shop/supplies';
import {
  ADS,
  amountsIn,
  GUARANTEE,
  INSIGHT,
  levels,
  mifa,
  ODDS,
  RESET_PRICE,
  seals,
  sets,
  skillText,
  stages,
  TOKEN,
  TOKEN_PRICE,
  tables,
} from './arts';
import { artwork } from './artwork';
import { libraryOf } from './Library';

/**
 * Three unrelated numbers: the first two are values of type in the requests ArcaneUp_S and
 * ArcaneDraw_S, the third is how many seals fuse into one.
 */
const [BREAK_THROUGH, FREE_DRAW, FUSED] = [1, 2, 3];

/** The draws that are left today without tokens. */
export const giftsOf = (player: Player) => player.today.part('miFaDraws', () => ({ free: 1, ads: ADS }));

/**
 * Callers use the result as an art at once, so the code depends on refuse ending the request.
 */
const artOf = (player: Player, id: number) => libraryOf(player).arts.get(id) ?? player.refuse('尚未获得该武技');
const rowOf = (player: Player, id: number) => mifa[id - 1] ?? player.refuse('武技不存在');

function sendSnapshot(player: Player): void {
  const library = libraryOf(player);
  player.send('ArcaneMain_C', {
    arcanes: [...library.arts.keys()].map(id => library.recordOf(id)),
    marks: library.marksOf(),
    zuHeList: library.combinations.map((keyIds, index) => ({
      id: index + 1,
      keyIds,
      status: +(index + 1 === library.active),
    })),
  });
}

function sendCounters(player: Player): void {
  const { free, ads } = giftsOf(player);
  player.send('ArcaneDrawMain_C', { ad: ads, floors: libraryOf(player).untilGuarantee, freeNum: free });
}

function draw(player: Player, times: number): void {
  const library = libraryOf(player);
  const list = Array.from({ length: times }, () => {
    // The counter falls before it is tested, so from 30 the thirtieth draw is the due one. A lucky
    // draw of quality 5 in between does not reset it.
    const isDue = --library.untilGuarantee === 0;
    if (isDue) library.untilGuarantee = GUARANTEE.every;
    const among = mifa.filter(({ quality }) => !isDue || quality === GUARANTEE.quality);
    // Each share is divided by the number of arts that have the quality. Eight arts of quality 3
    // share 6000, so each weighs 750, while each of the four of quality 6 weighs 62.5. On a due
    // draw all weights are equal.
    const row = player.chance.pick(
      among,
      ({ quality }) => ODDS[quality]! / mifa.filter(art => art.quality === quality).length,
    );
    // The gain has to come first, or the record of a new art would lack its level and stage.
    return { num: library.gain(row), arcanes: library.recordOf(row.id) };
  });
  player.send('ArcaneDraw_C', { list });
  sendCounters(player);
}

function handbookEntry(player: Player, { id, arts }: (typeof sets)[number]) {
  const library = libraryOf(player);
  return { id, level: library.handbook.get(id) ?? 0, arcanes: arts.map(art => library.recordOf(art)) };
}

function canGrow(player: Player): boolean {
  const library = libraryOf(player);
  // Arts at the cap of their stage have no cost and drop out. Only worn arts count for levels, but
  // all owned arts count for breaking through.
  const costs = library.worn.flatMap(art => library.levelCostOf(art) ?? []);
  return (
    costs.some(cost => player.canPay(cost)) || [...library.arts.values()].some(art => library.canBreakThrough(art))
  );
}

/** Changes a slot, and tells the art's record. */
function changeSeal(player: Player, id: number, slot: number, sealId: number) {
  const [library, art] = [libraryOf(player), artOf(player, id)];
  if (!library.openSlotsOf(art).includes(slot)) player.refuse('印记孔位尚未解锁');
  // Seal 0 empties the slot and needs no stock. Any other must be in stock and of the art's own
  // type.
  if (sealId && !library.marksOf(art.row.type).some(mark => mark.id === sealId)) player.refuse('没有该印记');
  library.setSeal(art, slot, sealId);
  player.send('ArcaneMarkRefresh_C', { marks: library.marksOf() });
  return { arcane: library.recordOf(id) };
}

const growth: Answers = {
  ArcaneMain_S: sendSnapshot,

  ArcaneNew_S(player, { id }) {
    artOf(player, id).isNew = false;
  },

  ArcaneGetSkillDesc_S(player, { id }) {
    player.send('ArcaneGetSkillDesc_C', {
      id,
      desc: skillText(rowOf(player, id), libraryOf(player).arts.get(id)?.stage ?? 1),
    });
  },

  ArcaneUp_S(player, { id, type }) {
    const [library, art] = [libraryOf(player), artOf(player, id)];
    if (type === BREAK_THROUGH) {
      if (!library.canBreakThrough(art)) player.refuse('残页不足');
      // The price belongs to the stage being left, so it is taken before the stage rises.
      art.num -= stages[art.stage - 1]!.debrisCsm;
      art.stage++;
    } else {
      // The cost is undefined at the level cap of the stage, which leads to the refusal. Payment
      // comes before the level changes, since the cost is read from the present level.
      player.pay(library.levelCostOf(art) ?? player.refuse('已达等级上限'));
      art.level++;
    }
    player.send('ArcaneUp_C', { arcane: library.recordOf(id) });
  },

  /** The slots close again, and their seals come off. */
  ArcaneLvReset_S(player, { id }) {
    const [library, art] = [libraryOf(player), artOf(player, id)];
    if (art.level === 1) player.refuse('无需重置');
    player.pay({ templateId: ClientConst.DIAMOND_BIND, count: RESET_PRICE });
    // The refund covers every level bought: from level 4 it takes the first three rows, 2 + 4 + 6
    // = 12 INSIGHT and 3000 coins. Fragments and the stage are left as they are.
    const paid = levels.slice(0, art.level - 1).flatMap(({ PropCsm, moneyCsm }) => [PropCsm, moneyCsm]);
    // This must run before the level falls to 1, because open slots are found by level. Afterwards
    // none would be open, and the seals would stay in the art.
    for (const slot of library.openSlotsOf(art)) library.setSeal(art, slot, 0);
    art.level = 1;
    player.send('ArcaneLvReset_C', { reward: player.grant(paid.join('|')), arcane: library.recordOf(id) });
  },

  ArcaneGo_S(player, { id }) {
    const { carried } = libraryOf(player);
    const place = artOf(player, id).row.type - 1;
    if (carried.includes(id)) player.refuse('该武技已装备');
    // The type decides the place, and id2 tells which art was pushed out, or 0 if the place was
    // empty. The array belongs to the active combination, so writing to it changes that
    // combination directly.
    const id2 = carried[place];
    carried[place] = id;
    player.send('ArcaneGo_C', { id, id2 });
  },

  ArcaneReplace_S(player, { id }) {
    if (!libraryOf(player).combinations[id - 1]) player.refuse('组合不存在');
    libraryOf(player).active = id;
    player.send('ArcaneReplace_C', { id });
  },

  ArcaneEdit_S(player, { id, keyIds }) {
    const { arts, combinations, carried } = libraryOf(player);
    // An empty place, 0, may occur repeatedly, but an art must be owned and may occur once. In 5,
    // 5, 0, 0 the second 5 fails, because its first index is 0 and not 1.
    const fits = (art: number, place: number) => !art || (arts.has(art) && keyIds.indexOf(art) === place);
    if (!combinations[id - 1] || keyIds.length !== carried.length || !keyIds.every(fits))
      player.refuse('无法这样携带武技');
    // The copy keeps the library's array apart from the one in the request.
    combinations[id - 1] = [...keyIds];
    player.send('ArcaneEdit_C', { id, keyIds });
  },
};

const draws: Answers = {
  ArcaneDrawMain_S: sendCounters,

  ArcaneDraw_S(player, { type, autoBuy }) {
    // The type is an index: 0 draws once, 1 draws ten times and 2 is the free draw. Anything else
    // is refused.
    const times = [1, 10, 1][type] ?? player.refuse('没有这种推演');
    if (type === FREE_DRAW) {
      if (!giftsOf(player).free) player.refuse('今日免费次数已用完');
      giftsOf(player).free--;
    } else {
      // With autoBuy the tokens in the bag go first and diamonds cover the rest. Ten draws with 4
      // tokens cost those 4 and 6 * 150 = 900 diamonds. Without it the full count is asked in
      // tokens and no diamonds.
      const tokens = autoBuy ? Math.min(times, bagOf(player).balanceOf(TOKEN)) : times;
      player.pay([
        { templateId: TOKEN, count: tokens },
        { templateId: ClientConst.DIAMOND_BIND, count: TOKEN_PRICE * (times - tokens) },
      ]);
    }
    draw(player, times);
  },
};

const handbook: Answers = {
  ArcaneHandbook_S: player =>
    player.send('ArcaneHandbook_C', { handbooks: sets.map(set => handbookEntry(player, set)) }),

  ArcaneHandbookAct_S(player, { id }) {
    const library = libraryOf(player);
    // An unknown id and a set that cannot be raised yet end in the same refusal.
    const set = sets.find(one => one.id === id && library.canRaise(one)) ?? player.refuse('激活条件尚未达成');
    library.handbook.set(id, (library.handbook.get(id) ?? 0) + 1);
    player.send('ArcaneHandbookAct_C', { handbook: handbookEntry(player, set) });
  },

  // The first pair shows the art at the player's stage and the level asked for, the second at the
  // last stage and level.
  ArcaneGetTuJianTip_S(player, { id, level }) {
    const row = rowOf(player, id);
    player.send('ArcaneGetTuJianTip_C', {
      desc1: skillText(row, libraryOf(player).arts.get(id)?.stage ?? 1),
      desc2: skillText(row, stages.length),
      attrs1: attributeList(amountsIn(levels[level - 1]?.att)),
      attrs2: attributeList(amountsIn(levels.at(-1)!.att)),
    });
  },
};

const sealing: Answers = {
  ArcaneMark_S: (player, { id }) =>
    player.send('ArcaneMark_C', { marks: libraryOf(player).marksOf(rowOf(player, id).type) }),
  ArcaneMarkDown_S: (player, { id, cell }) => player.send('ArcaneMarkDown_C', changeSeal(player, id, cell, 0)),
  ArcaneMarkReplace_S: (player, { id, cell, markId }) =>
    player.send('ArcaneMarkReplace_C', changeSeal(player, id, cell, markId)),

  ArcaneMarkFusion_S(player, { id }) {
    const [library, { type }] = [libraryOf(player), rowOf(player, id)];
    const reward: Given[] = [];
    // The lowest quality is skipped, since nothing fuses into it. The order must rise, because
    // seals made in one step count in the next: 9 of the lowest become 3, and those become 1.
    for (const better of seals.filter(seal => seal.type === type).slice(1)) {
      const count = Math.floor((library.seals.get(better.id - 1) ?? 0) / FUSED);
      library.addSeals(better.id - 1, -FUSED * count);
      library.addSeals(better.id, count);
      // The reward lists what each step made, even if a later step used it up. In that example it
      // names 3 middle seals and 1 of the best, though only the best remains.
      if (count) reward.push({ templateId: better.propsId, count });
    }
    if (!reward.length) player.refuse('没有可融合的印记');
    player.send('ArcaneMarkFusion_C', { marks: library.marksOf(type), reward });
  },
};

const sold = supplies([
  [TOKEN, TOKEN_PRICE],
  [INSIGHT, 5],
]);
/**
 * Each fragment names the drawing window as the place where it is won.
 */
const drawn = mifa.map(({ upPropCsm }) => wonAt(upPropCsm, '武技推演', FunctionUIConst.UI_MI_FA_TUI_YAN));

/** Secret arts. */
export const miFa: Feature = {
  ...artwork,
  tables: { ...tables, ...sold, itemGet: [...sold.itemGet, ...drawn] },
  texts: {
    7021101:
      '一、推演可获得武技；已有的武技会化作残页。<br/>二、拳法、剑法、身法、心法各可装备一门，装备后获得其属性。<br/>三、升级消耗武学心得；消耗残页突破，可提升等级上限与技能等级。<br/>四、集齐一组武技可激活图鉴，获得额外加成。',
    8000027: '已达当前阶等级上限，请先突破',
  },
  firstItems: [
    [TOKEN, 25],
    [INSIGHT, 400],
  ],

  attributes: player => libraryOf(player).attributes,

  outfit(player) {
    const library = libraryOf(player);
    return { arcanes: library.worn.map(({ row }) => library.recordOf(row.id)) };
  },

  fightGear(player, person) {
    // Other persons in the player's party get no arts from here.
    return person === player.role ? { arts: libraryOf(player).worn.map(({ row }) => row.skillId) } : {};
  },

  redPoints: {
    nodes: [
      { id: RedID.v120002, parent: RedID.v1200020 },
      { id: RedID.v1200021, parent: RedID.v120002 },
      { id: RedID.v1200022, parent: RedID.v120002 },
      { id: RedID.v120001, parent: RedID.v120002 },
    ],
    // Each entry is either a red point's id or false. The last one lights for a free draw or for
    // the price of ten draws in tokens.
    lit: player => [
      canGrow(player) && RedID.v120001,
      sets.some(set => libraryOf(player).canRaise(set)) && RedID.v1200021,
      (giftsOf(player).free > 0 || player.canPay(`${TOKEN},10`)) && RedID.v1200022,
    ],
  },

  ads: {
    [ADType.MI_FA]: {
      mayWatch: player => giftsOf(player).ads > 0,
      grant(player) {
        // The ad draw runs through the same function as the others, so it also counts towards the
        // guarantee.
        giftsOf(player).ads--;
        draw(player, 1);
      },
    },
  },

  situations: {
    miFaNoFreeDraw: {
      about: "The day's free draw is spent",
      window: FunctionUIConst.UI_MI_FA_TUI_YAN,
      arrange: player => void (giftsOf(player).free = 0),
    },
    miFaNoTokens: {
      about: 'A draw has to be bought',
      window: FunctionUIConst.UI_MI_FA_TUI_YAN,
      arrange(player) {
        // The free draw is spent as well, so that the window has neither a gift nor a token to
        // offer.
        giftsOf(player).free = 0;
        bagOf(player).take(TOKEN, bagOf(player).balanceOf(TOKEN));
      },
    },
  },

  answers: { ...growth, ...draws, ...handbook, ...sealing },
};
