import type { ItemVO } from '#data/items/ItemVO';
import { AttrUtil } from '#data/roles/AttrUtil';
import { MiFaConfig } from '#data/skills/MiFaConfig';
import { textDefaults } from '#engine';
import type { MarkVO, MarkWearVO } from '#proto';
import type { MiFaModule } from '../MiFaModule';
import { sealItemOf } from '../miFaRules';
import { MiFaGrid } from './MiFaGrid';
import { MiFaYinJiPanelUI } from './ui/MiFaYinJiPanelUI';

const LINES = { separator: '', nameSize: 22, valueSize: 22 };

const iconOf = ({ icon }: ItemVO) => `res/icon/big/${icon}.png`;

function attributesOf(sealId: number): string {
  const { color } = textDefaults;
  return AttrUtil.getAttriDes(MiFaConfig.getInstance().yinJiDic.get(sealId)?.att, color, color, true, LINES);
}

/** One slot of an art beside the seals that fit it. */
export class MiFaYinJiPanel extends MiFaYinJiPanelUI {
  _markVO: MarkWearVO = { grid: 1, id: 0 };
  #artId = 0;

  constructor(module: MiFaModule) {
    super();
    const thenUnselect = (send: () => unknown) => () => {
      send();
      this.#unselect();
    };
    this._list.cell = MiFaGrid;
    this._list.selectHandler = () => this.#showSelected();
    this.btn_zb.clickHandler = thenUnselect(() => {
      const seal = this._list.selectedItem;
      if (seal) module.onArcaneMarkReplace_S(this.#artId, this._markVO.grid, seal.id);
    });
    this.btn_off.clickHandler = thenUnselect(() => module.onArcaneMarkDown_S(this.#artId, this._markVO.grid));
    this.btn_oneKey.clickHandler = thenUnselect(() => module.onArcaneMarkFusion_S(this.#artId));
    this.on('leave', this, this.#unselect);
  }

  showInfo(worn: ItemVO | undefined, slot: MarkWearVO, artId: number): void {
    this._markVO = slot;
    this.#artId = artId;
    this.btn_add1.skin = worn ? iconOf(worn) : 'itemRes/img_itemAdd.png';
    this.txt_attr1.owner = slot.id;
    this.txt_attr1.text = worn ? attributesOf(slot.id) : '';
    this.btn_off.visible = !!worn;
    this.#unselect();
  }

  showList(marks: readonly MarkVO[]): void {
    this._list.array = marks;
    this.img_no.visible = !marks.length;
    this.btn_oneKey.visible = marks.length > 0;
    this.#showSelected();
  }

  #unselect(): void {
    this._list.intSelectIndex = -1;
    this.#showSelected();
  }

  #showSelected(): void {
    const sealId = this._list.selectedItem?.id ?? 0;
    const item = sealItemOf(sealId);
    this.icon.skin = item ? iconOf(item) : '';
    this.txt_limit2.text = item ? '' : '暂未\n选中';
    this.txt_attr2.owner = sealId;
    this.txt_attr2.text = item ? attributesOf(sealId) : '';
    this.btn_zb.visible = !!item;
    this.btn_zb.label = this.btn_off.visible ? '替 换' : '装 备';
  }
}
