import { anyOf } from '#core/objects/anyOf';
import { loader } from '#engine';
import { inAppShell } from '#launch/appShell';
import { deployment } from '#launch/deployment';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import type { ShareEntry } from '#launch/MiniPlatform';
import { readShareEntries, SHARE_FILE } from '#platform/shareEntries';
import { WXAdpter } from '#platform/WXAdpter';
import type { InvitingPlayersGet_C, InvitingPlayersMain_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { TabFrame4 } from '#ui/frames/TabFrame4';
import { LayerManager } from '#ui/layers/LayerManager';
import { RewardState } from '#ui/rewards/RewardState';
import { BaseModule } from '../base/BaseModule';
import type { TabLabelVO } from '../base/TabLabelVO';
import { InviteConfig, type InviteRow } from './InviteConfig';
import { CLAIMED, stateOf } from './inviteRules';
import { SharedPanel } from './view/SharedPanel';

const { FUNCTION_SHARE: funcId } = FunctionConst;

/** A tab's index is the type of its rewards. */
const TABS = [
  { uiId: UI.UI_SHARE_INVITE, index: 1, labelSkin: 'sharedPanel/img_invate.png', isSelect: true },
  { uiId: UI.UI_SHARE_LEVEL, index: 2, labelSkin: 'sharedPanel/img_leve.png' },
  { uiId: UI.UI_SHARE_RECHARGE, index: 3, labelSkin: 'sharedPanel/img_recharge.png' },
];

const rowsOf = (type: number) => InviteConfig.getInstance().getsubTypeDic(type) ?? [];
const trace = (entry: ShareEntry) => console.info('=====分享参数：', entry);

/** Rewards the player for the friends that he brings. In the app shell it only shares the game. */
export class SharedModule extends BaseModule<TabFrame4> {
  page: SharedPanel | undefined;
  #type = 1;
  #shareList: readonly ShareEntry[] | undefined;

  /** The player may have closed the window when the server confirms his claim. */
  protected override initListeners(): void {
    this.addSocketListener(Cmd.InvitingPlayersGet_C, this.onInvitingPlayersGet_C);
    globalThis.shareComplete = () => {};
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/sharedPanel.json', 'proto/InvitingPlayers.proto'];
    const types = InviteConfig.getInstance().getTypes();
    this.tabLabelDatas = TABS.filter(({ index }) => types.includes(index)).map(tab => ({ ...tab, funcId }));
    this.addOpenWindowIds(funcId);
  }

  protected override onActive(): void {
    this.moduleUI ??= new TabFrame4();
    this.page ??= new SharedPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.InvitingPlayersMain_C, this.onInvitingPlayersMain_C);
    this.keepFresh(this.#askState);
  }

  protected override onChangeUI({ index }: TabLabelVO): void {
    if (!this.moduleUI) return void this.show();
    this.moduleUI.imgTitle.skin = 'sharedPanel/img_title.png';
    this.moduleUI.boxUI.addChild(this.page!).list.scrollTo(0);
    this.#type = index;
    this.#showRows();
  }

  override openWindow(id: number, params?: unknown): void {
    if (!inAppShell()) super.openWindow(id, params);
    else if (this.#shareList) this.getShareObj();
    else void loader.request(SHARE_FILE, 'json').then(() => this.getShareObj());
  }

  /** Has the app shell share the game, with any of its pictures. */
  getShareObj(): ShareEntry {
    const list = (this.#shareList ??= readShareEntries());
    const entry = anyOf(list)!;
    globalThis.callAppMethod?.(
      'share',
      entry.imageUrl,
      deployment.pages.game,
      'Brimlode',
      entry.title,
      GameParams.platform,
    );
    trace(entry);
    return entry;
  }

  /** Only the WeChat mini-game can tell who has invited whom. */
  invite(): void {
    if (!GameGlobal.onWXMini || !globalThis.sdk) return;
    const entry = WXAdpter.getShareObj();
    globalThis.sdk.share?.({ ...entry, imageUrlId: '' });
    trace(entry);
  }

  onInvitingPlayersGet_S({ type, id }: InviteRow): void {
    this.sendOnceEach({ type, id }, Cmd.InvitingPlayersGet_S, Cmd.InvitingPlayersGet_C);
  }

  private onInvitingPlayersMain_C({ mainVO }: InvitingPlayersMain_C): void {
    for (const { type, num, ccVO } of mainVO) {
      rowsOf(type).forEach((row, place) => {
        Object.assign(row, { currPeople: num, state: ccVO[place]?.state ?? row.state });
      });
    }
    this.#showRows();
  }

  private onInvitingPlayersGet_C({ type, id }: InvitingPlayersGet_C): void {
    const row = InviteConfig.getInstance().getMode(type, id);
    if (!row) return;
    row.state = CLAIMED;
    this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, row.rew);
    this.#showRows();
  }

  #showRows(): void {
    if (!this.moduleUI) return;
    const { btnTab, currDatas } = this.moduleUI;
    this.page!.list.array = rowsOf(this.#type);
    currDatas.forEach(({ index }, place) => {
      RedPointUtil.showRedOn(
        btnTab.items[place]!,
        rowsOf(index).some(row => stateOf(row) === RewardState.CLAIMABLE),
      );
    });
  }

  #askState(): void {
    this.askFor({}, Cmd.InvitingPlayersMain_S);
  }
}
