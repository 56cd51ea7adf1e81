import { DebugLog } from '#core/DebugLog';
import { log } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { TimeUtil } from '#core/text/TimeUtil';
import { clock, localStore, stage, timers } from '#engine';
import { GameParams } from '#launch/GameParams';
import { GlobalFlags } from '#tables/GlobalFlags';
import { MiniLoading } from '#ui/messages/MiniLoading';

const OPENING_MS = 10_000;
/** An attempt that has lasted so long may give way to a new one. */
const PATIENCE_MS = 5000;

/** Attempts to open the link. Each new one gets a connection of its own, which takes over all handlers. */
export class Reconnect {
  #isOpening = false;
  #startedAt = 0;
  /** A fight hides the layers of windows, and stands still without a link. So this one is over everything. */
  #circle: MiniLoading | undefined;

  constructor(private readonly onTimeOut: () => void) {}

  /** How long ago the last attempt began. */
  get age(): number {
    return clock.steady() - this.#startedAt;
  }

  open(): void {
    this.#startedAt = clock.steady();
    this.#isOpening = true;
    timers.once(OPENING_MS, this, this.#giveUp);
    Connection.getInstance().startConnect(GameParams.host, GameParams.port, GameParams.address);
  }

  /** The attempt has come to its end, well or not. */
  end(): void {
    this.#isOpening = false;
    timers.clear(this, this.#giveUp);
  }

  /** The player waits for the link, or for a login that takes long. */
  showCircle(): void {
    this.#circle ??= new MiniLoading();
    this.#circle.show('服务器连接中', stage);
  }

  /** The player waits no longer. */
  hideCircle(): void {
    this.#circle?.hide();
  }

  /** Opens the link anew, unless an attempt is under way that is still young. */
  openAnew(force: boolean): void {
    if (this.#isOpening && this.age <= PATIENCE_MS && !force) return;
    this.replaceConnection();
    GlobalFlags.reconnectNum++;
    this.open();
    this.showCircle();
    log('socket', `${GlobalFlags.reconnectNum}正在尝试重现连接服务器${TimeUtil.getClientTime()}`);
  }

  replaceConnection(): void {
    const next = new Connection();
    next.wqShareData = GameParams.debugMode && !!localStore.get(DebugLog.testerKey);
    Connection.changeSocket(next);
  }

  #giveUp(): void {
    console.warn(`socket连接超时${TimeUtil.getClientTime()}`);
    this.end();
    this.onTimeOut();
  }
}
