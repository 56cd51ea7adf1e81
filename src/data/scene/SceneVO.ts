import { OrderedDictionary } from '#core/objects/OrderedDictionary';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import type { ExitVO } from './ExitVO';
import type { HangJumpVO } from './HangJumpVO';

/** What stands on a scene, and how fast it plays. */
export class SceneVO {
  /** The map that is shown. */
  sceneId: number | undefined;
  /** The things on the scene, by UUID. */
  playerDic = new Map<string, LiveThingVO>();
  /** The heroes that fight beside their players. */
  readonly battlePetDic = new OrderedDictionary<LiveThingVO>(true);
  /** How many times as fast as its pace everything plays. */
  beiSpeed = 1;
  /** Who is hit shakes. */
  atkShakeTarget = false;

  /** The points from which the role jumps, and their cells by name. */
  jumpVOs: readonly HangJumpVO[] = [];
  jumpCell: ReadonlySet<string> = new Set();
  exits: ExitVO[] = [];
  exitVos: ExitVO[] = [];

  /** The letter of a thing's kind, or nothing. */
  getMType(uuid: string): string {
    return this.playerDic.get(uuid)?.mType ?? '';
  }

  /** Clears the scene. The things themselves are their actors' affair. */
  dispose(): void {
    this.exits = [];
    this.exitVos = [];
    this.battlePetDic.clear();
    this.playerDic = new Map();
  }
}
