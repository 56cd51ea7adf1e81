import { ConfigManager } from '#core/resources/ConfigManager';
import { BodyAnimator } from './BodyAnimator';

/** Parts of a body from the lowest up, by action, then by direction. */
export type PartDepths = Readonly<Record<number, Readonly<Record<number, readonly number[]>>>>;

/** A row of the table. Lists are joined by ",". */
interface DepthRow {
  readonly actId: string | number;
  readonly dir: number;
  readonly job1: string | number;
  readonly job2?: string | number;
  readonly job3?: string | number;
  readonly job4?: string | number;
}

const JOBS = [1, 2, 3, 4] as const;
const DRAWN_DIRECTIONS = 5;

const numbersIn = (list: string | number) => String(list).split(',').map(Number);

/** The same parts for every action and direction. */
function alike(...parts: number[]): PartDepths {
  const { STAND, WALK, RUN, MAGIC, HIT, DIE, ATTACK } = BodyAnimator;
  const directions = Array.from({ length: DRAWN_DIRECTIONS }, () => parts);
  return Object.fromEntries([STAND, WALK, RUN, MAGIC, HIT, DIE, ATTACK].map(action => [action, directions]));
}

/** A job without a list of its own has that of the first. Of two rows for one action and direction the lower counts. */
function depthsOf(job: (typeof JOBS)[number], rows: readonly DepthRow[]): PartDepths {
  const depths: Record<number, Record<number, readonly number[]>> = {};
  for (const row of rows) {
    for (const action of numbersIn(row.actId)) {
      (depths[action] ??= {})[row.dir] = numbersIn(row[`job${job}`] || row.job1);
    }
  }
  return depths;
}

/** In which order the parts of a body lie above each other. */
export class PartDepthConfig {
  /** By job. */
  static RolePosDirDepth: Readonly<Record<number, PartDepths>> = {};
  static OtherPosDirDepth: PartDepths = {};
  static RolePanelDirDepth: PartDepths = {};

  static init(): void {
    const { SHADOW, HORSE, CLOTH } = BodyAnimator;
    const rows = ConfigManager.getJsonList<DepthRow>(ConfigManager.ACT_DIR_RES_LAYER);
    PartDepthConfig.RolePosDirDepth = Object.fromEntries(JOBS.map(job => [job, depthsOf(job, rows)]));
    PartDepthConfig.OtherPosDirDepth = alike(SHADOW, CLOTH);
    PartDepthConfig.RolePanelDirDepth = alike(SHADOW, HORSE, CLOTH);
  }
}
