import { ObjectPool } from '#core/objects/ObjectPool';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import { EquipVO } from '#data/items/EquipVO';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { VirtualItemVO } from '#data/items/VirtualItemVO';
import { LiveThingType } from '#data/roles/LiveThingType';
import { LiveThingVO } from '#data/roles/LiveThingVO';
import type { DropVO } from '#proto';
import { GlobalFlags } from '#tables/GlobalFlags';
import { Monster } from '../actors/Monster';
import { DropItem } from '../things/DropItem';
import type { GameScene } from './GameScene';
import { findThing, place } from './sceneThings';

const COINS = 2;
const STONES = [3, 4, 5];
/** Equipment of this kind of shine has it only while it is good for the role. */
const SHINES_WHEN_GOOD = 1;

/** One server id may stand for several items. */
export const dropKey = ({ id, templateId }: Pick<DropVO, 'id' | 'templateId'>): string =>
  templateId ? `${id}_${templateId}` : id;

function nameOf(item: ItemVO, count: number): string {
  if (!(item instanceof VirtualItemVO)) return count > 1 ? `${item.name}x${count}` : item.name;
  if (item.type === COINS) return ConvertUtil.tranGold2(count);
  return STONES.includes(item.type) ? ConvertUtil.tranStone2(count) : `${count}${item.name}`;
}

function shineOf(item: ItemVO): number {
  const depends = item instanceof EquipVO && item.dropEffectType === SHINES_WHEN_GOOD;
  return depends && !BagData.getInstance().isHighQuaLevel(item) ? 0 : item.dropEffect;
}

function recordOf(scene: GameScene, drop: DropVO, item: ItemVO): LiveThingVO {
  const record = scene.sceneVo.playerDic.get(dropKey(drop)) ?? ObjectPool.getObject(LiveThingVO);
  record.setUUID(drop.id, LiveThingType.DROP_ITEM, drop.templateId);
  record.setPos(drop.x, drop.y);
  record._blood = 100;
  record.ownerIds = [GameData.roleUUID ?? ''];
  record.templateId = drop.templateId;
  record.clothId = Number(item.icon) || 0;
  record.myPick = true;
  if (item instanceof VirtualItemVO) record.num = drop.num;
  scene.sceneVo.playerDic.set(record.UUID, record);
  return record;
}

/** Lays an item on the ground, a little beside the middle of its cell. It flies there when a monster has just dropped it. */
export function addDrop(drop: DropVO, scene: GameScene): void {
  const item = ItemConfig.getInstance().getItemByTemplateId(drop.templateId);
  const record = recordOf(scene, drop, item);
  const thing = findThing(scene, record.UUID, DropItem) ?? ObjectPool.getObject(DropItem);
  thing.init(record);
  thing.resId = item.icon;
  thing.liveType = 3;
  thing.quality = shineOf(item);
  thing.alwaysShowName = false;
  thing.setName(nameOf(item, drop.num), ItemConfig.getQualityColor(item.quality));
  thing.setBG(scene.sceneBG);
  if (scene.isFight) place(scene, thing, record);
  else thing.setPos(drop.x, drop.y, Math.ceil(50 - 100 * Math.random()), Math.ceil(60 * Math.random()));
  scene.sceneBG.checkAddToFieldAndMap(thing);
  GlobalFlags._hasDrop = true;
  // Last, because who hears of its landing may take it at once.
  thing.onFlyDropItem(drop.dropTime > 0 ? findThing(scene, drop.dropId, Monster) : undefined);
}
