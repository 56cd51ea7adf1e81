import { log } from '#core/globals';
import { TimerManager } from '#core/schedule/TimerManager';
import { GameData } from '#data/GameData';
import { AttrConfig } from '#data/roles/AttrConfig';
import { AttrUtil } from '#data/roles/AttrUtil';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { RoleVO } from '#data/roles/RoleVO';
import { ShadowConfig } from '#data/scene/ShadowConfig';
import { GameParams } from '#launch/GameParams';
import { ReportManager } from '#modules/report/ReportManager';
import type { AttributeRefresh_C, AttributeVO, ChangeUserLogo_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SpritesheetManager } from '#ui/animation/SpritesheetManager';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { LayerManager } from '#ui/layers/LayerManager';
import { Player } from '#world/actors/Player';
import { Role } from '#world/actors/Role';
import { findThing } from '#world/scene/sceneThings';
import { ShoesPrintManager } from '#world/things/ShoesPrintManager';
import { EffectRelays } from './EffectRelays';
import { takeClothSkills } from './takeClothSkills';

/** Within these times, changes are told as one. */
const ATTRIBUTES_MS = 10;
const POWER_MS = 60;
const LEVEL_UP_EFFECT = 10_000;
const BATTLE_ATTRIBUTE = 1;
/** In a mirror copy, changes from this size on come from the copy and are not shown. */
const MIRROR_CHANGE = 10_000;

/** What is told when one of these fields of the own role changes. */
const TOLD = [
  [ModuleCommand.ROLE_FORCE_LEVEL_CHANGE, ['forceLevel']],
  [ModuleCommand.ROLE_HEAD_ID_CHANGE, ['head', 'frame', 'headGrade', 'popId']],
  [ModuleCommand.CORPS_ID_CHANGE, ['corpsId']],
  [ModuleCommand.QX_LEVEL_CHANGE, ['qxLevel', 'qx']],
] as const;
const WATCHED = ['level', 'power', 'sex', ...TOLD.flatMap(([, fields]) => fields)] as const;

function actorsOf(record: LiveThingVO): Player[] {
  return [LayerManager.scene, LayerManager.fightScene].flatMap(scene => {
    const actor = findThing(scene, record.UUID, Player);
    return actor?.liveVO === record ? actor : [];
  });
}

/** Passes changes of attributes, looks and life points on to the actors, and tells the features of the own role's. */
export abstract class SceneRelays extends EffectRelays {
  protected override initListeners(): void {
    super.initListeners();
    this.addSocketListener(Cmd.AttributeRefresh_C, this.onNetAttributeRefresh);
    this.addSocketListener(Cmd.ChangeUserLogo_C, this.onChangeUserLogo);
    this.addMessageListener(ModuleCommand.change_role_logo, this.delayChangeUserLogo);
    this.addMessageListener(ModuleCommand.AVATAR_BLOOD_CHANGE, this.onBloodChange);
    this.addMessageListener(ModuleCommand.REFRESH_HEADTOP_INFO, this.onHeadTopChange);
    this.addMessageListener(ModuleCommand.MY_LOGO_CHANGE, this.onMYLogoChange);
  }

  onNetAttributeRefresh({ targetId, attributeVOs }: AttributeRefresh_C): void {
    const { roleVO, mainSceneVO } = GameData;
    // Without a map the scene does not hold the own role.
    const isPlaying = roleVO.isEnterScene && targetId === roleVO.UUID;
    const record = isPlaying ? roleVO : mainSceneVO.playerDic.get(targetId);
    const before = new Map(WATCHED.map(field => [field, roleVO[field]]));
    const flying = isPlaying && this.getFlyAttrVos(roleVO, attributeVOs);
    for (const { key, value } of attributeVOs) record?.setAttribute(key, value);
    if (record !== roleVO) return;

    this.#tellChanges(field => roleVO[field] !== before.get(field));
    // Changes that wait to be told count as well.
    const untold = TimerManager.hasTimeout(this.refreshSelfAttribute, this)?.arg[0];
    const isForBattle = attributeVOs.some(({ key }) => AttrConfig.getAttrCfg(key)?.type === BATTLE_ATTRIBUTE);
    TimerManager.setTimeout(this.refreshSelfAttribute, this, ATTRIBUTES_MS, null, true).push(untold || +isForBattle);
    if (flying) this.dispatch(ModuleCommand.OPEN_ATTRIBUTE_FLY, [targetId, flying]);
  }

