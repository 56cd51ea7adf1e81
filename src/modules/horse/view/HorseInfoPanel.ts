import { Shortfall } from '#data/bag/Shortfall';
import { HorseConfig, type MountLevelRow } from '#data/growth/HorseConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { TimeLimitPackType } from '#tables/Enumerations';
import type { HorseModule } from '../HorseModule';
import { baseAttributesOf, type Cost, showStage } from '../horseRules';
import { HorseInfoPanelUI } from './ui/HorseInfoPanelUI';

/** A mount that stands at the end of its stage. */
export interface StageUp {
  readonly id: number;
  /** The box for quick upgrades is ticked. */
  readonly check: boolean;
  readonly cost: Cost | undefined;
}

/** What the next stage adds. At the end of a stage the player goes on to it here. */
export class HorseInfoPanel extends HorseInfoPanelUI {
  #stageUp: StageUp | undefined;

  constructor(private readonly module: HorseModule) {
    super();
    this.btn_active.clickHandler = () => this.#advance();
  }

  showInfo(stageUp: StageUp | undefined): void {
    const config = HorseConfig.getInstance();
    const { stage = 0, level = 0 } = config.msg?.itemVO ?? {};
    const [now, next] = [config._pzObj, config.getNextStageObj(stage)];
    const levelsLeft = config.getNeedLv(stage, level);
    this.#stageUp = stageUp;
    this.btn_active.visible = !!stageUp;
    this.cost.visible = !!stageUp?.cost;
    if (stageUp?.cost) this.cost.showCost(stageUp.cost.tempId, stageUp.cost.count);
    this.txt_tip.visible = !config.isMax && levelsLeft > 0;
    this.txt_tip.text = `再升${levelsLeft}级可进阶`;
    showStage(this.lvBox, stage, level);
    this.#showSpecial(config._nowObj?.additionalAttKey ?? '', [now, next]);
    this.baseAttributes.setLinkData(baseAttributesOf(now), baseAttributesOf(next));
  }

  #showSpecial(key: string, rows: (MountLevelRow | null | undefined)[]): void {
    const [now, next] = rows.map(row => (row && key ? [{ key, value: row.additionalAtt }] : []));
    this.txt_wu.visible = !key;
    this.box1.visible = !!key;
    this.specialAttribute.setLinkData(now, next);
  }

  #advance(): void {
    if (!this.#stageUp) return;
    const { id, check, cost } = this.#stageUp;
    if (cost && ItemConfig.getNumByTempId(cost.tempId) < cost.count) {
      Shortfall.offer(cost.tempId, { gift: TimeLimitPackType.HORSE_STAGE_UP });
    } else {
      this.module.onUpgradeUp_S(id, check);
    }
  }
}
