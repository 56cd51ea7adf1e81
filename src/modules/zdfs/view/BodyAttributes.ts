import { AttrConfig } from '#data/roles/AttrConfig';
import { type AttributeEntry, AttrUtil } from '#data/roles/AttrUtil';
import { Label, type PointerInfo, timers } from '#engine';
import { MaoXianAttrPanel } from '#modules/common/view/MaoXianAttrPanel';
import { LayerManager } from '#ui/layers/LayerManager';
import { LayoutUtil } from '#ui/layers/LayoutUtil';
import { AttrRender } from '#ui/rows/AttrRender';
import type { ZdfsShenPanelUI } from './ui/ZdfsShenPanelUI';

const BASE = 1;
const COMBAT = [2, 3];
const COLUMNS = 4;
const WIDTH = 148;
const GAP = { x: 5, y: 6 };
const FOLDED = 27;
/** From the panel's lower edge to the middle of its button. */
const BUTTON_BELOW = 15;

function baseRow(): AttrRender {
  const row = Object.assign(new AttrRender(), { width: WIDTH });
  row.txtCurrName.fontSize = row.txtCurrValue.fontSize = 21;
  row.txtCurrValue.align = 'left';
  return row;
}

const combatRow = () => Object.assign(new Label(), { width: WIDTH, fontSize: 19 });

/** A body's base attributes in one line, from which the combat attributes fold out. */
export class BodyAttributes {
  readonly #baseRows: Record<string, AttrRender> = {};
  readonly #combatRows: Record<string, Label> = {};
  #attributes: readonly AttributeEntry[] = [];

  constructor(private readonly view: ZdfsShenPanelUI) {
    view.btnAttr.on('click', this, () => this.fold(!view.boxAttr.visible));
    view.lblMoreAttr.on('click', this, () => MaoXianAttrPanel.getInstance().showInfo(this.#attributes, '详细属性'));
    view.on('leave', this, () => this.fold(false));
  }

  show(attributes: readonly AttributeEntry[]): void {
    const { boxBase, boxFight, boxAttr, lblMoreAttr } = this.view;
    this.#attributes = attributes;
    for (const { id } of AttrConfig.roleAttrWin) this.#showRow(id, AttrUtil.getAttributeVO(id, attributes)?.value ?? 0);
    LayoutUtil.layoutHorizontal(boxBase, GAP.x);
    LayoutUtil.layoutGrid(boxFight, COLUMNS, GAP.x, GAP.y);
    lblMoreAttr.y = boxFight.height + GAP.y;
    boxAttr.height = lblMoreAttr.y + lblMoreAttr.height + GAP.y;
  }

  fold(isOpen: boolean): void {
    const { boxAttr, panleAttr, btnAttr } = this.view;
    boxAttr.visible = isOpen;
    panleAttr.height = isOpen ? boxAttr.y + boxAttr.height : FOLDED;
    btnAttr.y = panleAttr.y + panleAttr.height + BUTTON_BELOW;
    btnAttr.scaleY = isOpen ? -1 : 1;
    timers.clear(this);
    for (const place of this.#outside) place.off('click', this, this.#foldIn);
    // The click that has opened it is still on its way up.
    if (isOpen) timers.frameOnce(1, this, this.#watchClicks);
  }

  get #outside() {
    return [LayerManager.fix, this.view];
  }

  #showRow(key: string, value: string | number): void {
    const type = AttrConfig.typeOf(key);
    const name = `${AttrConfig.getAttrName(key)}：`;
    const text = AttrConfig.getAttrFormat2(key, value);
    if (type === BASE) {
      this.#baseRows[key] ??= this.view.boxBase.addChild(baseRow());
      this.#baseRows[key].setLinkData(name, AttrConfig.isPerAttr(key) ? text : Number(value));
    } else if (COMBAT.includes(type)) {
      this.#combatRows[key] ??= this.view.boxFight.addChild(combatRow());
      this.#combatRows[key].text = name + text;
    }
  }

  #watchClicks(): void {
    for (const place of this.#outside) place.on('click', this, this.#foldIn);
  }

  #foldIn({ target }: PointerInfo): void {
    if (target !== this.view.lblMoreAttr) this.fold(false);
  }
}
