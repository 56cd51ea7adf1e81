import { ClothConfig } from '#data/roles/ClothConfig';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { Alert } from '#ui/messages/Alert';
import type { Avatar } from '#world/actors/Avatar';

/** A player fights with the skills of the clothes that it wears. */
export function takeClothSkills(actor: Avatar, record: LiveThingVO): void {
  const cloth = ClothConfig.getInstance().getClothByRes(`${record.clothId}`);
  record.skillVOs = undefined;
  record.skillIds = [...(cloth?.skillIds ?? [])];
  if (cloth) actor.initThingVOSkillVO();
  else Alert.show(`没有衣服数据${record.clothId}`);
}
