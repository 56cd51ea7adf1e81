import type { EquipVO } from '#data/items/EquipVO';
import { GuideID } from '#data/progress/GuideID';
import { AttrConfig } from '#data/roles/AttrConfig';
import { SettingManager } from '#data/SettingManager';
import { attributeRows } from '#ui/compare/attributeRows';
import type { PieceLook } from '#ui/compare/PieceColumn';
import { Arrivals } from '#ui/layers/Arrivals';
import { DigSetting, saveDigSetting } from '../digSettings';
import { FightAttrCompareRender } from './FightAttrCompareRender';
import { EquipReplaceUI } from './ui/EquipReplaceUI';

type Rival = Pick<EquipVO, 'baseAttrs' | 'combatAttrs' | 'resAttrs'>;

function fightRows(piece: EquipVO, rival: Rival): FightAttrCompareRender[] {
  return (['combatAttrs', 'resAttrs'] as const).flatMap(place => {
    const { key, value = 0 } = piece[place] ?? {};
    if (!key) return [];
    const before = rival[place]?.key === key ? rival[place].value : 0;
    const texts = [
      AttrConfig.getAttrName(key),
      AttrConfig.getAttrFormat2(key, value),
      AttrConfig.getAttrText(key),
    ] as const;
    return new FightAttrCompareRender().setLinkData(...texts, Number(value), Number(before));
  });
}

/** Arrows mark where a piece differs from its rival. */
function lookOf(piece: EquipVO, rival: Rival): PieceLook {
  const groups = [attributeRows(piece.baseAttrs ?? [], rival.baseAttrs ?? []), fightRows(piece, rival)];
  return { item: piece, power: Number(piece.power), groups };
}

/** A new piece of equipment beside the worn one. Set `orgSource` first. Both are forgotten when it closes. */
export class EquipReplacePanel extends EquipReplaceUI {
  /** The window id by which the layers and the guide know it. */
  readonly _param = 7010202;
  orgSource: EquipVO | undefined;

  constructor() {
    super();
    this.chk.on('click', this, () => saveDigSetting(DigSetting.autoBroken, Number(this.chk.selected)));
    this.on('enter', this, this.showSetting).on('leave', this, this.#onUndisplay);
    GuideID.regiestUI(GuideID.ID5, this.btnReplace);
    GuideID.regiestUI(GuideID.ID6, this.btnReplace);
    GuideID.regiestUI(GuideID.ID7, this.btnBroken);
  }

  protected override onData(): void {
    const { dataSource: piece, orgSource: worn } = this;
    if (piece) this.show(lookOf(piece, worn ?? {}), worn && lookOf(worn, worn));
  }

  /** After a login the settings may come later than the panel. Who taps as the tick turns has not seen it. */
  showSetting(): void {
    if (this.chk.selected !== SettingManager.autoBroken) Arrivals.note(this);
    this.chk.selected = SettingManager.autoBroken;
  }

  #onUndisplay(): void {
    this.dataSource = this.orgSource = undefined;
  }
}