  /** By how much the attributes change that are worth showing. One whose limit alone changes has "0". */
  getFlyAttrVos(record: LiveThingVO, attributes: readonly AttributeVO[]): AttributeVO[] | undefined {
    const changeOf = (one?: AttributeVO) => (one ? Number(one.value) - Number(record.getAttribute(one.key) ?? 0) : 0);
    const limitOf = ({ key }: AttributeVO) => AttrUtil.getAttributeVO(AttrConfig.getLimitKey(key) ?? '', attributes);
    const changed = attributes.filter(
      one => AttrConfig.isFlyAttr(one.key) && (changeOf(one) || changeOf(limitOf(one))),
    );
    const isMirrored =
      GameData.mapMode?.isMirrorCopyMode && changed.some(one => Math.abs(changeOf(one)) >= MIRROR_CHANGE);
    if (isMirrored || !changed.length) return undefined;
    return changed.map(one => ({ key: one.key, value: `${changeOf(one)}` }));
  }

  onFlyPowerChange(): void {
    const { oldPower = 0, newPower = oldPower } = GameData;
    this.dispatch(ModuleCommand.OPEN_POWER_CHANGE, newPower - oldPower);
    GameData.oldPower = newPower;
  }

  /** With 1, attributes of battle are among those that have changed. */
  refreshSelfAttribute(flag = 0): void {
    this.dispatch(ModuleCommand.RoleSelfAttributeChange, flag);
  }

  onChangeUserLogo({ userId, logo }: ChangeUserLogo_C): void {
    const actor = findThing(LayerManager.scene, userId, Role);
    const record = actor?.liveVO;
    if (!actor || !(record instanceof RoleVO)) {
      log('消失的主角', `看不到玩家 onChangeUserLogo${userId}`);
      return;
    }
    const { clothId } = record;
    record.updateLogoVO(logo);
    record.checkSuit();
    if (record.clothId !== clothId) takeClothSkills(actor, record);
    this.delayChangeUserLogo(record);
  }

  /** Dresses a player as the record says. */
  delayChangeUserLogo(record: RoleVO): void {
    const { UUID, clothId, horseId, printIds } = record;
    const actor = findThing(LayerManager.scene, UUID, Role);
    if (!actor?.liveVO) return;
    actor.setEquipId(BodyAnimator.CLOTH, clothId);
    // The own role rides only while it jumps.
    if (actor !== GameData.leadRole) actor.setEquipId(BodyAnimator.HORSE, horseId);
    // Who jumps gets its shadow back when it lands.
    if (!actor.isJump) actor.setEquipId(BodyAnimator.SHADOW, ShadowConfig.getInstance().getShadowId(clothId));
    actor.needCalHeight = true;
    actor.setDragon(Number(record.getAttribute('scenedragonGodId')) || 0);
    if (printIds) ShoesPrintManager.initPlayerPrint(UUID, printIds);
  }

  onBloodChange(record: LiveThingVO): void {
    for (const actor of actorsOf(record)) actor.setHPList(record.hpVO, record.angleVO);
  }

  onHeadTopChange(record: LiveThingVO): void {
    for (const actor of actorsOf(record)) actor.refreshHeadTop();
  }

  onMYLogoChange(): void {
    SpritesheetManager.instance.updateMyResDisTime();
  }

  #tellChanges(hasChanged: (field: (typeof WATCHED)[number]) => boolean): void {
    const { roleVO } = GameData;
    if (hasChanged('level')) this.#levelUp(roleVO.level);
    for (const [event, fields] of TOLD) if (fields.some(hasChanged)) this.dispatch(event);
    if (hasChanged('sex')) this.dispatch(ModuleCommand.SEX_CHANGE, [roleVO.UUID, roleVO.sex]);
    if (!hasChanged('power') || !roleVO.isEnterScene) return;
    GameData.newPower = roleVO.power;
    TimerManager.setTimeout(this.onFlyPowerChange, this, POWER_MS, null, true);
  }

  #levelUp(level: number): void {
    GameParams.level = level;
    this.dispatch(ModuleCommand.ROLE_LEVEL_CHANGE);
    ReportManager.getInstance().onLevelUp(level);
    this.onPlayMagicEffect(GameData.leadRole, LEVEL_UP_EFFECT);
  }
}
