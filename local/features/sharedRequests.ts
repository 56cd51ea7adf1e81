/*
 * Answers requests by passing them to whatever other features have registered under a kind. The
 * number in the request picks the entry, and the entry does the work. Looks may leave out
 * handlers, and those requests are refused.
 */
import type { Feature } from '../Feature';
import type { Player } from '../Player';
import { merged } from '../standing';

const lookOf = (player: Player, type: number) => player.kind('looks', type);
const notForThisLook = (player: Player) => player.refuse('该外观不支持此操作');

/** Requests that several features share and none of them owns. They fill the tables of `Kinds`. */
export const sharedRequests: Feature = {
  answers: {
    FunctionData_S(player, { type }) {
      // Several counters may belong to one hub, so all matches are sent, each with its figures as
      // strings.
      const entries = [...player.server.kinds('hubCounters')].filter(([, { hub }]) => hub === type);
      const vo = entries.map(([functionId, counter]) => ({ functionId, data: counter.data(player).map(String) }));
      player.send('FunctionData_C', { type, vo });
    },

    RegularActivityOpen_S(player, request) {
      const { kind, param, funtionId } = request;
      const actList = player.kind('activities', funtionId)(player, request);
      player.send('RegularActivityOpen_C', { actList, kind, param, funtionId });
    },

    ClothSoulOpen_S(player) {
      // One look may be registered under several types; the Set makes it give its share once.
      const shares = [...new Set(player.server.kinds('looks').values())].map(look => look.owned(player));
      player.send('ClothSoulOpen_C', merged(shares));
    },
    // The chosen handler is called as a plain function, so a look's handlers can't use `this`.
    ClothSoulAction_S: (player, ask) => (lookOf(player, ask.type).ClothSoulAction_S ?? notForThisLook)(player, ask),
    ClothSoulUpLev_S: (player, ask) => (lookOf(player, ask.type).ClothSoulUpLev_S ?? notForThisLook)(player, ask),
    ClothSoulGet_S: (player, ask) => (lookOf(player, ask.type).ClothSoulGet_S ?? notForThisLook)(player, ask),
    ClothSoulGetAttr_S: (player, ask) => (lookOf(player, ask.type).ClothSoulGetAttr_S ?? notForThisLook)(player, ask),
  },
};
