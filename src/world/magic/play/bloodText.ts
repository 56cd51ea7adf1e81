import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { LiveThingType } from '#data/roles/LiveThingType';
import { SkillIdConst } from '#data/skills/SkillIdConst';
import { RoleType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import type { Player } from '#world/actors/Player';
import type { Hurt } from '../data/Hurt';
import type { MagicController } from '../MagicController';
import { actorOn, isOwnRole, type MagicScene } from '../MagicScene';
import { eitherWay, isPictureMap, upTo } from '../places';

const SHAKE_MS = 200;
/** By how much of the attack a number of the main scene may be off. */
const SPREAD = 0.02;
/** What makes the plain number that of a skill, of a hero, or of a summoned creature. */
const Kind = { skill: 6, pet: 200, summoned: 300 } as const;

/** Lets an actor feel a hit: it flinches or is healed, and a number rises. The first hit also shows the extras. */
export function playBloodTxt(
  magic: MagicController,
  actor: Player,
  hurt: Hurt,
  change: number,
  isFirst: boolean,
): void {
  const { scene } = magic.play;
  if (scene.sceneVo.atkShakeTarget) {
    UIEffectManager.getInstance().startShake(actor.bodyLayer, SHAKE_MS);
    return;
  }
  const amount = Math.floor(change);
  if (!isOwnRole(actor)) DispatchManager.dispatchEventN(ModuleCommand.OTHER_BLOOD_CHANGE, amount);
  if (amount < 0) actor.toHit();
  if (amount > 0) DispatchManager.dispatchEventN(ModuleCommand.PLAY_MAGIC_EFFECT, actor, SkillIdConst.huixue);
  const caster = magic.play.caster ?? (GameData.actRole as Player | undefined);
  const shown = isPictureMap(scene.sceneBG) ? amount : madeUpAmount(scene, caster);
  if (shown === undefined) return;
  const kind = Number(magic.skillVO.skillType) === 1 ? Kind.skill : kindOf(hurt, caster);
  scene.sceneBG.topLayer.hurtTextTip(caster, actor, shown, kind, isFirst ? hurt.showVos : undefined);
}

/** The hunt counts life in blows, so its numbers are made from the player's attack. A hero strikes half as hard. */
function madeUpAmount(scene: MagicScene, caster: Player | undefined): number | undefined {
  const isHero = caster?.mType === LiveThingType.PET;
  const player = isHero ? actorOn(scene, caster.liveVO?.owner) : caster;
  if (!player?.liveVO || (!isHero && player.mType !== LiveThingType.PLAYERTYPE)) return undefined;
  const attack = Number(player.liveVO.getAttribute('gongJi')) || 0;
  const blow = Math.floor(attack * (1 + upTo(SPREAD) * eitherWay()));
  return -(isHero ? Math.floor(blow / 2) : blow);
}

function kindOf({ damageType = 0 }: Hurt, caster: Player | undefined): number {
  const isPet = caster?.mType === LiveThingType.PET || caster?.liveVO?.isPet;
  if (damageType >= 1 || !isPet) return damageType;
  return damageType + (caster?.liveVO?.type === RoleType.summoned ? Kind.summoned : Kind.pet);
}
