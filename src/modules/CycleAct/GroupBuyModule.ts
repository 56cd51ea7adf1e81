import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type { GroupBuyGet_C, GroupBuyGiftVO, GroupBuyMain_C, PropsVO, RechargeSuccess_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RewardState } from '#ui/rewards/RewardState';
import { GroupBuyPanel } from './view/GroupBuyPanel';

const { CLAIMABLE, CLAIMED } = RewardState;

const reachedIn = (main: GroupBuyMain_C | undefined, id: number) =>
  main?.vos.find(pack => pack.id === id)?.reach.filter(({ statue }) => statue === CLAIMABLE) ?? [];

/** Packs whose buyers all get more, the more of them there are. */
export class GroupBuyModule extends BaseModule<GroupBuyPanel> {
  /** The packs as the server told them last, with what it has confirmed since. */
  mainMesg: GroupBuyMain_C | undefined;
  /** What each claim is to bring. The server may have told the new state by the time that it confirms it. */
  readonly #due = new Map<number, readonly PropsVO[]>();

  protected override initListeners(): void {
    this.addSocketListener(Cmd.GroupBuyMain_C, this.onGroupBuyMain_C);
    this.addSocketListener(Cmd.GroupBuyGet_C, this.onGroupBuyGet_C);
  }

  protected override onInit(): void {
    this.disposeOnClose = false;
    this.UIResUrls = ['res/ui/groupBuy.json', 'proto/GroupBuy.proto'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new GroupBuyPanel(this);
  }

  protected override onOpen(): void {
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.onRechargeSuccess);
    this.keepFresh(this.#askState);
  }

  /** Claims what a pack's buyers have reached, or with 0 the free item. */
  onGroupBuyGet_S(id: number): void {
    const items = id > 0 ? reachedIn(this.mainMesg, id).map(({ prop }) => prop) : [this.mainMesg?.free];
    const due = items.filter(item => !!item);
    if (this.sendOnceEach({ id }, Cmd.GroupBuyGet_S, Cmd.GroupBuyGet_C)) this.#due.set(id, due);
  }

  buy({ id, price }: GroupBuyGiftVO): void {
    this.dispatch(ModuleCommand.RECHARGE_ASK, [RechargeType.GROUP_BUY, id, price]);
  }

  private onGroupBuyMain_C(main: GroupBuyMain_C): void {
    this.mainMesg = main;
    if (this.moduleUI) this.moduleUI.dataSource = main;
  }

  private onGroupBuyGet_C(reply: GroupBuyGet_C): void {
    const main = this.mainMesg;
    if (!main) return;
    // Below 0 it is the free item, too.
    const id = Math.max(reply.id, 0);
    if (id > 0) for (const step of reachedIn(main, id)) step.statue = CLAIMED;
    else main.isGetFree = 1;
    this.onGroupBuyMain_C(main);
    showRewards(this.#due.get(id));
    this.#due.delete(id);
  }

  private onRechargeSuccess({ type, typeId }: RechargeSuccess_C): void {
    const pack = this.mainMesg?.vos.find(({ id }) => id === typeId);
    if (type !== RechargeType.GROUP_BUY || !pack) return;
    pack.count--;
    pack.total++;
    for (const step of pack.reach) if (pack.total >= step.contion && step.statue !== CLAIMED) step.statue = CLAIMABLE;
    showRewards(pack.props);
    this.moduleUI?.showBought(pack);
  }

  #askState(): void {
    this.askFor({}, Cmd.GroupBuyMain_S);
  }
}
