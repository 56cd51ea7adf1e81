import { GongFaConfig } from '#data/growth/GongFaConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { GuideID } from '#data/progress/GuideID';
import { iconOf, skillTextOf } from '../jianFaRules';
import { JianFaSuccessPanelUI } from './ui/JianFaSuccessPanelUI';

const LEAST_TEXT_HEIGHT = 60;
const BELOW_TEXT = 53;

/** Celebrates a manual that has been learned. */
export class JianFaSuccessPanel extends JianFaSuccessPanelUI {
  constructor() {
    super();
    this.titleSkin = 'res/bg/img_xxcg.png';
    GuideID.regiestUI(GuideID.ID91, this.lblClose);
  }

  showInfo(id: number): void {
    const { txt_name, txt_desc } = this;
    const manual = GongFaConfig.getInstance().getNowPzVO(id);
    if (!manual) return;
    txt_name.text = manual.name2;
    ItemConfig.colorName(txt_name, manual.quality, true);
    this.icon.skin = iconOf(manual);
    txt_desc.text = skillTextOf(manual);
    txt_desc.height = Math.max(LEAST_TEXT_HEIGHT, txt_desc.textHeight);
    this.height = txt_desc.y + txt_desc.height + BELOW_TEXT;
    this.popUp();
  }
}
