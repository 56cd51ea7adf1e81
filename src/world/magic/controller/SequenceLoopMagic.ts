import { MagicConst } from '#tables/MagicConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { AvatarPlan } from '../ActionVO';
import { SequenceLoopData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { turnUnit } from '../play/EffectPlacement';

/** The directions in which an actor shows its back. */
const AWAY: readonly number[] = [7, 0, 1];

/** Lasting effects that play one after another now and then, and keep before or behind their actor as it turns. */
export class SequenceLoopMagic extends MagicController<SequenceLoopData> {
  static override readonly classType: string = 'com.scene.magic.controller.SequenceLoopMagic';
  static override readonly classData = SequenceLoopData;

  protected override start(): void {
    const { timeGap } = this.data;
    const { caster, vo } = this.play;
    // As an effect it stays until it is taken away, but somebody waits for the end of a skill use.
    if (vo?.type === AvatarPlan.ACT) this.endInTime();
    this.executeMagic(MagicConst.JUST);
    this.listen(ModuleCommand.Role_Dir_Change, this.#onRoleDirChanged);
    this.#onRoleDirChanged(caster?.mParam);
    if (!timeGap) return;
    for (const unit of this.units.timeOutEffects) unit.pause();
    this.scope.pulse({ gap: timeGap }, () => this.#playEffect(0), 'tick');
  }

  #onRoleDirChanged(actorId: unknown): void {
    const { caster } = this.play;
    if (!caster || actorId !== caster.mParam) return;
    const { dir } = caster.liveVO!;
    for (const unit of this.units.timeOutEffects) {
      const { addToType, layerType } = unit.magicEff!;
      if (unit.hasDir) turnUnit(unit, dir);
      unit.hasPosed = false;
      if (unit.hasDir !== MagicConst.DIR_WORN || addToType !== MagicConst.ADDTO_ME) continue;
      const isOnTheBack = layerType === MagicConst.BOTTOM;
      (isOnTheBack === AWAY.includes(dir) ? caster.topEffectLayer : caster.bottomEffectLayer).addChild(unit);
    }
  }

  /** A unit tells of the end of a round only when another follows, and does not tell while it loops without end. */
  #playEffect(index: number): void {
    const unit = this.units.timeOutEffects[index];
    if (!unit) return;
    unit.playCount = 2;
    unit.waitLoad = true;
    unit.completeCallBack = () => {
      unit.pause();
      this.#playEffect(index + 1);
    };
    unit.rePlay();
  }
}
