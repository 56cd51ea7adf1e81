import { catalogText } from '#core/globals';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { ZdfsConfig } from '#data/growth/ZdfsConfig';
import type { HtmlText, Picture } from '#engine';
import { CommonModule } from '#modules/common/CommonModule';
import { ClientConst } from '#tables/ClientConst';
import { bringUp } from '#ui/layers/bringUp';
import { FullScreenAdapter } from '#ui/layers/FullScreenAdapter';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { Path, pathName, skillText } from '../paths';
import type { ZdfsModule } from '../ZdfsModule';
import { loopMovie } from './loopMovie';
import { ZdfsChoosePanelUI } from './ui/ZdfsChoosePanelUI';

const HELP = 7021201;
/** Of the plates with the skills: they grow upwards from a line above the middle. */
const PLATE = { least: 120, most: 186, bottom: -50, margins: 16 };

function showSkill(plate: Picture, text: HtmlText, markup: string): void {
  text.text = markup;
  plate.height = Math.min(Math.max(text.textHeight + PLATE.margins, PLATE.least), PLATE.most);
  plate.centerY = PLATE.bottom - plate.height / 2;
}

/** The choice between the two paths. The first one is free, a rebirth costs diamonds. */
export class ZdfsChoosePanel extends ZdfsChoosePanelUI {
  readonly #config = ZdfsConfig.getInstance();
  readonly #question = new SingleAlert(this);

  constructor(private readonly module: ZdfsModule) {
    super();
    new FullScreenAdapter(this);
    this.txt_tip.text = `每天仅有${this.#config.obj.resetNum}次斩道重修机会`;
    showSkill(this.ground1, this.txt_desc1, skillText(Path.IMMORTAL));
    showSkill(this.ground2, this.txt_desc2, skillText(Path.DEMON));
    this.btn_xx.on('click', this, () => this.#choose(Path.IMMORTAL));
    this.btn_xm.on('click', this, () => this.#choose(Path.DEMON));
    this.btn_tanHao.on('click', this, () => CommonModule.help(catalogText(HELP)));
  }

  showInfo(): void {
    const chosen = this.#config.msg?.zdType;
    bringUp(this);
    this.btn_xx.disabled = this.img_mask1.visible = chosen === Path.IMMORTAL;
    this.btn_xm.disabled = this.img_mask2.visible = chosen === Path.DEMON;
    loopMovie(this.eff, 'zdEff');
    loopMovie(this.eff1, 'xxEff', !this.btn_xx.disabled);
    loopMovie(this.eff2, 'xmEff', !this.btn_xm.disabled);
  }

  onSend(zdType: number): void {
    this.module.onZdfsChoose_S(zdType);
    this.removeSelf();
  }

  #choose(zdType: number): void {
    if (this.#config.msg?.zdType) this.#askForRebirth(zdType);
    else this.onSend(zdType);
  }

  #askForRebirth(zdType: number): void {
    const { xianYuCsm, resetNum } = this.#config.obj;
    const price = `${MoneyUtil.imgMoneyHtml()}${xianYuCsm}`;
    const path = HtmlUtil.font(pathName(zdType), ClientConst.GREEN, 26);
    const text = `确定轮回重修需要消耗${price}，是否决定走上${path}大道？<br/>(每日仅可轮回${resetNum}次)`;
    const yesHandler = () => MoneyUtil.moneyEnough(MoneyType.diamonds, xianYuCsm) && this.onSend(zdType);
    this.#question.show(text, { yesHandler, twoButtons: true, showClose: true });
  }
}
