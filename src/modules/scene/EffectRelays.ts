/*
 * Turns module messages about buffs and magic effects into calls on the shared MagicManager. The
 * two buff messages name their bearer by id, so the actors are looked up first and one message may
 * reach two of them; the other messages bring their actor along. No state is kept here, so a buff
 * message that finds no bearer is dropped.
 */
import { GameData } from '#data/GameData';
import { BuffConfig } from '#data/skills/BuffConfig';
import type { BuffInstance } from '#data/skills/BuffInstance';
import { BaseModule } from '#modules/base/BaseModule';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { Player } from '#world/actors/Player';
import type { MagicEffectVO } from '#world/magic/MagicEffectVO';
import { MagicManager } from '#world/magic/MagicManager';
import { findThing } from '#world/scene/sceneThings';

const fighter = (id: string) => findThing(LayerManager.fightScene, id, Player);

/** Buffs show on fighters and on the own role, also while its double fights. */
function bearersOf(id: string): Player[] {
  // In a fight the own id can yield two actors, the double and the lead role; a foreign id yields
  // one at most. An actor without a liveVO is left out.
  const actors = [fighter(id), id === GameData.roleUUID ? GameData.leadRole : undefined];
  return actors.filter((actor): actor is Player => !!actor?.liveVO);
}

/** Passes what actors and buffs ask for on to the magic manager. */
export abstract class EffectRelays extends BaseModule {
  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.AVATAR_BUFF_ADD, this.onAddBuffEff);
    this.addMessageListener(ModuleCommand.AVATAR_BUFF_REMOVE, this.onRemoveBuffEff);
    this.addMessageListener(ModuleCommand.REFRESH_EFFECTS, this.onRePlayEffects);
    this.addMessageListener(ModuleCommand.REMOVE_EFFECTS, this.onRemoveEffects);
    this.addMessageListener(ModuleCommand.PLAY_MAGIC_EFFECT, this.onPlayMagicEffect);
    this.addMessageListener(ModuleCommand.STOP_MAGIC_EFFECT, this.onRemoveMagicEffect);
    this.addMessageListener(ModuleCommand.REMOVE_TYPE_STATE_BUFF, this.onRemoveStateBuff);
  }

  onAddBuffEff(id: string, buff: BuffInstance): void {
    // The attacker is looked up in the fight scene alone, so it may be undefined even when a
    // bearer is found.
    for (const actor of bearersOf(id)) MagicManager.getInstance().onPlayBuffEffect(actor, buff, fighter(buff.atkId));
  }

  onRemoveBuffEff(id: string, buffId: number): void {
    // The message carries just the id, while the manager needs the config row. An id without a row
    // removes nothing.
    const row = BuffConfig.getInstance().getBuffById(buffId);
    if (row) for (const actor of bearersOf(id)) MagicManager.getInstance().onRemoveBuffEffect(actor, row);
  }

  onRePlayEffects(actor: Player): void {
    MagicManager.getInstance().replayEffects(actor);
  }

  onRemoveEffects(actor: Player): void {
    MagicManager.getInstance().removeEffects(actor);
  }

  onPlayMagicEffect(player: Player | undefined, effId: number, param?: MagicEffectVO['param'], repeat = false): void {
    MagicManager.getInstance().onPlayMagicEffect({ player, effId, param, repeat });
  }

  onRemoveMagicEffect(actor: Player, effectId: number): void {
    MagicManager.getInstance().onRemoveMagicEffect(actor, effectId);
  }

  onRemoveStateBuff(actor: Player, stateTypes: readonly number[]): void {
    MagicManager.getInstance().onRemoveStateEffect(actor, stateTypes);
  }
}
