import { DispatchManager } from '#core/schedule/DispatchManager';
import { BagData } from '#data/bag/BagData';
import { ZdfsConfig } from '#data/growth/ZdfsConfig';
import { BodyPage } from '#modules/checkInfo/view/BodyPage';
import type { ZdfsRoleVO } from '#proto';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { skillText } from '../paths';
import type { ZdfsModule } from '../ZdfsModule';
import { BodyAttributes } from './BodyAttributes';
import { ZdfsShenPanelUI } from './ui/ZdfsShenPanelUI';
import { ZdfsFaBaoItem } from './ZdfsFaBaoItem';

const LARGE_CELL = { type: 1, fromType: 2, showTip: false, showNum: false };
const TREASURES = [
  [44, 0],
  [0, 96],
  [30, 194],
] as const;

/** One of the role's three bodies, and the button that makes it the active one. */
export class ZdfsShenPanel extends ZdfsShenPanelUI {
  /** The body that is shown. */
  type = 0;
  readonly treasures = TREASURES.map(([x, y]) => this.boxTreasures.addChild(new ZdfsFaBaoItem()).move(x, y));
  readonly #page = new BodyPage(this, 0.45);
  readonly #attributes = new BodyAttributes(this);

  constructor(module: ZdfsModule) {
    super();
    this.#page.figure._petPosX = -50;
    this.btn_lh.on('click', this, () => DispatchManager.dispatchEventN(ModuleCommand.ZDFS_LUN_HUI));
    this.btn_sz.on('click', this, () => module.onZdfsPut_S(this.type));
  }

  showInfo(type: number): void {
    const { msg } = ZdfsConfig.getInstance();
    if (!msg) return;
    const body = msg.roleList.find(one => one.type === type);
    this.type = type;
    this.ysz.visible = type === msg.type;
    this.btn_sz.visible = !this.ysz.visible;
    this.btn_xxtx.tooltip = skillText(msg.zdType);
    const { ipAddress } = GlobalFlags;
    this.txt_ip.text = ipAddress && `IP属地:${ipAddress}`;
    if (body) this.#showBody(body);
  }

  #showBody(body: ZdfsRoleVO): void {
    const page = this.#page;
    page.showBody(body);
    page.showArts(body.arcanes);
    page.showHero(body.petVO, LARGE_CELL);
    page.showTreasure(body.fabao[0]);
    page.showPieces(slot => BagData.getInstance().getBodyGridData(body.type, BagData.ROLE_EQUIP, slot));
    for (const [index, icon] of this.treasures.entries()) icon.showInfo(body.fabao[index]);
    this.#attributes.show(body.attr);
    this.#showSpiritFront(body);
  }

  /** The best piece stands for the whole front, and bears its level. */
  #showSpiritFront({ type, lingZhenLv }: ZdfsRoleVO): void {
    const best = BagData.getInstance().getMaxLingZhenItem(type);
    const { itemLZ } = this;
    itemLZ.showItem(best && Object.assign(best.clone(), { level: lingZhenLv }), LARGE_CELL);
    if (!best) return;
    itemLZ.dataSource!.url = `res/ui/spriteFront/${best.quality}.png`;
    itemLZ.refresh();
  }
}
