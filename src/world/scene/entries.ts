import type { LiveThingVO } from '#data/roles/LiveThingVO';
import type { MonsterVO, UserVO } from '#proto';
import type { RoleType } from '#tables/Enumerations';

/** A monster as the server tells of it, with the place that the client gives it. */
export interface MonsterEntry extends MonsterVO {
  x?: number;
  y?: number;
  initX?: number;
  initY?: number;
  direction?: number;
  /** Its slot in a fight. */
  pos?: number;
}

export interface HeroEntry {
  readonly id: string;
  /** The key of its owner. */
  readonly userId: string;
  readonly templateId: number;
  readonly level?: number;
  readonly fightType?: number;
}

/** The treasures and hidden weapons that somebody brings to a fight. */
export interface Gear {
  readonly fabao?: LiveThingVO['fabaoList'];
  readonly anqi?: LiveThingVO['anQiList'];
}

/** Somebody in a turn-based fight. */
export type FighterEntry = Gear & {
  /** Its slot, by `TileUtil.posList`. */
  readonly pos: number;
  readonly plist?: readonly HeroEntry[];
} & (
    | { readonly type: typeof RoleType.user; readonly data: UserVO }
    | { readonly type: typeof RoleType.monster; readonly data: MonsterEntry }
  );

export function takeGear(record: LiveThingVO, gear: Gear | undefined): LiveThingVO {
  return Object.assign(record, gear && { fabaoList: gear.fabao, anQiList: gear.anqi });
}
