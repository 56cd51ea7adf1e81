import { loader, stage, Tween, timers } from '#engine';
import { EditionCfg } from '#launch/EditionCfg';
import type { LoadingBar } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { RELOADING } from './alerts';
import { LOGIN_ATLAS, ROLE_ATLAS } from './atlases';
import type { ScrollPicture } from './ScrollPicture';
import { LoadBar2UI } from './ui/LoadBar2UI';

/** What the bar shows in a state. What is left out stays as it is. */
interface Look {
  status?: string;
  /** The health warning, or tips that change. */
  tip?: 'health' | 'tips' | 'none';
  notice?: true;
  bar?: boolean;
  /** Stands alone on black, with the background picture: the page below is not to be seen. */
  alone?: true;
  from?: number;
  to?: number;
}

/** The player has pressed the start button, and the login server has not answered. */
export const ENTERING = 8;

const WAITING: Look = { tip: 'health', notice: true, bar: true, to: 0.9 };
const LOOKS: Readonly<Record<number, Look>> = {
  2: { tip: 'health', notice: true, bar: false },
  3: { status: '正在进入游戏...', tip: 'tips', bar: true },
  4: { status: '正在检查更新...', bar: true },
  5: { tip: 'tips', bar: true, alone: true, from: 0, to: 1 },
  6: { tip: 'none', alone: true, from: 0, to: 1 },
  7: { alone: true, to: 0.98 },
  [ENTERING]: { status: '正在进入…', tip: 'health', bar: true, from: 0, to: 0.9 },
};

const HEALTH = `
《健康游戏忠告》
抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。
适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。
本游戏适合年满12周岁的用户使用，请您确定已经如实进行实名注册
为了您的健康，请合理控制游戏时间
`.trim();

export const healthWarning = () => (GameParams.isKaifaTest() || GameParams.isPlatform('kz') ? '' : HEALTH);

/** Whatever was lost has come by then, or is lost again. */
const TOLD_MS = 30_000;
const TIP_MS = 5000;
const RUN_MS = 1900;
/** The shine dims and comes back in twice this time. */
const BREATH_MS = 800;
/** So long the bar still covers the main screen, which is drawn for the first time. */
const FAREWELL_MS = 200;
const MARGIN = 15;
const LEAST_HEIGHT = 1280;
const LEAST_WIDTH = 1280;
const MOST_WIDTH = 1640;

/** The loading screen, from the first picture to the main screen of the game. */
export class LoadBar2 extends LoadBar2UI implements LoadingBar {
  readonly loadTips = [
    '藏兵阁挑战可获取强力的装备！',
    '侠客们正在制作干粮。。。',
    '请稍后，精彩武侠世界马上呈现。。',
    '多结交侠客可带来超高的加成哦！',
    '特殊天赋可带来强力属性！！',
    '加入帮会能带来你超乎想象的助力哦！',
    '若无法进入，请尝试清理缓存，仍然异常，请联系客服',
  ];
  /** The picture behind the bar and the login pages. */
  mainBg?: ScrollPicture;
  tipIndex = 0;

  readonly #barMaxWidth = this.progressBar.width;
  #progress = 0;
  /** What the status line says in the present state. */
  #status = '';

