import { numberOf } from '#core/resources/rows';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { GameData } from '#data/GameData';
import { JunXianConfig } from '#data/growth/JunXianConfig';
import type { JunxianLevel_C } from '#proto';
import { ClipUtil } from '#ui/controls/ClipUtil';
import { lowerRankText, rankPictureOf, showBackdrop, showBadge, showFigure, showMeritSource } from '../junXianRules';
import { JunXianLevelPanelUI } from './ui/JunXianLevelPanelUI';

/** The player's merit level: what it gives, what the next one will, and how far that is. */
export class JunXianLevelPanel extends JunXianLevelPanelUI {
  readonly #config = JunXianConfig.getInstance();

  constructor() {
    super();
    this.txt_desc.text = lowerRankText();
    this.btn_get.clickHandler = showMeritSource;
  }

  showInfo({ level, myScore, myRanking }: JunxianLevel_C): void {
    showBadge(this.box3, myRanking);
    showBackdrop(this.bg2, myRanking);
    showFigure(this.body, GameData.roleVO.clothId);
    this.imgJx.skin = rankPictureOf(myRanking, level);
    this.txt_lv.text = `${level}级`;
    this.#showAttributes(level);
    this.#showProgress(level, myScore);
  }

  #showAttributes(level: number): void {
    const config = this.#config;
    const isTop = level === config.maxLevel;
    this.btn_get.visible = this.txt_attr1.visible = !isTop;
    this.max.visible = this.txt_attr3.visible = isTop;
    const [now, next] = [level, level + 1].map(one => config.levelUpDic.get(one)?.Jatt);
    this.txt_attr1.compareAttributes(now, next);
    this.txt_attr3.text = config.getAttrDesc(level);
  }

  #showProgress(level: number, merit: number): void {
    const gained = Math.max(0, merit - this.#config.getJgVal(level));
    const span = numberOf(this.#config.levelUpDic.get(level)?.exp);
    ClipUtil.setRectMask(this.jd, this.jd, span && Math.min(1, gained / span));
    this.txt_jd.text = span ? [gained, span].map(ConvertUtil.tranWanAndYi).join('/') : '';
  }
}
