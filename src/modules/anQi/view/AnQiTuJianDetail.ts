import { AnQiConfig } from '#data/growth/AnQiConfig';
import { LayerManager } from '#ui/layers/LayerManager';
import { cardOf, skillsOf } from '../weapons';
import { AnQiAttrPanel, GrowthPage } from './AnQiAttrPanel';
import { AnQiSkillGrid } from './AnQiSkillGrid';
import { AnQiTuJianDetailUI } from './ui/AnQiTuJianDetailUI';
import type { HandbookEntry } from './ui/AnQiTuJianSubItemUI';

const COLUMNS = 3;
const HEIGHT = { row: 584, grid: 684 };

/** A weapon of the handbook with its skills. */
export class AnQiTuJianDetail extends AnQiTuJianDetailUI {
  #growth: AnQiAttrPanel | undefined;

  constructor() {
    super();
    this._list.cell = AnQiSkillGrid;
    this._list.vScrollBarSkin = '';
  }

  showInfo({ bool: collected, pzVO: weapon }: HandbookEntry): void {
    const skills = skillsOf(weapon);
    const isGrid = skills.length >= COLUMNS;
    LayerManager.subPanel.addChild(this);
    this.txt_type.text = `${weapon.type === AnQiConfig.TYPE1 ? '主手' : '副手'}·暗器`;
    this.card.show(cardOf(weapon));
    this.height = isGrid ? HEIGHT.grid : HEIGHT.row;
    this._list.repeatX = Math.min(skills.length, COLUMNS);
    this._list.repeatY = isGrid ? 2 : 1;
    this._list.array = skills.map(id => ({ id, lv: 1, isOwned: collected }));
    this.btn_xiang1.clickHandler = () => {
      this.#growth ??= new AnQiAttrPanel();
      this.#growth.showInfo(GrowthPage.skills, { weapon, level: 1, handbook: { collected } });
    };
  }
}
