import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type { ShendiaoGetNumReward_C, ShendiaoMain_C, ShendiaoSetNumReward_C, ShendiaoTurn_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { LayerManager } from '#ui/layers/LayerManager';
import { CLAIMED } from './milestoneRules';
import { ShenDiaoPanel } from './view/ShenDiaoPanel';

/** The function of each variant, by its window id. */
const VARIANTS = new Map<number, number>([
  [UI.UI_SHENDIAO_OPEN, F.FUNCTION_SHENDIAO_OPEN],
  [UI.UI_SHENDIAO_MERGE, F.FUNCTION_SHENDIAO_MERGE],
  [UI.UI_SHENDIAO_CYCLE, F.FUNCTION_SHENDIAO_CYCLE],
]);

/** The blessing wheel: some spins a day, and rewards for their number. Its three variants share one window. */
export class ShenDiaoModule extends BaseModule<ShenDiaoPanel> {
  /** The variant that was asked for last. */
  #fid = 0;
  /** Each variant as the server told it last, with what it has confirmed since. */
  readonly #wheels = new Map<number, ShendiaoMain_C>();

  get msg(): ShendiaoMain_C | undefined {
    return this.#wheels.get(this.#fid);
  }

  protected override initListeners(): void {
    this.addSocketListener(Cmd.ShendiaoTurn_C, this.onShendiaoTurn_C);
    this.addSocketListener(Cmd.ShendiaoGetNumReward_C, this.onShendiaoGetNumReward_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/Shendiao.proto', 'res/ui/shenDiao.json'];
    this.addOpenWindowIds(...VARIANTS.keys(), ...VARIANTS.values());
  }

  protected override onActive(): void {
    this.moduleUI ??= new ShenDiaoPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.ShendiaoMain_C, this.onShendiaoMain_C);
    this.addSocketListener(Cmd.ShendiaoSetNumReward_C, this.onShendiaoSetNumReward_C);
    this.keepFresh(this.onShendiaoMain_S);
  }

  /** Only the window ids open it, and asking again does not close it. */
  override openWindow(id: number): void {
    const fid = VARIANTS.get(id);
    if (!fid) return;
    const switches = this.isPop && fid !== this.#fid;
    this.#fid = fid;
    if (switches) this.onShendiaoMain_S();
    this.show();
  }

  onShendiaoMain_S(): void {
    this.askFor({ fid: this.#fid }, Cmd.ShendiaoMain_S);
  }

  onShendiaoTurn_S(): boolean {
    return this.sendOnce({ fid: this.#fid }, Cmd.ShendiaoTurn_S, Cmd.ShendiaoTurn_C);
  }

  onShendiaoSetNumReward_S(num: number, index: number): void {
    this.sendSocketMessage({ fid: this.#fid, num, index }, Cmd.ShendiaoSetNumReward_S);
  }

  onShendiaoGetNumReward_S(num: number): void {
    this.sendOnceEach({ fid: this.#fid, num }, Cmd.ShendiaoGetNumReward_S, Cmd.ShendiaoGetNumReward_C);
  }

  private onShendiaoMain_C(wheel: ShendiaoMain_C): void {
    wheel.numList = [...wheel.numList].sort((a, b) => a.num - b.num);
    wheel.rewards = [...wheel.rewards].sort((a, b) => a.index - b.index);
    this.#wheels.set(wheel.fid, wheel);
    if (wheel === this.msg) this.moduleUI!.showInfo(wheel);
  }

  private onShendiaoTurn_C({ fid, tnum, gnum, remainTime, reward }: ShendiaoTurn_C): void {
    const panel = this.moduleUI!;
    const wheel = this.#wheels.get(fid);
    const showPrize = () => showRewards(reward?.item && [reward.item]);
    if (!wheel || wheel !== this.msg) {
      panel.lock.stopWaiting();
      showPrize();
      return;
    }
    // A prize that is not on the wheel takes the first slot, so that the pointer shows what was won.
    const found = wheel.rewards.findIndex(({ id }) => id === reward?.id);
    const place = Math.max(found, 0);
    if (reward) wheel.rewards[place] = reward;
    Object.assign(wheel, { tnum, gnum, remainTime });
    panel.playSpin(wheel, place, showPrize);
  }

  private onShendiaoSetNumReward_C({ fid, num, vo }: ShendiaoSetNumReward_C): void {
    const wheel = this.#wheels.get(fid);
    if (!wheel || !vo) return;
    wheel.numList = wheel.numList.map(milestone => (milestone.num === num ? vo : milestone));
    this.moduleUI!.refresh(false);
  }

  private onShendiaoGetNumReward_C({ fid, num }: ShendiaoGetNumReward_C): void {
    const claimed = this.#wheels.get(fid)?.numList.filter(one => one.num === num) ?? [];
    for (const milestone of claimed) milestone.state = CLAIMED;
    showRewards(claimed.flatMap(({ selItem }) => selItem ?? []));
    this.moduleUI!.refresh(true);
  }
}
