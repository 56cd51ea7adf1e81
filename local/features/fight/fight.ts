/*
 * Answers single and multiple fight requests in one way: the function id picks a planner from the
 * server's `fights` registry, the planner names opponents and rewards, and `startFight` carries
 * the plan out. An id without a planner falls back to `sparring`. The situations start such fights
 * directly or tilt their outcome.
 */
import type { Feature } from '#local/Feature';
import { monsterFighter } from '#local/fights/fighters';
import { type FightPlan, handicapOf, startFight } from '#local/fights/startFight';
import type { Player } from '#local/Player';
import type { TurnbaseFight_S } from '#proto';
import { artwork } from './artwork';
import { failLink } from './failLinks';
import { showcaseFight, showcaseRows } from './showcase';

const BEAR = 2001;
const PRIZE = '240002,2000|230102,10|230201,1';
/**
 * Used as it is for certain wins and as 1 / 1000 for certain losses.
 */
const OVERWHELMING = 1000;

/** For functions that no mode has taken. */
function sparring(player: Player): FightPlan {
  return {
    opponents: monsterFighter(player, BEAR, player.role.power),
    // Called with the outcome. A loss pays an empty list.
    settle: ({ isWin }) => ({ rewards: isWin ? PRIZE : [] }),
  };
}

function answer(player: Player, request: TurnbaseFight_S): void {
  // Planners get the request too, and `sparring` simply ignores it.
  const planOf = player.server.kinds('fights').get(request.functionId) ?? sparring;
  startFight(player, request.functionId, planOf(player, request));
}

/** Turn-based fights: the one answer for all modes. */
export const fight: Feature = {
  ...artwork,
  tables: { failLink, ...showcaseRows },
  keys: { failLink: ['uid'] },
  answers: { TurnbaseFight_S: answer, TurnbaseMultiFight_S: answer },
  situations: {
    fightMonster: {
      about: 'A fight with a monster of equal power',
      // Skips the registry, so it spars even if a mode has claimed id 0.
      push: player => void startFight(player, 0, sparring(player)),
    },
    fightShowcase: {
      about: 'Three battles with all that a fight can show',
      push: player => player.send('TurnbaseMultiFight_C', showcaseFight(player)),
    },
    fightsWon: {
      about: 'The role wins every fight at the first blow',
      // The assignment is the whole effect, so `handicapOf` has to hand out the kept object and
      // not a copy.
      arrange: player => void (handicapOf(player).factor = OVERWHELMING),
    },
    fightsLost: {
      about: 'The role loses every fight',
      arrange: player => void (handicapOf(player).factor = 1 / OVERWHELMING),
    },
  },
};
