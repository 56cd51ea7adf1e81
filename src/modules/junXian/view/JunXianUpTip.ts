import { HtmlUtil } from '#core/text/HtmlUtil';
import { GameData } from '#data/GameData';
import { ClientConst } from '#tables/ClientConst';
import { rankPictureOf, showBackdrop, showFigure, suppressionOf } from '../junXianRules';
import { JunXianUpTipUI } from './ui/JunXianTipsUI';

/** Celebrates one of the three top places, for a moment. */
export class JunXianUpTip extends JunXianUpTipUI {
  showInfo(place: number): void {
    this.titleSkin = 'junXian/img_jxts.png';
    this.imgJx.skin = rankPictureOf(place);
    this.txt_desc.text = `与玩家对战时，获得${HtmlUtil.font(suppressionOf(place), ClientConst.LIGHT_GREEN, 23)}伤害加成`;
    showBackdrop(this.bg2, place);
    showFigure(this.body, GameData.roleVO.clothId);
    this.popUp();
  }
}
