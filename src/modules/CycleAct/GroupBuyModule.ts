import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type { GroupBuyGet_C, GroupBuyGiftVO, GroupBuyMain_C, PropsVO, RechargeSuccess_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RewardState } from '#ui/rewards/RewardState';
import { GroupBuyPanel } from './view/GroupBuyPanel';

const { CLAIMABLE, CLAIMED } = RewardState;

function takeFree(main: GroupBuyMain_C): PropsVO[] {
  if (main.isGetFree === 1) return [];
  main.isGetFree = 1;
  return main.free ? [main.free] : [];
}

function takeReached({ vos }: GroupBuyMain_C, id: number): PropsVO[] {
  const reached = vos.find(pack => pack.id === id)?.reach.filter(({ statue }) => statue === CLAIMABLE) ?? [];
  for (const step of reached) step.statue = CLAIMED;
  return reached.flatMap(({ prop }) => prop ?? []);
}

/** Packs whose buyers all get more, the more of them there are. */
export class GroupBuyModule extends BaseModule<GroupBuyPanel> {
  /** The packs as the server told them last, with what it has confirmed since. */
  mainMesg: GroupBuyMain_C | undefined;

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
    this.sendOnce({ id }, Cmd.GroupBuyGet_S, Cmd.GroupBuyGet_C);
  }

  buy({ id, price }: GroupBuyGiftVO): void {
    this.dispatch(ModuleCommand.RECHARGE_ASK, [RechargeType.GROUP_BUY, id, price]);
  }

  private onGroupBuyMain_C(main: GroupBuyMain_C): void {
    this.mainMesg = main;
    if (this.moduleUI) this.moduleUI.dataSource = main;
  }

  private onGroupBuyGet_C({ id }: GroupBuyGet_C): void {
    const main = this.mainMesg;
    if (!main) return;
    const gained = id > 0 ? takeReached(main, id) : takeFree(main);
    this.onGroupBuyMain_C(main);
    showRewards(gained);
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
