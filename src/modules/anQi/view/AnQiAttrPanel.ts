import { LayerManager } from '#ui/layers/LayerManager';
import { attributeStops, type Grown, skillStops } from '../growthRows';
import { AnQiAttrItem } from './AnQiAttrItem';
import { AnQiAttrItem2 } from './AnQiAttrItem2';
import { AnQiAttrPanelUI } from './ui/AnQiAttrPanelUI';

export const GrowthPage = { skills: 0, attributes: 1 } as const;

/** What each level of a weapon brings: on one page skills, on the other attributes. */
export class AnQiAttrPanel extends AnQiAttrPanelUI {
  #grown: Grown | undefined;

  constructor() {
    super();
    this._list1.cell = AnQiAttrItem;
    this._list2.cell = AnQiAttrItem2;
    this.tab.selectHandler = page => this.#showPage(page);
  }

  showInfo(page: number, grown: Grown): void {
    this.#grown = grown;
    LayerManager.subPanel.addChild(this);
    this.tab.intSelectIndex = page;
    this.#showPage(page);
  }

  #showPage(page: number): void {
    const grown = this.#grown!;
    const showsSkills = page === GrowthPage.skills;
    this.txt_name.text = showsSkills ? '技能提升' : '属性提升';
    this._list1.visible = showsSkills;
    this._list2.visible = !showsSkills;
    const stops = showsSkills ? (this._list1.array = skillStops(grown)) : (this._list2.array = attributeStops(grown));
    const reached = stops.filter(({ level }) => level <= grown.level).length;
    (showsSkills ? this._list1 : this._list2).scrollTo(Math.max(reached - 1, 0));
  }
}
