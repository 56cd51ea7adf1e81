import { Connection } from '#core/net/Connection';
import type { RunScope } from '#core/schedule/RunScope';
import { GameData } from '#data/GameData';
import { GodStoneConfig } from '#data/scene/GodStoneConfig';
import { StatusType } from '#data/skills/StatusType';
import { GlobalFlags } from '#tables/GlobalFlags';
import type { Avatar } from '#world/actors/Avatar';
import { passTurn } from './driveHeroes';
import type { HangUp } from './HangUp';
import { keepGoing } from './keepGoing';
import { monsters } from './mainScene';

/** In seconds. An action ends after 8, a monster may stand a few ways off, and the next pack far away. */
const LONGEST = { turn: 4, rest: 10, lull: 120 };

/** In cells. */
const NEAR = 5;

const HELD = [...StatusType.noMoveTypes, ...StatusType.noSkillTypes];

/** The role may stand still when it is frozen, dead or not hunting, behind a large window, and without a link. */
function mayRest(): boolean {
  const { leadRole, roleVO } = GameData;
  const isHeld = roleVO.hp <= 0 || StatusType.isAddStatusType(roleVO.UUID, HELD) > 0;
  return isHeld || !leadRole?.isFight || GlobalFlags.hasBigPanel || !Connection.getInstance().connected;
}

function isNear({ liveVO }: Avatar): boolean {
  const { mX, mY } = GameData.roleVO;
  return !!liveVO && Math.hypot(liveVO.mX - mX, liveVO.mY - mY) <= NEAR;
}

/** Which hero is to strike, if there are several. On the way to a monster that is far off none does. */
const turn = () => (GameData.battlePetIds.length > 1 && monsters().some(isNear) ? GameData.atkIndex : undefined);

/** Where the role is and when it has struck last. An attack may take its time. */
function deeds(): string | undefined {
  const { leadRole: role, roleVO } = GameData;
  return mayRest() || role?.attackPlayEndHandler ? undefined : [role?.pixx, role?.pixy, roleVO.gcdEndTime].join();
}

/** The monsters and what is left of them. Some chapters have none. */
function prey(): string | undefined {
  const config = GodStoneConfig.getInstance();
  const hasPacks = config.getHangPoints(GameData.chapter)?.some(({ direction }) => direction > 0);
  if (mayRest() || !hasPacks || !config.getMonters().length) return undefined;
  return monsters()
    .map(({ mParam, liveVO }) => `${mParam}:${liveVO?.remainBlood}`)
    .join();
}

/** Whatever it is that stops the hunt, it does not stop for good. */
export function watchHunt(scope: RunScope, hunt: HangUp): void {
  const remedy = () => hunt.beginAnew();
  keepGoing(scope, { what: "A hero's turn", seconds: LONGEST.turn, state: turn, remedy: passTurn });
  keepGoing(scope, { what: 'The role', seconds: LONGEST.rest, state: deeds, remedy });
  keepGoing(scope, { what: 'The hunt', seconds: LONGEST.lull, state: prey, remedy });
}
