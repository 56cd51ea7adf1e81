import { escapeMarkup, Handler, loader, stage, timers } from '#engine';
import { inAppShell } from '#launch/appShell';
import { EditionCfg } from '#launch/EditionCfg';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { LoginServer, type ServerRecord } from '#launch/LoginServer';
import { MainVersion } from '#launch/MainVersion';
import { Retry } from '#launch/Retry';
import { reasonIn } from '#platform/readRecord';
import { startAnew } from '#platform/startAnew';
import { AnnouncePage } from './AnnouncePage';
import { LOST } from './alerts';
import { answerOf } from './answerOf';
import { Countdown } from './Countdown';
import { CONSENT, hasAgreed, keepConsent, PRIVACY_GUIDE } from './consent';
import { DocumentReader } from './DocumentReader';
import { OverlayMask } from './OverlayMask';
import { ABOVE_ALL } from './Prompt';
import { type ServerList, ServiceListPage } from './ServiceListPage';
import { stateIcon } from './serverStates';
import { TestFields } from './TestFields';
import { LoginPageUI } from './ui/LoginPageUI';

const LEAST_HEIGHT = 1280;
const START_SECONDS = 5;
const LOGOUT_MS = 1000;
const MINUTE_MS = 60_000;

/** Editions with few documents; new players get an explanation there. */
const GUIDED = ['714093_714094', 'qqmini', 'qqminics'];
const OVERSEAS = ['kz', 'kzTest'];
/** Starts by itself when the page is shown. */
const STARTS_AT_ONCE = 'vorp2wxcs_tiss';
/** Start by themselves when the player has closed what lay over the page. */
const START_AFTER_USE = ['plemt', 'PLEMT'];

const leaveMiniGame = () => GameGlobal.swan?.exitMiniProgram?.({});

const ASKS_CONSENT = '请先同意服务协议和隐私政策';
/** Round the box of the terms: away from the start button above. To its right it reaches to the first link. */
const FINGER_ROOM = { x: -50, y: -14, height: 88 };

/** Where the player agrees to the terms, chooses a server and starts. Raises "startGame" with the server. */
export class LoginPage extends LoginPageUI {
  /** For whom it was made. Another account has not agreed to anything here. */
  readonly account = GameParams.userName;
  selectedServerData?: ServerRecord;
  /** Why a server cannot be entered, by its status. */
  serviceTip: Readonly<Record<string, string>> = { 2: '服务器维护中', 5: '服务器已关闭，后续开服请留意公告' };

  readonly #countdown = new Countdown(this.timeText, () => this.#startAlone());
  readonly #mask = new OverlayMask();
  readonly #documents = new DocumentReader(this.#mask);
  readonly #fields = new TestFields(this);
  /** Asks for the servers once more. Only who looks at the list is offered that. */
  #serversAgain?: Retry;
  #serviceList?: ServiceListPage;
  #announce?: AnnouncePage;

  constructor() {
    super();
    this.txtAgree.text = CONSENT.full;
    this.#bindButtons();
    this.#mask.on('enter', this.#countdown, this.#countdown.stop);
    this.#mask.on('enter', GameGlobal, GameGlobal.hideNotice);
    this.#mask.on('leave', this, this.#overlaysClosed);
    this.on('enter', this, this.#shown);
    this.on('leave', this, this.#hidden);
    void this.#askServiceTip();
  }

  onSelectedServer(server: ServerRecord): void {
    this.selectedServerData = server;
    this.lblServerName.text = server.name;
    this.imgState.skin = stateIcon(server.status, 'weiArea');
  }

  /** While it holds, the page takes no taps: the server that it showed is the one that is entered. */
  set isStarting(starts: boolean) {
    this.boxLogin.visible = !starts;
    this.mouseEnabled = !starts;
  }

  /** Starts, or tells the player what stands against it. */
  onStartEnterGame(): void {
    // What stood against the last try would otherwise follow the player into the game.
    GameGlobal.hideNotice();
    if (!this.chk.selected) return void GameGlobal.showAlert(ASKS_CONSENT);
    this.#countdown.stop();
    this.#fields.take();
    // The account may have been typed after the tick.
    keepConsent(true);
    const obstacle = this.#obstacle();
    if (obstacle) GameGlobal.showAlert(obstacle);
    else this.raise('startGame', this.selectedServerData);
  }

  onOpenServiceList(): void {
    this.#serviceList ??= new ServiceListPage()
      .on('selectServer', this, this.onSelectedServer)
      .on('close', this.#mask, this.#mask.close)
      .on('leave', this, () => this.#serversAgain && GameGlobal.hideAlert(this.#serversAgain));
    this.#mask.show(this.#serviceList);
    void this.#askServers();
  }

  onOpenAnnounce(): void {
    this.#announce ??= new AnnouncePage().on('close', this.#mask, this.#mask.close);
    this.#mask.show(this.#announce);
  }

  /** Takes the page off for good, with all that lies over it. */
  dispose(): void {
    const logo = this.imgLogo.skin;
    this.#mask.destroy();
    this.destroy();
    this.#countdown.stop();
    loader.release(logo);
  }

  #bindButtons(): void {
    this.btnStart.clickHandler = () => this.onStartEnterGame();
    this.dropServiceList.on('click', this, this.onOpenServiceList);
    this.btnAnnounce.clickHandler = () => this.onOpenAnnounce();
    this.iconAge.clickHandler = () => this.#documents.showAgeTip();
    this.chk.clickHandler = () => this.#consentChanged();
    this.btnClear.visible = GameGlobal.onMiniGame;
    this.btnClear.clickHandler = () => GameGlobal.onClearCache?.();
    this.btnChange.visible = inAppShell();
    this.btnChange.clickHandler = () => this.#changeAccount();
    if (!GameParams.isKaifaTest()) this.txtAgree.on('link', this.#documents, this.#documents.show);
  }

  /** The words before the links belong to the box. */
  #shareConsentLine(): void {
    const { chk, txtAgree } = this;
    const links = txtAgree.fragments.find(({ piece }) => piece.href)?.x ?? 0;
    chk.hitArea = { ...FINGER_ROOM, width: txtAgree.x + links - chk.x - FINGER_ROOM.x };
    txtAgree.hitArea = { x: links, y: 0, width: txtAgree.width - links, height: txtAgree.height };
  }

  #consentChanged(): void {
    keepConsent(this.chk.selected);
    if (this.chk.selected) GameGlobal.hideNotice();
  }

  /** As markup. */
  #obstacle(): string | undefined {
    const server = this.selectedServerData;
    if (!GameParams.userName) return '请输入一个账号';
    if (!server) return '服务器信息为空，网络或服务器异常';
    const refusal = this.serviceTip[server.status];
    return refusal && escapeMarkup(server.name + refusal);
  }

  #startAlone(): void {
    this.chk.selected = true;
    this.onStartEnterGame();
  }

