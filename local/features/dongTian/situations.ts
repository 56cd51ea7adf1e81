import { DAY, SECOND } from '#local/Clock';
import type { Situation } from '#local/Feature';
import type { Player } from '#local/Player';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { Estate, neighbours } from './Estate';
import { treasures, workers } from './rows';
import type { Slot } from './Slot';

const land = (about: string, arrange: (estate: Estate, player: Player) => void): Situation => ({
  about,
  window: FunctionUIConst.UI_DONG_TIAN,
  arrange: player => arrange(new Estate(player), player),
});

const neighbour = (place: number) => neighbours[place]!.userId;

/** A treasure of a level, and how many workers of whom pull at it. */
function stage(estate: Estate, slot: Slot | undefined, level: number, crews: Record<string, number>): void {
  slot!.fill(estate.treasure(level));
  for (const [userId, count] of Object.entries(crews)) estate.send(slot!, count, userId);
}

function contest(estate: Estate, { role: { userId }, clock }: Player): void {
  const [own, next] = [estate.ownLand, estate.land(neighbour(0))];
  estate.home.workers = 5;
  estate.today.energy = 60;
  stage(estate, own[1], 5, { [userId]: 1, [neighbour(1)]: 2 });
  stage(estate, own[3], 5, { [userId]: 2, [neighbour(2)]: 1 });
  own[4]!.fill({ ...estate.treasure(5), specialUntil: clock.seconds + 600 });
  stage(estate, next[0], 5, { [neighbour(0)]: 1 });
  stage(estate, next[1], 5, { [neighbour(0)]: 1, [neighbour(3)]: 2 });
  for (const [place, id] of [neighbour(1), userId, userId, neighbour(4), userId].entries()) {
    estate.note(id, estate.treasure(), clock.seconds - 900 * (5 - place));
  }
}

const hired = (about: string, days: number, isAuto = false) =>
  land(about, ({ home }, { clock }) => {
    const orders = treasures.map(({ tid }) => ({ tid, level: 1 }));
    Object.assign(home.manager, { isUsed: true, isAuto, orders, until: clock.seconds + (days * DAY) / SECOND });
  });

export const situations: Record<string, Situation> = {
  landContested: land('A robber wins, one loses, a special treasure; the first neighbour is robbed too', contest),
  landAllBusy: land('No worker is idle', estate => {
    for (const slot of estate.ownLand.slice(0, estate.idle)) stage(estate, slot, 5, { [slot.landId]: 1 });
  }),
  landAllHired: land('All workers are hired, and worn out', ({ home, today }) => {
    home.workers = workers.length;
    today.energy = 10;
  }),
  landManagerIdle: hired('The manager is hired and idle', 2),
  landManagerWorking: hired('The manager is at work', 2, true),
  landManagerGone: hired("The manager's hire has run out", -1),
  landBowls: land('One bowl is claimed, one full and one half full', ({ home: { bowls } }) => {
    for (const [place, bowl] of bowls.entries()) {
      Object.assign(bowl, { isBought: true, isClaimed: place === 0, schedule: place < 2 ? 100 : 40 });
    }
  }),
};
