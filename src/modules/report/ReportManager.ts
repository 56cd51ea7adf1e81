import { single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { GameData } from '#data/GameData';
import { timers } from '#engine';
import { inAppShell } from '#launch/appShell';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { channelAccountId, logToChannel } from '#launch/reporters';
import { leaveGame } from '#modules/connection/leaveGame';
import { isRecord, readRecord } from '#platform/readRecord';
import type { RechargeSuccess_C } from '#proto';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { PlatformConst } from '#tables/PlatformConst';
import { type FightOutcome, fightEvent } from './fightEvents';
import { reportDouyinPurchase, reportHostPurchase, reportWechatPurchase } from './purchaseReports';
import { channelRole, newReportObj, newShellReportObj, ShellReport, tellShell } from './reportRecords';
import { SuperProperties } from './SuperProperties';

const EVENT_MS = 10;
/** The channel's time for its logout, before the page goes. */
const LOGOUT_MS = 1200;

/** Reporters are other people's code: what fails there must not stop the game. */
function guarded(report: () => void): void {
  try {
    report();
  } catch (fault) {
    console.warn(fault);
  }
}

const hasChannelReports = () => GameGlobal.onWXMini || GameGlobal.onTTMini;

/** Tells the outside what the player does: analytics, the page, the app shell, the publisher's channel. All are optional. */
export class ReportManager {
  static getInstance(): ReportManager {
    return single(ReportManager);
  }

  /** Counts something that the player did, once the caller's work is done. */
  static event(name: string, properties: object = {}): void {
    if (!globalThis.analytics && !GameParams.debug) return;
    const manager = ReportManager.getInstance();
    manager.#events.push([name, properties]);
    if (!timers.has(manager, manager.sendEvents)) timers.once(EVENT_MS, manager, manager.sendEvents);
  }

  readonly #events: [name: string, properties: object][] = [];
  readonly #superProperties = new SuperProperties();

  constructor() {
    if (!globalThis.analytics) return;
    const properties = this.#superProperties;
    DispatchManager.addEventListener(ModuleCommand.BAG_ITEM_CHANGE_EVENT, properties.onBagChange, properties);
    DispatchManager.addEventListener(ModuleCommand.OPEN_VICTORY, this.onFightResult, this);
  }

  /** A login, or the creation of a role, was asked for. */
  startLogin(): void {
    guarded(() => logToChannel('420000::GAME_CLIENT_LOGIN_START', '游戏客户端开始请求登录游戏服'));
  }

  onEnterGame(): void {
    guarded(() => {
      if (inAppShell()) tellShell(newShellReportObj(ShellReport.entered));
      else globalThis.wqreportEnterGame?.(newReportObj());
    });
    if (GameParams.platform === PlatformConst.PF_DROVALK) this.#askRegion();
  }

  /** A role that was there before has entered. */
  onReportLogin(): void {
    if (globalThis.isCreate) return;
    guarded(() => {
      logToChannel('450000::GAME_CLIENT_LOGIN_SUCCESS', '游戏客户端登录成功');
      if (hasChannelReports()) this.#uploadRoleInfo('LOGIN_GAME');
      else globalThis.wqreportLogin?.(newReportObj());
      if (GameGlobal.onWXMini) globalThis.attribution?.loggedIn?.(GameParams.userName, {});
    });
  }

  onReportCreateRole(): void {
    guarded(() => {
      logToChannel('450001::GAME_CLIENT_CREATING_A_ROLE', '游戏客户端创角成功');
      globalThis.playerAnalytics?.registerEvent?.();
      if (inAppShell()) return tellShell(newShellReportObj(ShellReport.created));
      if (hasChannelReports()) this.#uploadRoleInfo('CREATE_ROLE');
      else globalThis.wqreportCreate?.(newReportObj());
      if (GameGlobal.onWXMini) globalThis.attribution?.register?.(GameParams.userName);
    });
  }

  onLevelUp(level: number): void {
    guarded(() => {
      if (inAppShell()) tellShell(newShellReportObj(ShellReport.levelUp));
      else if (globalThis.wqreportLevelUp) globalThis.wqreportLevelUp({ ...newReportObj(), level });
      else if (hasChannelReports()) this.#uploadRoleInfo('LEVEL_UP');
    });
  }

  wqPayReport(success: RechargeSuccess_C, productname: string): void {
    const { orderId, type, typeId, money, xy, totalRmb, source, isFirst } = success;
    const purchase = { orderId, type, typeId, money, xy, totalRmb, source, isFirst, productname };
    guarded(() => {
      if (GameGlobal.onTTMini) reportDouyinPurchase(purchase);
      else if (GameGlobal.onWXMini) this.#track('PAIDFromServer', reportWechatPurchase(purchase));
      else reportHostPurchase(purchase);
    });
  }

  onExitGame(): void {
    if (inAppShell()) guarded(() => tellShell(newShellReportObj(ShellReport.exit)));
  }

  /** Logs the account out at the host. The game does not go on. */
  onLogout(): void {
    const { swan, onWXMini, onTTMini } = GameGlobal;
    guarded(() => {
      if (globalThis.wqreportLogout) return globalThis.wqreportLogout(newReportObj());
      if (onWXMini) return swan?.restartMiniProgram?.({});
      if (onTTMini) return swan?.restartMiniProgramSync?.();
      if (!globalThis.sdk) return this.reloadGame();
      // The game's own timers rest once the link is closed.
      timers.once(LOGOUT_MS, this, this.reloadGame);
      globalThis.sdk.logout?.();
    });
  }

  private reloadGame(): void {
    leaveGame();
  }

  private sendEvents(): void {
    const { analytics } = globalThis;
    for (const [name, properties] of this.#events.splice(0)) {
      guarded(() => {
        if (!analytics) return console.info(name, JSON.stringify(properties));
        analytics.setSuperProperties?.(this.#superProperties.take());
        analytics.track?.(name, properties);
      });
    }
  }

  private onFightResult(outcome: FightOutcome): void {
    guarded(() => {
      const event = fightEvent(outcome);
      if (event) ReportManager.event(...event);
    });
  }

  /** An event that only the reporter gets, never the console. */
  #track(name: string, properties?: object): void {
    if (globalThis.analytics) ReportManager.event(name, properties);
  }

  #uploadRoleInfo(type: 'CREATE_ROLE' | 'LOGIN_GAME' | 'LEVEL_UP'): void {
    const { sdk, analytics } = globalThis;
    if (!sdk) return;
    const { name, level } = GameData.roleVO;
    if (type === 'CREATE_ROLE') {
      sdk.register?.({ accountId: channelAccountId(), extendParams: {} });
      this.#track('register');
    } else if (type === 'LOGIN_GAME') {
      analytics?.setUserProperties?.({ game_user_id: `${GameData.roleUUID}`, last_login: TimeUtil.toLocalISOString() });
      this.#track('login');
    } else {
      this.#track('role_levelup', { role_upgrade_level: level });
    }
    sdk.uploadRoleInfo?.({
      type,
      ...channelRole(),
      areaName: '1区',
      serverName: GameParams.serverName,
      roleName: name,
      roleLevel: `${level}`,
    });
  }

  /** One portal shows the region from which its players come. */
  #askRegion(): void {
    const fields = Object.entries({
      username: GameParams.userName,
      role_id: GameData.roleUUID ?? '',
      ip: GameParams.ip,
    });
    const query = fields.map(([key, value]) => `${key}=${encodeURIComponent(value)}`).join('&');
    GameGlobal.httpLoad(`${GameParams.loginUrl}MIRSEK/ipselect.php?${query}`, '', reply => {
      const { code, data } = readRecord(reply) ?? {};
      if (Number(code) === 1 && isRecord(data)) GlobalFlags.ipAddress = `${data.region ?? ''}`;
    });
  }
}
