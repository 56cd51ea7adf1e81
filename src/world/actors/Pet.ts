import { GameData } from '#data/GameData';
import { LiveThingType } from '#data/roles/LiveThingType';
import { escapeMarkup } from '#engine';
import { BarType } from '#world/overhead/BloodBarMini';
import { Avatar } from './Avatar';
import { PkRule } from './PkRule';

const NAME_COLOR = '#dbd0b3';

/** A companion that follows its owner. It stands in nobody's way while it walks. */
export class Pet extends Avatar {
  static override readonly classType: string = 'com.scene.sceneElement.Pet';

  /** It has a name only while its owner is in a fight. */
  override refreshHeadTop(): void {
    const record = this.liveVO;
    if (!record?.name) return;
    const owner = GameData.fightSceneVO.playerDic.get(record.owner);
    const name = escapeMarkup(record.name);
    const line = owner && (LiveThingType.showOwnerName.has(this.mType) ? `${owner.topName}<br/>${name}` : name);
    this.setName(line, this.nameColor || NAME_COLOR);
    this.hpBarSpr?.setBloodBarType(PkRule.isCanAttack(GameData.roleVO, owner) ? BarType.enemy : BarType.friend);
  }

  override syncStartPath(): void {}
  override syncMovePath(): void {}
  override syncStopPath(): void {}
}
