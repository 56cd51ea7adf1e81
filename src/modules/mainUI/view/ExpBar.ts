import { SoundPlayer } from '#core/resources/SoundPlayer';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { GameData } from '#data/GameData';
import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import { timers, trimOf } from '#engine';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ClipUtil } from '#ui/controls/ClipUtil';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import type { MainUIViewUI } from './ui/MainUIViewUI';

const SHINE = 'res/animation/xiuWeiMinProgEff.json';
const SPARK = 'res/animation/xiuWeiPointEff.json';
const LEVEL_UP = 'res/animation/mainUpgrade2.json';
const SHINE_FRAME_MS = 90;
const SPARK_Y = 15;
/** So long the level-up waits for the experience that has brought it. */
const LEVEL_UP_MS = 1200;

/** Realm, level and experience on the main screen, and the show of a new level. */
export class ExpBar {
  #preLevel = -1;

  constructor(private readonly view: MainUIViewUI) {
    const { xwEff, mainUpgradeEff } = view;
    xwEff.completeCallBack = () => (xwEff.visible = false);
    mainUpgradeEff.completeCallBack = () => (mainUpgradeEff.visible = false);
    mainUpgradeEff.on('complete', this, this.#fitLevelUp);
  }

  showStage(): void {
    const { lq, lqStage, lblLv, fontLevel } = this.view;
    const { stage, level } = GameData.roleVO;
    const row = RoleGradeConfig.getInstance().stageDic.get(stage);
    if (row) {
      lq.skin = `res/icon/realm/img_Lv${row.display1}.png`;
      lqStage.skin = `res/icon/realm/img_qi${row.display2}.png`;
    }
    lblLv.text = `${level}`;
    fontLevel.text = `${level}级`;
    if (this.#preLevel !== -1 && this.#preLevel !== level) timers.once(LEVEL_UP_MS, this, this.#playLevelUp);
    this.#preLevel = level;
  }

  showExp(spark: boolean): void {
    const { fontLevel, xwNum, xwProcess } = this.view;
    const { level, exp, expLimit } = GameData.roleVO;
    const ratio = Math.min(exp / expLimit, 1) || 0;
    const isLevelUp = timers.has(this, this.#playLevelUp);
    fontLevel.text = `${level}级`;
    xwNum.text = `${ConvertUtil.tranWanAndYi(exp)}/${ConvertUtil.tranWanAndYi(expLimit)}`;
    ClipUtil.setRectMask(xwProcess, xwProcess, ratio);
    this.#shine(ratio, isLevelUp);
    if (spark) this.#spark();
    if (isLevelUp) this.#playLevelUp();
  }

  /** A full bar shines without end, one that begins anew once. */
  #shine(ratio: number, isLevelUp: boolean): void {
    const { xwBox } = this.view;
    const place = { x: xwBox.width / 2, y: xwBox.height / 2, index: 0, gap: SHINE_FRAME_MS };
    if (ratio === 1 || ratio === 0 || isLevelUp) UIEffectManager.addUIEff(SHINE, xwBox, ratio === 1 ? 0 : 1, place);
    else UIEffectManager.stopUIEff(SHINE, xwBox);
  }

  #spark(): void {
    const { xwEff, xwBg } = this.view;
    xwEff.move(xwBg.x + xwBg.width / 2, xwBg.y + SPARK_Y).visible = true;
    xwEff.loadAtlas(SPARK);
    xwEff.play(1);
  }

  #playLevelUp(): void {
    timers.clear(this, this.#playLevelUp);
    if (GlobalFlags.isTurnFight) return;
    const { mainUpgradeEff } = this.view;
    mainUpgradeEff.visible = true;
    mainUpgradeEff.loadAtlas(LEVEL_UP);
    mainUpgradeEff.play(1);
    this.#fitLevelUp();
    SoundPlayer.playSound('skill_ynz_qidao.mp3');
  }

  /** It is as wide as the screen, and stands on its lower edge. */
  #fitLevelUp(): void {
    const { mainUpgradeEff, width, height } = this.view;
    const [first] = mainUpgradeEff.dataProvider ?? [];
    if (!first) return;
    const frame = trimOf(first);
    const scale = width / frame.width;
    mainUpgradeEff.scale(scale).move(0, height - frame.height * scale);
  }
}
