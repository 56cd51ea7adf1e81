import { LanguageManager } from '#core/text/LanguageManager';
import { WordFilter } from '#core/text/WordFilter';
import { MapManager } from '#data/map/MapManager';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { ClothHeightConfig } from '#data/roles/ClothHeightConfig';
import { RoleConst } from '#data/roles/RoleConst';
import { MonsterConfig } from '#data/scene/MonsterConfig';
import { NpcConfig } from '#data/scene/NpcConfig';
import { SceneConfig } from '#data/scene/SceneConfig';
import { ShadowConfig } from '#data/scene/ShadowConfig';
import { BuffConfig } from '#data/skills/BuffConfig';
import { SkillConfig } from '#data/skills/SkillConfig';
import { RedPointModule } from '#modules/funcIcon/RedPointModule';
import { PartDepthConfig } from '#ui/bodies/PartDepthConfig';
import { MagicManager } from '#world/magic/MagicManager';

/** Who reads tables before the role logs in, one in each frame. Those below may need what those above have read. */
export const configReaders: readonly (() => void)[] = [
  () => WordFilter.getInstance(),
  () => RoleConst.init(),
  () => SkillConfig.getInstance().init(),
  () => MapManager.getInstance().resolveMapBiz(),
  () => MapManager.getInstance().resolveMapJson(),
  () => MagicManager.getInstance().init(),
  () => MonsterConfig.getInstance().init(),
  () => NpcConfig.getInstance().init(),
  () => SceneConfig.getInstance().init(),
  () => BuffConfig.getInstance().init(),
  () => PartDepthConfig.init(),
  () => ShadowConfig.getInstance().init(),
  () => LanguageManager.init(),
  () => ClothHeightConfig.init(),
  () => FuncOpenManager.getInstance().init(),
  () => RedPointModule.instance.initRedPointXml(),
];
