import { RunScope } from '#core/schedule/RunScope';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type { AttributeEntry } from '#data/roles/AttrUtil';
import { SettingManager } from '#data/SettingManager';
import { Handler, stage } from '#engine';
import { GameParams } from '#launch/GameParams';
import { FunctionConst } from '#tables/FunctionConst';
import { MovieBone } from '#ui/animation/MovieBone';
import type { GameScene } from '#world/scene/GameScene';
import { applyFightSpeed } from '../fightSpeed';
import type { Suppression } from '../suppression';
import { AttributeChanges } from './AttributeChanges';
import { PassiveTexts, type Sense } from './PassiveTexts';
import { SuppressionBanner } from './SuppressionBanner';
import { FightFrameUI } from './ui/FightFrameUI';

const LEAST_HEIGHT = 1560;
const START = { effect: 'res/animation/fx_kaishizhandou.skel', y: 500, stayMs: 700 };
const ART_NAME = { from: 760, to: 658, riseMs: 230, stayMs: 800 };
const FADE_MS = 200;
/** The name of what a mode puts on the frame for the time of its fight. */
const BLOOD_BAR = 'bloodBar';

const { getTime } = SettingManager;

/** The window of a fight: the scene, the round counter, the skip and the speed, and what is told of both sides. */
export class FightFrame extends FightFrameUI {
  readonly eff = this.addChild(new MovieBone()).move(this.width / 2, START.y);

  readonly #left = {
    attributes: new AttributeChanges(this.leftAddList, this.leftRecList),
    passives: new PassiveTexts(this, [this.html0, this.html2]),
  };
  readonly #right = {
    attributes: new AttributeChanges(this.rightAddList, this.rightRecList),
    passives: new PassiveTexts(this, [this.html1, this.html3]),
  };
  readonly #banner = new SuppressionBanner(this);
  #startScope = new RunScope();
  #artScope = new RunScope();
  #scene: GameScene | undefined;

  constructor() {
    super();
    this.eff.mouseEnabled = false;
    this.eff.playEndCallBack = new Handler(this.eff, this.eff.stop, [false], false);
    this.btnJump.visible = this.btnData.visible = !!GameParams.debug;
    this.btnSpeed.on('click', this, this.onClickSpeedChange);
  }

  showScene(scene: GameScene): void {
    this.height = Math.max(LEAST_HEIGHT, stage.height);
    scene.posFix = true;
    this.#scene = this.addChildAt(scene, 0).move(0, (this.height - scene.height) >> 1);
    scene.sceneBG.topLayer.txtLayer = this;
    this.#showSpeed();
    this.visible = true;
  }

  /** Modes without a limit name 1. */
  showRound(round: number, limit: number): void {
    this.fontHuihe.text = limit === 1 ? `第${round}回合` : `第${round}/${limit}回合`;
  }

  /** In how many rounds the battle can be skipped. Below 0 there is nothing to skip. */
  showSkip(rounds: number): void {
    const open = rounds ? '' : '点击此处跳过战斗';
    this.lblClose.text = rounds > 0 ? `${rounds}回合后可跳过战斗` : open;
  }

  /** Announces a battle. */
  play(): void {
    const banner = this.imgStartBg;
    this.#startScope.end();
    const scope = (this.#startScope = new RunScope());
    this.eff.source = START.effect;
    this.eff.play(1);
    Object.assign(banner, { visible: true, alpha: 1 });
    scope.onEnd(() => (banner.visible = false));
    scope.tween(banner, { alpha: 0 }, FADE_MS, { delay: getTime(START.stayMs), complete: () => scope.end() });
  }

  /** Announces a secret art. */
  showGongfaSkillName(skillId: number): void {
    const { from, to, riseMs, stayMs } = ART_NAME;
    const banner = Object.assign(this.addChild(this.skillBg), { y: from, alpha: 1 });
    this.#artScope.end();
    const scope = (this.#artScope = new RunScope());
    const fade = () =>
      scope.tween(banner, { alpha: 0 }, getTime(FADE_MS), { delay: getTime(stayMs), complete: () => scope.end() });
    this.skillName.skin = `res/ui/miFa/skill/${skillId}.png`;
    banner.visible = true;
    scope.onEnd(() => (banner.visible = false));
    scope.tween(banner, { y: to }, getTime(riseMs), { complete: fade });
  }

  /** All that has changed of a side's attributes. What it does not name has worn off. */
  showAttributeVOs(attributes: readonly AttributeEntry[], isLeft: boolean): void {
    (isLeft ? this.#left : this.#right).attributes.show(attributes);
  }

  showPassiveSkill(text: string, isLeft: boolean, sense: Sense): void {
    (isLeft ? this.#left : this.#right).passives.show(text, sense);
  }

  clearLeft(): void {
    this.#left.attributes.show([]);
    this.#left.passives.clear();
  }

  clearRight(): void {
    this.#right.attributes.show([]);
    this.#right.passives.clear();
  }

  /** Makes the banner of a higher rank ready, if there is one, and calls back then. */
  setJunXian(suppression: Suppression | undefined, ready: () => void): void {
    if (suppression) this.#banner.prepare(suppression, ready);
    else ready();
  }

  showJunXian(): void {
    this.#banner.show();
  }

  removeBloodBars(): void {
    for (const bar of this.children.filter(({ name }) => name === BLOOD_BAR)) bar.removeSelf();
  }

  /** Ends what it announces: a battle that is skipped leaves nothing of it above the result. */
  stopAnnouncing(): void {
    this.#banner.remove();
    this.#startScope.end();
    this.#artScope.end();
    this.eff.stop();
  }

  /** Ends all that plays on it. The scene clears itself as it leaves. */
  reset(): void {
    this.clearLeft();
    this.clearRight();
    this.stopAnnouncing();
    this.#scene?.removeSelf();
  }

  onClickSpeedChange(): void {
    if (!FuncOpenManager.getInstance().checkAndShowTips(FunctionConst.FUNCTION_FIGHT_QUICK)) return;
    SettingManager.playSpeed = SettingManager.fightSpeed > 1 ? 1 : 2;
    SettingManager.playsRecording = false;
    applyFightSpeed();
    this.#showSpeed();
    SettingManager.getInst().setData('speed', SettingManager.playSpeed, 1);
  }

  #showSpeed(): void {
    this.btnSpeed.skin = `sceneRes/img_speed${SettingManager.fightSpeed}.png`;
  }
}
