import { catalogText } from '#core/globals';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import type { EquipStrengthenModule } from '../EquipStrengthenModule';
import { firstRowOf, totalsOf } from '../resonances';
import { GongMingItem } from './GongMingItem';
import { GongMingSkillBig } from './GongMingSkillBig';
import { GongMingUI } from './ui/GongMingUI';

const HELP = 7020302;
const TOTAL = { width: 220, gap: 38 };

/** The resonances, and what they add up to. */
export class GongMingPanel extends GongMingUI {
  #isFirstFill = true;

  constructor(module: EquipStrengthenModule) {
    super();
    this.skillList.cell = GongMingSkillBig;
    this.list.cell = GongMingItem;
    this.list.onButton(
      row => row.btnActive,
      ({ quenchGrade }) => module.onEquipStrengthenEcho_S(quenchGrade),
    );
    this.btnHelp.clickHandler = () => CommonDescPanel.getInstance().showInfo(catalogText(HELP), '淬炼共鸣');
    this.on('leave', this, () => (this.#isFirstFill = true));
  }

  protected override onData(): void {
    const rows = this.dataSource;
    const totals = totalsOf(rows);
    this.list.array = rows;
    if (this.#isFirstFill) this.list.scrollTo(firstRowOf(rows));
    this.#isFirstFill = !this.onStage;
    // What the window has no room for is reached by scrolling.
    this.skillList.width = Math.min(
      Math.max(totals.length, 1) * (TOTAL.width + TOTAL.gap) - TOTAL.gap,
      this.list.width,
    );
    this.skillList.array = totals;
  }
}
