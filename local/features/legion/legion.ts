/*
 * Joins the guild modules into one feature: their answers, tables, texts and pictures, with hooks
 * for entering, refreshing and a new day. The hooks keep the role's copy of its membership and the
 * client in step with the guild lists. Situations bring a player into a chosen state by changing
 * those same lists.
 */
import { MallConfig } from '#data/bag/MallConfig';
import { LegionConfig } from '#data/guild/LegionConfig';
import { SECOND } from '#local/Clock';
import type { Feature, Situation } from '#local/Feature';
import type { Player } from '#local/Player';
import { ADType } from '#tables/Enumerations';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { hasFreeGoods } from '../shop/shop';
import { guildArt } from './art/guildArt';
import { dutyAnswers, hasTaskReward, requestsOf, taskAd, taskKu } from './duties';
import { guildTables, guildTexts } from './guildRows';
import { guildsOf, membership, noteMembership, ownGuild, tellMembership } from './guilds';
import { admitWhenDue, joiningAnswers, leave } from './joining';
import { leadingAnswers } from './leading';

const { VICE_LEADER, OFFICE, MEMBER } = LegionConfig;
const { v13, v130001, v130002, v130003, v130004, v130005, v130006 } = RedID;

/** The role changes places with somebody who holds a position. */
function holding(job: number, about: string): Situation {
  // The other member must be found and given the role's job first. If the role took the new job
  // before the search, the search could find the role itself.
  const arrange = (player: Player) => {
    const { guild, own } = membership(player);
    guild.members.find(member => member.job === job)!.job = own.job;
    own.job = job;
  };
  return { about, role: 'grown', window: UI.UI_LEGION_MEMBER, arrange };
}

/** Guilds: joining and leading one, its tasks and its help. A grown role leads one; a new role has none. */
export const legion: Feature = {
  ...guildArt,
  tables: { ...guildTables, taskKu },
  texts: guildTexts,
  answers: { ...joiningAnswers, ...leadingAnswers, ...dutyAnswers },
  ads: { [ADType.LEGION_TASK]: taskAd },

  // The reply reads role.guild, so the membership has to be written into the role beforehand.
  entrance(player) {
    noteMembership(player);
    return { userVO: { corpsInfo: player.role.guild } };
  },

  // The result is dropped, so greeting sends no AttributeRefresh_C of its own.
  greet: player => void player.news('guild', noteMembership(player)),

  // Admission comes first, so that a role admitted now is told in the same refresh.
  refresh(player) {
    admitWhenDue(player);
    tellMembership(player);
  },

  // Only today's contribution is reset; contributeTotal stays. The guild's activity falls by the
  // same amount, as it is the sum of the contributions.
  newDay(player) {
    const own = ownGuild(player)?.memberOf(player.role.userId);
    if (own) own.contribute = 0;
  },

  redPoints: {
    nodes: [v130001, v130002, v130003, v130004, v130005, v130006].map(id => ({ id, parent: v13 })),
    // The node for v130004 is declared above but lit by cooperation.ts. Help is signalled while
    // some request has state 0.
    lit: player =>
      ownGuild(player)
        ? [
            hasTaskReward(player) && v130002,
            hasFreeGoods(player, MallConfig.LEGION) && v130005,
            requestsOf(player).some(({ state }) => !state) && v130003,
          ]
        : [],
  },

  situations: {
    legionNone: { about: 'No guild yet', window: UI.UI_LEGION_MAIN, arrange: leave },
    legionFirst: {
      about: 'Nobody has founded a guild',
      window: UI.UI_LEGION_MAIN,
      // An empty list leaves the role without a guild as well, since membership is looked up
      // there.
      arrange: player => void (guildsOf(player).all = []),
    },
    legionVice: holding(VICE_LEADER, 'Vice leader of a guild'),
    legionElite: holding(OFFICE, 'One of the elite of a guild'),
    legionMember: holding(MEMBER, 'A plain member of a guild'),
    legionExpelled: {
      ...holding(MEMBER, 'Expelled after five seconds'),
      window: UI.UI_LEGION_MAIN,
      // Leaving changes only the lists; the client learns of it when refresh next calls
      // tellMembership.
      push: player => void player.clock.after(5 * SECOND, () => leave(player)),
    },
  },
};
