/*
 * Puts monsters on a scene, for fights and for the hunt alike. The template is looked up first,
 * then the record is filled from the server's entry and that template, and last the actor is
 * dressed, placed and shown alive or dead as the record says. Names and health bars are set in
 * several steps, where the later ones override the earlier, so their order matters.
 */
import { DebugAlert } from '#core/DebugAlert';
import { notice1 } from '#core/globals';
import { MonsterVO2 } from '#core/net/records/MonsterVO2';
import { ObjectPool } from '#core/objects/ObjectPool';
import { numberOf } from '#core/resources/rows';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { GameData } from '#data/GameData';
import { ClothHeightConfig } from '#data/roles/ClothHeightConfig';
import { LiveThingType } from '#data/roles/LiveThingType';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { MonsterConfig } from '#data/scene/MonsterConfig';
import type { MonsterModeVO } from '#data/scene/MonsterModeVO';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { Monster } from '../actors/Monster';
import { type Gear, type MonsterEntry, takeGear } from './entries';
import type { GameScene } from './GameScene';
import { addRecord, enlist, findThing, place } from './sceneThings';

const IMMUNE_TO_JOINT_ATTACKS = 2;
/** How much later than others a boss begins to act. */
const BOSS_PAUSE_MS = 500;

/**
 * A plain object with the same fields does not count, only an instance of the class.
 */
const isHunted = (monster: MonsterEntry, scene: GameScene): monster is MonsterVO2 =>
  !scene.isFight && monster instanceof MonsterVO2;

function recordOf(scene: GameScene, monster: MonsterEntry, template: MonsterModeVO): LiveThingVO {
  const known = scene.sceneVo.playerDic.get(monster.id);
  if (known) DebugAlert.alert_message(`${scene.name}场景重复添加m${monster.id}`);
  const record = known ?? addRecord(scene, monster.id, LiveThingType.MONTYPE);
  // The server tells no place.
  const { x = GameData.roleVO.mX, y = GameData.roleVO.mY, initX = x, initY = y, direction, pos = 0 } = monster;
  record.setPos(x, y, direction);
  // Set before the assignment below, where remainBlood copies record.hp.
  record.hpVO = monster.hp;
  const drops = isHunted(monster, scene) ? monster.mesg : undefined;
  // The skills are copied, so that a change to the record's list leaves the template's alone. A
  // level of 0 or less gives way to that of the template, and a template without skills gives
  // defaultSkill 0.
  return Object.assign(record, {
    initX,
    initY,
    pos,
    remainBlood: record.hp,
    isBoss: !!drops,
    dropMesg: drops,
    templateId: monster.templateId,
    level: monster.level > 0 ? monster.level : template.level,
    name: template.name,
    monsterType: template.type,
    skillIds: [...template.skillIds],
    defaultSkill: template.skillIds[0] ?? 0,
    clothId: template.resourceId,
  } satisfies Partial<LiveThingVO>);
}

/** A monster of the hunt is a boss when it holds drops. The others are nameless, and as large as their body's row says. */
function rankInHunt(actor: Monster, record: LiveThingVO): void {
  actor.alwaysShowName = actor.showHP = record.isBoss;
  if (record.isBoss) {
    actor.lastCheckTime = FrameManager.currentTimer + BOSS_PAUSE_MS;
    actor.setFront();
    return;
  }
  // Without a row this is NaN, which like 0 leaves the body's size as it is.
  const scale = Number(ClothHeightConfig.getClothHeight(record.clothId)?.scale);
  if (scale) actor.bodyLayer.scale(scale);
}

/**
 * Both numbers must be above 0 for a monster to stand. A dead one loses its name again, so this
 * has to run after the other steps that set alwaysShowName.
 */
function showState(actor: Monster, { hp, hpMax }: LiveThingVO): void {
  if (hp > 0 && hpMax > 0) {
    actor.setHP(hp, hpMax, true);
    actor.onStand();
  } else {
    actor.onDead();
    actor.alwaysShowName = false;
  }
  actor.refreshHeadTop();
}

/** Puts a monster on a scene. One that no table knows is told of and left out. */
export function addMonster(monster: MonsterEntry, gear: Gear | undefined, scene: GameScene): Monster | undefined {
  // Looked up before anything else, so that an unknown templateId leaves neither record nor actor
  // behind.
  const template = MonsterConfig.getInstance().getMonsterMode(monster.templateId);
  if (!template) {
    notice1(`找不到怪物配置 id${monster.templateId}`);
    return undefined;
  }
  const record = takeGear(recordOf(scene, monster, template), gear);
  const actor = findThing(scene, record.UUID, Monster) ?? ObjectPool.getObject(Monster);
  scene.sceneBG.elementLayer.addChild(actor);
  // A factor of 0 counts as 1: zoom 0.5 with resScale 1.2 gives 0.6, and zoom 0 with the same
  // resScale gives 1.2.
  actor.init(record, (scene.zoom || 1) * (numberOf(template.resScale) || 1));
  actor.mianyiHeji = template.immune.includes(IMMUNE_TO_JOINT_ATTACKS);
  actor.setEquipId(BodyAnimator.CLOTH, record.clothId);
  actor.bodyOffset = template.offset ? template.offsetArr : undefined;
  actor.setBG(scene.sceneBG);
  place(scene, actor, record);
  actor.toturn(record.dir, false);
  actor.alwaysShowName = actor.showHP = !scene.isFight || scene.showHpName;
  actor.occupy(record.mX, record.mY);
  // Has to follow the general rule for names and health bars, because it hides both again for
  // hunted monsters that are no bosses.
  if (isHunted(monster, scene)) rankInHunt(actor, record);

  actor.isBoss = record.isBoss;
  actor.owner = record.owner;
  actor.isMyPlayer = record.owner === GameData.roleUUID;
  actor.canBeHited = actor.canControl = actor.needCalHeight = true;
  actor.showBloodValue = false;
  actor.alpha = 1;
  showState(actor, record);
  enlist(scene, actor);
  // Sent once the actor is dressed, placed and enlisted, so that listeners meet it complete.
  DispatchManager.dispatchEventN(ModuleCommand.AVATAR_ADD, record, actor);
  return actor;
}
