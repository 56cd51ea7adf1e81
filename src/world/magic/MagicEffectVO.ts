import type { Listener } from '#engine';
import type { Player } from '#world/actors/Player';
import type { MagicScene } from './MagicScene';

/** A request for an effect on an actor, such as that of a new level. */
export interface MagicEffectVO {
  readonly player: Player | undefined;
  readonly effId: number;
  /** A cell at which it is aimed. */
  readonly tarX?: number;
  readonly tarY?: number;
  /** It lasts until it is removed, and comes back when the actor shows again. */
  readonly repeat?: boolean;
  /** Values for the definition's special record. With `heroBorn` a repeating effect plays on a hidden actor too. */
  readonly param?: Readonly<Record<string, unknown>> | null;
  /** Where the actor stands, unless it is named. */
  readonly scene?: MagicScene;
  readonly targets?: readonly Player[];
  readonly callBack?: Listener;
  readonly callBackCaller?: object;
  readonly callBackParam?: unknown[];
}

/** Lists of requests hold each effect once. */
export const MagicEffectVO = {
  push<Request extends { readonly effId: number }>(list: Request[], request: Request): void {
    if (!list.some(({ effId }) => effId === request.effId)) list.push(request);
  },

  remove(list: { readonly effId: number }[], effId: number): void {
    list.splice(0, list.length, ...list.filter(request => request.effId !== effId));
  },
};
