import { notice1 } from '#core/globals';
import { MiFaConfig } from '#data/skills/MiFaConfig';
import type { ArcaneVO, HandbookVO } from '#proto';
import { HandbookAction, inHandbookOrder, meetsRequirement } from '../handbookRules';
import type { MiFaModule } from '../MiFaModule';
import { MiFaTuJianDetailPanel } from './MiFaTuJianDetailPanel';
import { MiFaTuJianItem } from './MiFaTuJianItem';
import { MiFaTuJianTip } from './MiFaTuJianTip';
import { MiFaTuJianUI } from './ui/MiFaTuJianUI';

/** The handbook: sets of arts, each of which gives a bonus that grows with their stages. */
export class MiFaTuJian extends MiFaTuJianUI {
  tip?: MiFaTuJianTip;
  #levels?: MiFaTuJianDetailPanel;
  /** In the server's order. */
  #entries: readonly HandbookVO[] = [];

  constructor(private readonly module: MiFaModule) {
    super();
    const { _list } = this;
    _list.cell = MiFaTuJianItem;
    _list.renderHandler = row => {
      row._list.pickHandler = art => this.#showTip(art);
    };
    _list.onButton(
      row => row.btn_jh,
      entry => this.#grow(entry, HandbookAction.ACTIVATE),
    );
    _list.onButton(
      row => row.btn_levelUp,
      entry => this.#grow(entry, HandbookAction.RAISE),
    );
    _list.onButton(
      row => row.btn_xiang,
      entry => this.#showLevels(entry),
    );
  }

  showInfo(handbooks: readonly HandbookVO[]): void {
    this.#entries = handbooks;
    this._list.array = inHandbookOrder(handbooks);
  }

  refreshInfo(handbook: HandbookVO): void {
    this.showInfo(this.#entries.map(entry => (entry.id === handbook.id ? handbook : entry)));
  }

  #grow(entry: HandbookVO, action: number): void {
    if (meetsRequirement(entry)) this.module.onArcaneHandbookAct_S(entry.id, action);
    else notice1('激活条件尚未达成');
  }

  #showLevels(entry: HandbookVO): void {
    const row = MiFaConfig.getInstance().tuJianDic.get(entry.id);
    if (row) (this.#levels ??= new MiFaTuJianDetailPanel()).showInfo(row, entry);
  }

  #showTip(art: ArcaneVO): void {
    const row = MiFaConfig.getInstance().miFaDic.get(art.id);
    if (!row) return;
    (this.tip ??= new MiFaTuJianTip()).showInfo(art, row);
    this.module.onArcaneGetTuJianTip_S(art.id, art.level || 1);
  }
}
