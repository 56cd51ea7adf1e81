import { FaBaoConfig, type FaBaoRow } from '#data/growth/FaBaoConfig';
import { bringUp } from '#ui/layers/bringUp';
import { skillOf } from '../faBaoRules';
import { FaBaoSkillDetailItemUI, FaBaoSkillDetailPanelUI, type SkillStep } from './ui/FaBaoSkillDetailPanelUI';

function stepsOf(pzVO: FaBaoRow): SkillStep[] {
  const skill = skillOf(pzVO);
  if (!skill) return [];
  const step = (level: number, lockStr: string) => {
    return { name: `${skill.name}${level}级`, lockStr, desc: skill.levels[level - 1]?.desc ?? '' };
  };
  const later = FaBaoConfig.getInstance().skillDataArr.filter(({ skillLv }) => skill.levels[skillLv - 1]);
  return [step(1, '获得神兵时解锁'), ...later.map(({ lv, skillLv }) => step(skillLv, `神兵${lv}级解锁`))];
}

class FaBaoSkillDetailItem extends FaBaoSkillDetailItemUI {
  protected override onData(): void {
    this.txt_name.text = this.dataSource.name;
    this.txt_tip.text = this.dataSource.lockStr;
    this.txt_desc.text = this.dataSource.desc;
  }
}

/** The levels of a treasure's skill, and what unlocks each. */
export class FaBaoSkillDetailPanel extends FaBaoSkillDetailPanelUI {
  showInfo(pzVO: FaBaoRow): void {
    this._list.cell = FaBaoSkillDetailItem;
    this._list.show(stepsOf(pzVO));
    bringUp(this);
  }
}
