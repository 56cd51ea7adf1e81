import { numbersOf, type TableRow } from '#core/resources/rows';
import type { Feature } from '#local/Feature';
import type { Player } from '#local/Player';
import { GuideVO } from '#modules/guide/GuideVO';
import { guide2Pc, guideStep, guide as rows } from './guides';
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

/** The tutorial. */
export const guide: Feature = {
  tables: { guide: rows, guide2Pc, guideStep },
  keys: { guideStep: ['step'] },
  pictures,

  situations: {
    guidesAhead: { about: 'No guide has been seen yet', arrange: player => finishedStepsOf(player).clear() },
  },

  answers: {
    FinishFunctionGuide_S: (player, { id, sub }) => void finishedStepsOf(player).add(`${id}=${sub}`),
  },
};
