import { textDefaults } from '#engine';
import { NOT_REACHED } from '../growthRows';
import { skillText } from '../weapons';
import { AnQiSkillGrid } from './AnQiSkillGrid';
import { AnQiAttrItemUI } from './ui/AnQiAttrItemUI';

/** The skill that rises at a level of the weapon. */
export class AnQiAttrItem extends AnQiAttrItemUI {
  readonly #cell = this.addChild(Object.assign(new AnQiSkillGrid(), { x: 96, centerY: 0, mouseEnabled: false }));

  protected override onData(): void {
    const { skill } = this.dataSource;
    this.track.show(this.dataSource);
    this.#cell.dataSource = skill;
    this.txt_desc.color = skill.isOwned ? textDefaults.color : NOT_REACHED;
    this.txt_desc.text = skillText(skill.id, skill.lv);
  }
}
