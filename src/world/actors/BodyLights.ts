/*
 * Tracks which effect id each record field last named and turns changes into stop and play
 * commands; whoever handles those commands does the playing. The two layers are made on first use,
 * so hiding them or ending their effects touches only layers that exist.
 */
import { DispatchManager } from '#core/schedule/DispatchManager';
import { ModuleCommand } from '#tables/ModuleCommand';
import { DrawPoolLayer } from '#ui/animation/DrawPoolLayer';
import { EffBase } from '#ui/effects/EffBase';
import type { Figure } from './Figure';

/** The fields of a record that name a lasting effect. */
export const LIGHTS = ['lightId', 'ghsyResId', 'shResId'] as const;
export type Light = (typeof LIGHTS)[number];

const MOST_ON_TOP = 5;

/** The effects behind and in front of an actor's body. */
export class BodyLights {
  #below: DrawPoolLayer | undefined;
  #above: DrawPoolLayer | undefined;
  readonly #shown = new Map<Light, number>();

  constructor(private readonly actor: Figure) {}

  get below(): DrawPoolLayer {
    return (this.#below ??= this.#addLayer('_bottomEffectLayer', 0));
  }

  get above(): DrawPoolLayer {
    return (this.#above ??= this.#addLayer('_topEffectLayer', this.actor.indexOf(this.actor.bodyLayer) + 1));
  }

  /**
   * Five children still leave room for a sixth; a layer not yet made counts as empty.
   */
  get hasRoomAbove(): boolean {
    return (this.#above?.numChildren ?? 0) <= MOST_ON_TOP;
  }

  set visible(value: boolean) {
    for (const layer of this.#layers) layer.visible = value;
  }

  /** Plays the effect that the record names in place of the one before, or stops it. */
  refresh(light: Light, stop: boolean): void {
    const { actor } = this;
    const id = actor.liveVO?.[light] ?? 0;
    if (id && stop) {
      DispatchManager.dispatchEventN(ModuleCommand.STOP_MAGIC_EFFECT, actor, id);
      return;
    }
    const before = this.#shown.get(light);
    this.#shown.set(light, id);
    // With 7 remembered and 9 now named, 7 stops before 9 plays; with 0 named, 7 only stops. An
    // unchanged id is played again without a stop.
    if (before && before !== id) DispatchManager.dispatchEventN(ModuleCommand.STOP_MAGIC_EFFECT, actor, before);
    if (id) DispatchManager.dispatchEventN(ModuleCommand.PLAY_MAGIC_EFFECT, actor, id, undefined, true);
  }

  endAll(): void {
    for (const layer of this.#layers) {
      // Walks a copy, so an effect that leaves the layer as it ends cannot make the loop skip
      // another.
      for (const effect of [...layer.children].reverse()) if (effect instanceof EffBase) effect.playComplete(true);
    }
  }

  /**
   * Sends no stop commands; the next refresh finds no earlier effect to stop.
   */
  forget(): void {
    this.#shown.clear();
  }

  get #layers(): DrawPoolLayer[] {
    return [this.#above, this.#below].filter(layer => layer !== undefined);
  }

  #addLayer(name: string, index: number): DrawPoolLayer {
    const { actor } = this;
    // Copies the body's visibility, since the setter reaches only layers already made.
    return actor.addChildAt(Object.assign(new DrawPoolLayer(), { name, visible: actor.bodyLayer.visible }), index);
  }
}
