import { numbersOf, type TableRow } from '#core/resources/rows';
import type { Feature } from '#local/Feature';
import type { Player } from '#local/Player';
import { GuideVO } from '#modules/guide/GuideVO';
import { tables } from './guides';
import { pictures } from './pictures';

/** All that can be finished, as the login tells it. */
function everyStep({ server }: Player): string[] {
  const main = server.rows<TableRow>('guide').filter(row => !new GuideVO(row).isRepeatable);
  const guides = [...main, ...server.rows<TableRow>('guide2Pc')];
  return guides.flatMap(({ id, steps }) => numbersOf(steps).map(step => `${id}=${step}`));
}

/** The steps that the role has behind it, each "guide=step". A grown role has done them all. */
export const finishedStepsOf = (player: Player) =>
  player.store.part('guide', () => new Set(player.role.isGrown ? everyStep(player) : []));

/** Hints, and what the role has seen of all guides. */
export const guide: Feature = {
  tables,
  keys: { guideStep: ['step'] },
  pictures,

  situations: {
    guidesBehind: {
      about: 'Every guide has been seen',
      arrange(player) {
        for (const step of everyStep(player)) finishedStepsOf(player).add(step);
      },
    },
    guidesAhead: { about: 'No guide has been seen yet', arrange: player => finishedStepsOf(player).clear() },
  },

  answers: {
    FinishFunctionGuide_S: (player, { id, sub }) => void finishedStepsOf(player).add(`${id}=${sub}`),
  },
};
