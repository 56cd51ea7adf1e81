import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { MonsterConfig } from '#data/scene/MonsterConfig';
import type { MonsterModeVO } from '#data/scene/MonsterModeVO';
import { Picture } from '#engine';
import { ModuleCommand } from '#tables/ModuleCommand';
import { MonsterKind } from '#tables/MonsterKind';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { BarType } from '#world/overhead/BloodBarMini';
import { Avatar } from './Avatar';

/** By quality. */
const NAME_COLORS = ['fbf9fa', 'fbf9fa', '2c925b', '22aef0', '8f55e7', 'ca6e24', 'e74444', 'fd37c3', 'fff60f'];
const RANGE = { skin: 'res/icon/scene/footRange.png', anchorX: 0.5, anchorY: 0.5 };
const CART_RANGE = { width: 896, height: 448 };
const AIRSHIP_RANGE = { width: 384, height: 192 };

function nameSize(isBoss: boolean, titleId = 0): number {
  if (!isBoss) return 14;
  if (!titleId) return 16;
  return titleId === 1 ? 18 : 20;
}

/** A monster, a boss, an escort cart or an airship. */
export class Monster extends Avatar {
  static override readonly classType = 'com.scene.sceneElement.Monster';

  override stepOneTime = 500;
  monsterMode: MonsterModeVO | undefined;
  /** A `MonsterKind`. */
  monsterType = 0;
  /** Joint attacks do not harm it. */
  mianyiHeji = false;
  /** The ring on the floor that shows how far it reaches. */
  square: Picture | undefined;

  override init(record: LiveThingVO, zoom = 1): void {
    this.monsterMode = MonsterConfig.getInstance().getMonsterMode(record.templateId);
    super.init(record, zoom);
    this.monsterType = record.monsterType;
    this.liveType = 1;
    this.addBar(BarType.enemy);
    this.head.nameUI.fontSize = nameSize(record.isBoss, this.monsterMode?.titileId);
    this.shadowTexture = record.isBoss ? SharedTextures.shadowTexture : SharedTextures.miniShadow;
    this.onDrawFoot();
  }

  /** Airships and the player's own cart show their reach. */
  onDrawFoot(): void {
    const isOwnCart = this.monsterType === MonsterKind.BIAOCHE && this.liveVO?.owner === GameData.roleUUID;
    const size = isOwnCart ? CART_RANGE : this.monsterType === MonsterKind.AIRSHIP && AIRSHIP_RANGE;
    this.square?.destroy();
    this.square = size ? this.addChildAt(Object.assign(new Picture(), RANGE, size), 0) : undefined;
  }

  override refreshHeadTop(): void {
    super.refreshHeadTop();
    this.refreshMagicEffet();
  }

  /** Bosses and carts bear their level, in the colour of their quality. */
  override setName(text: string | undefined, color: string): void {
    const mode = this.monsterMode;
    if (!this.isBoss && mode?.type !== MonsterKind.BIAOCHE) super.setName(text, color);
    else
      super.setName(
        `LV${this.liveVO?.level}.${text ?? ''}`,
        `#${NAME_COLORS[mode?.quality ?? 0] ?? NAME_COLORS.at(-1)}`,
      );
  }

  override toWalk(): void {
    this.toRun();
  }

  override toturn(direction: number, slow = false): boolean {
    return this.monsterMode?.direction !== 1 && super.toturn(direction, slow);
  }

  /** One that is drawn larger or smaller than its picture does not flinch. */
  override toHit(): void {
    if (Number(this.monsterMode?.resScale || 1) === 1) super.toHit();
  }

  /** It does not fall: an effect takes it away. */
  override toDie(): void {
    this.isMouseTarget = false;
    this.playAction(BodyAnimator.STAND, 0, 1);
    this.head.setTitleText('');
    this.head.onHideChat();
  }

  protected override renew(): void {
    if (this.liveVO) DispatchManager.dispatchEventN(ModuleCommand.AVATAR_DISPOSE, this.liveVO);
    super.renew();
    this.monsterMode = undefined;
    this.monsterType = 0;
    this.mianyiHeji = false;
    this.onDrawFoot();
  }
}
