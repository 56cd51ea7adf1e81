/*
 * Ties digging, taking apart and the stone into one feature of tables, texts, art, answers and
 * situations, with the rules left to the imported modules. The login and the refresh meet in the
 * told level: the entrance marks the level as told, and the refresh speaks up when the level has
 * moved on since. The situations write straight into the stored stone or bag, so what they arrange
 * is read by the same functions that serve the client.
 */
import { PrivilegeCardConfig } from '#data/offers/PrivilegeCardConfig';
import { bagOf } from '#local/Bag';
import { HOUR } from '#local/Clock';
import type { Feature, Situation } from '#local/Feature';
import type { Player } from '#local/Player';
import { ADType } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { giveCard } from '../monthCard/cards';
import { breakDown, salvageOwn } from './breakDown';
import { dig, dugEquip } from './digs';
import { canUpgrade, grantAd, mayWatchAd, stoneAnswers, stoneOf, tellEnd, tellLevel } from './stone';
import { stoneArt } from './stoneArt';
import { consumables, HIGHEST_LEVEL, oneDigCsm, stoneBase, stoneUp, zcEffect } from './stoneRows';

const ROLE_EQUIP = 1;
const LEVEL_BUTTON_RED = 3;

/**
 * The given state is laid over the stored stone, and fields it leaves out keep their values. That
 * is why the highest level also clears endsAt: an upgrade still running would lift the stone
 * beyond its last row.
 */
function ofStone(about: string, state: (player: Player) => object): Situation {
  return {
    about,
    window: FunctionUIConst.UI_STONE_LEVEL,
    arrange: player => Object.assign(stoneOf(player), state(player)),
  };
}

/** Digging for equipment, taking it apart, and the stone whose level decides what is dug. */
export const godStone: Feature = {
  tables: { stoneBase: [stoneBase], zcEffect, oneDigCsm, stoneUp, consumables, equip: dugEquip, quickProp: [] },
  keys: { stoneBase: [], zcEffect: ['quality'], oneDigCsm: ['digCsm'], stoneUp: ['level'] },
  texts: {
    7010101: '观看视频或消耗仙玉，可使升级时间缩短{0}分钟',
    7060204: '挑战状已满，请先前往擂台',
  },
  ...stoneArt,

  entrance: player => ({ stoneLv: tellLevel(player) }),
  refresh: tellEnd,
  redPoints: { nodes: [], lit: player => [canUpgrade(player) && LEVEL_BUTTON_RED] },
  ads: { [ADType.STONE_SPEED_UP]: { mayWatch: mayWatchAd, grant: grantAd } },
  salvage: { [ROLE_EQUIP]: salvageOwn },
  answers: { StoneDig_S: dig, StoneBreakDown_S: breakDown, ...stoneAnswers },

  situations: {
    stoneUpgrading: ofStone('The stone is being raised', player => ({
      level: Math.min(stoneOf(player).level, HIGHEST_LEVEL - 1),
      endsAt: player.clock.now + HOUR,
    })),
    stoneHighest: ofStone('The stone at its highest level', () => ({ level: HIGHEST_LEVEL, endsAt: undefined })),
    stoneQuickDig: {
      about: 'With the card that doubles the pace of digging',
      window: FunctionUIConst.UI_STONE_AUTO,
      arrange: player => giveCard(player, PrivilegeCardConfig.MONTH),
    },
    stoneUndecided: {
      about: 'A piece was dug before the login, and not decided on',
      arrange(player) {
        // With no token in the bag the dig is skipped and the situation changes nothing.
        if (bagOf(player).balanceOf(ClientConst.digProps)) dig(player, { num: 1 });
      },
    },
    stoneLastTokens: {
      about: 'Three tokens are left to dig with',
      arrange(player) {
        const bag = bagOf(player);
        // The whole balance goes first, so that exactly three remain whatever was there: 50 tokens
        // become 0, then 3.
        bag.take(ClientConst.digProps, bag.balanceOf(ClientConst.digProps));
        bag.add(ClientConst.digProps, 3);
      },
    },
  },
};
