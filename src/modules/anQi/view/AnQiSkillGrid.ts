import { DispatchManager } from '#core/schedule/DispatchManager';
import { ModuleCommand } from '#tables/ModuleCommand';
import { skillText } from '../weapons';
import { AnQiSkillGridUI } from './ui/AnQiSkillGridUI';

/** A skill with its level, grey unless it is owned. A click tells what it does. */
export class AnQiSkillGrid extends AnQiSkillGridUI {
  constructor() {
    super();
    this.on('click', this, this.#explain);
  }

  protected override onData(): void {
    const { id, lv, isOwned } = this.dataSource;
    this.txt_lv.text = `${lv}`;
    this.skillIcon.skin = `res/icon/skill/${id}.png`;
    this.skillIcon.gray = this.qualityBg.gray = !isOwned;
  }

  #explain(): void {
    const text = this.dataSource && skillText(this.dataSource.id, this.dataSource.lv);
    if (text) DispatchManager.dispatchEventN(ModuleCommand.AN_QI_TU_JIAN_SKILL_TIPS, text);
  }
}