  #shown(): void {
    stage.on('resize', this, this.#resize);
    this.#resize();
    this.imgLogo.skin = EditionCfg.getLogoSkin(GameParams.platform);
    this.imgBg.skin = globalThis.pc_big_bg ? EditionCfg.USUAL_BG : EditionCfg.loginBgUrl;
    this.#askConsent();
    GameGlobal.swan?.requirePrivacyAuthorize?.({ fail: leaveMiniGame });
  }

  #hidden(): void {
    stage.off('resize', this, this.#resize);
    this.#countdown.stop();
  }

  #resize(): void {
    this.height = Math.max(stage.height, LEAST_HEIGHT);
  }

  #askConsent(): void {
    this.chk.selected = !GameParams.isCreate && hasAgreed();
    if (GameParams.isPlatform(STARTS_AT_ONCE)) {
      this.chk.selected = true;
      this.#countdown.start(START_SECONDS);
    }
    if (GameParams.isPlatform(GUIDED)) this.#guide();
    if (GameParams.isPlatform(OVERSEAS)) {
      this.txtAgree.text = CONSENT.privacy;
      this.chk.selected = true;
      this.chk.visible = this.iconAge.visible = false;
    }
    this.#shareConsentLine();
  }

  #guide(): void {
    const isTrial = Boolean(globalThis.isWXTrial);
    Object.assign(this.txtAgree, { text: CONSENT.short, color: '#4a3126' });
    this.imgAgree.skin = 'selectService/agreeBgLight.png';
    if (!isTrial) this.chk.selected = true;
    if (GameParams.isCreate) this.#explainPrivacy();
    else if (isTrial) this.onOpenAnnounce();
  }

  #explainPrivacy(): void {
    const agree = () => {
      this.chk.selected = true;
      this.onOpenAnnounce();
    };
    // What the question leads to is read above it.
    const documents = new DocumentReader(Object.assign(new OverlayMask(), { zOrder: ABOVE_ALL + 1 }));
    const yes = new Handler(null, agree, ['同 意']);
    const no = new Handler(null, leaveMiniGame, ['拒 绝']);
    GameGlobal.showAlert(PRIVACY_GUIDE, yes, no, true).on('link', documents, documents.show);
    // Another account is asked on a page of its own.
    this.once('leave', this, () => GameGlobal.hideAlert(yes));
  }

  #overlaysClosed(): void {
    if (GameParams.isPlatform(START_AFTER_USE)) this.#countdown.start(START_SECONDS);
  }

  async #askServers(tries = 0): Promise<void> {
    const page = this.#serviceList!;
    page.tell('加载中，请稍候...');
    const reply = await answerOf<ServerList>(LoginServer.serverList);
    if (reply?.servers) {
      page.dataProvider = reply;
      return;
    }
    const complaint = reply === undefined ? LOST : reasonIn(reply) || '[serverList请求服务器列表返回出错]';
    page.tell(complaint);
    if (!page.onStage) return;
    this.#serversAgain = new Retry(() => this.#askServers(tries + 1), tries);
    GameGlobal.showAlert(escapeMarkup(complaint), this.#serversAgain, new Handler(null, () => {}, ['返 回']));
  }

  /** Whoever runs the servers may put the refusals otherwise. Caches on the way keep the file for a minute at most. */
  async #askServiceTip(): Promise<void> {
    const url = `${MainVersion.ROOT_URL}login/serviceTip.json?${Math.floor(Date.now() / MINUTE_MS)}`;
    const tips = await answerOf<Record<string, string>>(({ onReply, onFail }) =>
      GameGlobal.httpLoad(url, '', onReply, onFail),
    );
    if (!tips) return console.warn('login/serviceTip.json格式错误');
    const { 2: maintained, 5: closed } = this.serviceTip;
    this.serviceTip = { 2: String(tips[2] || maintained), 5: String(tips[5] || closed) };
  }

  #changeAccount(): void {
    globalThis.callAppMethod?.('sdklogout');
    timers.once(LOGOUT_MS, this, startAnew);
  }
}
