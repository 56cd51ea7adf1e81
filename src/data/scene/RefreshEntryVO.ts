import { numberOf, type TableRow, textOf } from '#core/resources/rows';
import { MonsterConfig } from './MonsterConfig';
import { NpcConfig } from './NpcConfig';
import type { NpcFunctionVO } from './NpcFunctionVO';
import { pointOf } from './points';

/** An NPC that stands on a map, or monsters that come up in a function's stage. */
export class RefreshEntryVO {
  /** Which monsters and how many, from a row of the table "monsterRefresh". */
  static ofStage(row: TableRow): RefreshEntryVO {
    const [fid, uId, templateId, num] = [row.fid, row.uId, row.templateId, row.num].map(numberOf);
    return Object.assign(new RefreshEntryVO(), { fid, uId, templateId, num });
  }

  /** The same with their name and looks. None for monsters that nobody knows. */
  static ofMonster(row: TableRow): RefreshEntryVO | undefined {
    const entry = RefreshEntryVO.ofStage(row);
    const monster = MonsterConfig.getInstance().getMonsterMode(entry.templateId);
    if (!monster) return undefined;
    const { name, type, resourceId: avatarId } = monster;
    return Object.assign(entry, { id: `${entry.templateId}`, mapId: numberOf(row.mapId), name, type, avatarId });
  }

  /** From a row of the table "npcRefresh". */
  static ofNpc(row: TableRow, options: readonly NpcFunctionVO[]): RefreshEntryVO {
    const entry = Object.assign(new RefreshEntryVO(), pointOf(row.point), {
      id: textOf(row.templateId),
      templateId: numberOf(row.templateId),
      mapId: numberOf(row.mapId),
      dire: numberOf(row.direction),
      show: numberOf(row.show),
      clickDist: numberOf(row.distance),
      refreshDes: textOf(row.refreshDes),
      conditionDes: textOf(row.conditionDes),
      timeDes: textOf(row.timeDes),
      mapDes: textOf(row.mapDes),
      windowType: numberOf(row.windowType),
      winId: row.winId ? textOf(row.winId).split('_') : undefined,
      prop: textOf(row.prop),
      optionstr: textOf(row.options).trim(),
      options,
      isMiniShow: numberOf(row.isMiniShow) !== 2,
      nameShow: numberOf(row.isMiniShow) === 1,
    });
    const npc = NpcConfig.getInstance().getNpcTemplete(entry.templateId);
    return Object.assign(entry, npc && { name: npc.name, sname: npc.sName, type: npc.type, avatarId: npc.modelId });
  }

  id = '';
  templateId = 0;
  mapId = 0;
  name = '';
  type = 0;
  avatarId = 0;

  /** Of monsters: the function, its stage, and how many come. */
  fid = 0;
  uId = 0;
  num = 0;

  // Of NPCs.
  sname = '';
  x = 0;
  y = 0;
  dire = 0;
  show = 0;
  /** From how many cells away one can talk to it. */
  clickDist = 0;
  refreshDes = '';
  conditionDes = '';
  timeDes = '';
  mapDes = '';
  windowType = 0;
  winId: readonly string[] | undefined;
  prop = '';
  optionstr = '';
  options: readonly NpcFunctionVO[] = [];
  /** The minimap shows it, and its name. */
  isMiniShow = false;
  nameShow = false;
}
