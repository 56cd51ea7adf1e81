/*
 * Turns the rows of the NPC table into templates and looks them up by id. `init` must run before
 * the first lookup, since until then the map is empty and an id only raises an alert.
 */
import { DebugAlert } from '#core/DebugAlert';
import { ConfigManager } from '#core/resources/ConfigManager';
import { indexBy, type TableRow } from '#core/resources/rows';
import { refuseSecond, single } from '#core/Singleton';
import { NpcTemplateVO } from './NpcTemplateVO';

/** Knows the NPCs. Where they stand is `SceneConfig`'s affair. */
export class NpcConfig {
  static getInstance(): NpcConfig {
    return single(NpcConfig);
  }

  #templates: ReadonlyMap<number, NpcTemplateVO> = new Map();

  constructor() {
    refuseSecond(NpcConfig, '请采用单例模式创建实例!');
  }

  init(): void {
    const templates = ConfigManager.getJsonList<TableRow>(ConfigManager.NPC_CONFIG).map(row => new NpcTemplateVO(row));
    this.#templates = indexBy(templates, 'id');
  }

  /**
   * A missing id is reported but not thrown: the caller still gets undefined and has to cope with
   * it.
   */
  getNpcTemplete(id: number): NpcTemplateVO | undefined {
    const template = this.#templates.get(id);
    if (!template) DebugAlert.alert_message(`npc表配置错误，不存在npc${id}`);
    return template;
  }
}
