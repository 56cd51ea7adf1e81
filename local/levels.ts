import type { Player } from './Player';

/** The experience that each level needs, from level 1 on. */
const limitsOf = ({ server }: Player) => server.rows<{ exp: number }>('roleLevUp').map(({ exp }) => exp);

export const expLimitOf = (player: Player) => limitsOf(player)[player.role.level - 1] ?? 0;

/** The level of the next stage. Experience beyond it waits for the break-through. */
export function levelCapOf(player: Player): number {
  const stages = player.server.rows<{ grade: number; level: number }>('roleGrade');
  return stages.find(({ grade }) => grade === player.role.stage + 1)?.level ?? limitsOf(player).length;
}

/** Gives or takes experience, and raises the level by it. With `type` 5 the client counts it as dug. */
export function changeExp(player: Player, change: number, type?: number): void {
  const { role } = player;
  const limits = limitsOf(player);
  const cap = levelCapOf(player);
  const before = role.level;
  role.exp += change;
  while (role.level < cap && role.exp >= limits[role.level - 1]!) role.exp -= limits[role.level++ - 1]!;
  // The client works the gain out from the levels passed, so it must know of them first.
  if (role.level > before) player.tellAttributes({ level: role.level, expLimit: expLimitOf(player) });
  player.send('ExpRefresh_C', { value: `${role.exp}`, type });
}
