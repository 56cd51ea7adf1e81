import { FrameManager } from '#core/schedule/FrameManager';
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import { AdventureConfig } from '#data/progress/AdventureConfig';
import { GameParams } from '#launch/GameParams';
import { ReportConst } from './ReportConst';

function roleProperties(): object {
  const role = GameData.roleVO;
  const passed = AdventureConfig.getInstance().getPassedGK();
  return {
    role_platform: GameParams.platform,
    role_server: GameParams.serverId,
    role_id: GameData.roleUUID,
    role_level: role.level,
    role_fenshen: role.fsId,
    role_state: role.stage,
    role_checkpoint: passed ? `${passed.chapter}-${passed.xChapter}` : `${role.gkId}`,
    role_power: role.power,
    role_coin: role.coins,
    role_gold: role.diamonds,
    online_time: Math.ceil((FrameManager.currentTimer - FrameManager.appStartTime) / 1000),
  };
}

/** What goes with every analytics event: the role, its tracked items, and what it has gained and spent of them. */
export class SuperProperties {
  hasItemChange = false;

  readonly #items: Record<string, unknown> = {};
  #counts = new Map<number, number>();

  onBagChange(): void {
    this.hasItemChange = true;
  }

  /** Those of the next event. A gain or loss is told once. */
  take(): object {
    if (this.hasItemChange) this.#recount();
    const properties = { ...this.#items, ...roleProperties() };
    for (const list of ['obt_resource', 'con_resource']) if (this.#items[list]) this.#items[list] = [];
    return properties;
  }

  #recount(): void {
    const before = this.#counts;
    this.#counts = new Map();
    for (const { tempId, num } of BagData.getInstance()._bagDic.values()) {
      this.#counts.set(tempId, (this.#counts.get(tempId) ?? 0) + num);
    }
    for (const [id, key] of Object.entries(ReportConst.props)) {
      const count = this.#counts.get(Number(id)) ?? 0;
      const change = count - (before.get(Number(id)) ?? 0);
      if (count || change) this.#items[key!] = count;
      if (change > 0) this.#append('obt_resource', { obt_id: id, con_quantity: change });
      if (change < 0) this.#append('con_resource', { con_id: id, con_quantity: -change });
    }
    this.hasItemChange = false;
  }

  #append(list: string, change: object): void {
    ((this.#items[list] ??= []) as object[]).push(change);
  }
}