  constructor() {
    super();
    this.mouseThrough = true;
    this.progress = 0;
    this.#showBar(false);
    this.btnLogin.clickHandler = () => globalThis.callAppMethod?.('startGame');
    if (GameParams.isPlatform(['qqmini', 'qqminics'])) Object.assign(this.lblTip, { color: '#4a3126', stroke: 0 });
    this.setTipText(healthWarning());
    this.#showNotice();
    this.on('enter', this, this.#follow);
    this.on('leave', this, this.#rest);
  }

  /** How much of the bar is filled: 0 to 1. */
  get progress(): number {
    return this.#progress;
  }
  set progress(value: number) {
    this.#progress = value;
    const width = this.#barMaxWidth * value;
    this.progressBar.clip = { x: 0, y: 0, width, height: this.progressBar.height };
    this.effShine.x = this.progressBar.x + width;
    this.txtPer.text = `${Math.floor(value * 100)}%`;
  }

  show(state = 3): void {
    timers.clear(this, this.#leaveForGood);
    this.visible = true;
    this.graphics.clear();
    this.#showBackground();
    stage.addChild(this);
    this.updateVersion();
    this.#wear(LOOKS[state] ?? WAITING);
  }

  /** With true the bar goes for good, with the pictures of the login pages; with false it waits for the next time. */
  hide(dispose = true): void {
    if (dispose) {
      this.#takeBackground();
      timers.once(FAREWELL_MS, this, this.#leaveForGood);
      return;
    }
    this.visible = false;
    if (this.mainBg) this.mainBg.visible = false;
    this.removeSelf();
  }

  tellLoss(): void {
    this.tell(RELOADING);
  }

  /** Says for a while what holds the start up. */
  tell(obstacle: string): void {
    this.#showStatus(obstacle);
    timers.once(TOLD_MS, this, this.#showStatus, [this.#status]);
  }

  onUpdateProgress(_url = '', per = 1, duration = 1000): void {
    Tween.to(this, { progress: per }, duration);
  }

  onStartUpdate(index: number, total: number, text = ''): void {
    this.#showStatus(`正在为您更新资源（${index}/${total}） ${text}`);
  }

  onCurOneZipProg(percent: number): void {
    this.onUpdateProgress('', percent / 100);
  }

  setTipText(text: string): void {
    this.lblTip.text = text;
  }

  changeTip(): void {
    this.tipIndex = (this.tipIndex + 1) % this.loadTips.length;
    this.setTipText(this.loadTips[this.tipIndex]!);
  }

  updateVersion(): void {
    const { appVersion, codeVer, configVer } = GameParams.h5vars;
    const parts = Object.entries({ app: appVersion, code: codeVer, config: configVer });
    this.txtGameVer.text = parts.flatMap(([name, version]) => (version ? `${name}:${version}` : [])).join(' ');
  }

  #wear({ status = '', tip, notice, bar, alone, from, to }: Look): void {
    timers.clear(this, this.#showStatus);
    this.#status = status;
    this.#showStatus(status);
    if (tip) this.#showTip(tip);
    if (notice) this.#showNotice();
    if (bar !== undefined) this.#showBar(bar);
    // Once the background has gone for good, there is a game below.
    if (alone || !this.mainBg) this.#standAlone();
    if (from !== undefined) this.progress = from;
    if (to !== undefined) this.onUpdateProgress('', to, RUN_MS);
  }

  #showTip(tip: NonNullable<Look['tip']>): void {
    timers.clear(this, this.changeTip);
    this.setTipText(tip === 'health' ? healthWarning() : '');
    if (tip !== 'tips') return;
    this.changeTip();
    timers.loop(TIP_MS, this, this.changeTip);
  }

  #showStatus(status: string): void {
    this.txtBar.text = status;
  }

  /** The publication notice, on its band. */
  #showNotice(): void {
    this.lblVersion.text = EditionCfg.getInfoByPlatform(GameParams.platform);
    this.tipBg.visible = this.lblVersion.text !== '';
  }

  #showBar(shown: boolean): void {
    this.progressBg.visible = shown;
  }

  #showBackground(): void {
    const { mainBg } = this;
    if (!mainBg) return;
    stage.addChildAt(mainBg, 0);
    mainBg.visible = true;
    mainBg.alpha = 1;
    const { loginBgUrl } = EditionCfg;
    if (!loader.held(loginBgUrl, 'image')) mainBg.bgUrls = [loginBgUrl];
  }

  /** Nothing shows between the bar and its background then. */
  #takeBackground(): void {
    if (this.mainBg) this.addChildAt(this.mainBg, 0);
  }

  #standAlone(): void {
    this.#takeBackground();
    const { width, height } = stage;
    this.graphics.rect({ x: (this.width - width) / 2, y: (this.height - height) / 2, width, height }, '#000000');
  }

  #follow(): void {
    stage.on('resize', this, this.#resize);
    this.#resize();
    this.#breathe();
  }

  /** A bar that stands still, since a server takes its time, is not dead. */
  #breathe(): void {
    const { effShine } = this;
    Tween.to(effShine, { alpha: effShine.alpha < 1 ? 1 : 0.3 }, BREATH_MS, { complete: () => this.#breathe() });
  }

  #rest(): void {
    stage.off('resize', this, this.#resize);
    timers.clear(this, this.changeTip);
    timers.clear(this, this.#showStatus);
    Tween.clear(this);
    Tween.clear(this.effShine);
  }

  #resize(): void {
    this.height = Math.max(stage.height, LEAST_HEIGHT);
    this.y = Math.floor((stage.height - this.height) / 2);
    this.bottomBox.width = stage.width;
    const width = Math.min(Math.max(stage.width, LEAST_WIDTH), MOST_WIDTH);
    this.txtGameVer.x = Math.trunc(this.width / 2 + width / 2 - this.txtGameVer.width - MARGIN);
  }

  #leaveForGood(): void {
    this.removeSelf();
    for (const url of [LOGIN_ATLAS, ROLE_ATLAS]) loader.release(url);
    this.mainBg?.dispose();
    this.mainBg = undefined;
  }
}
