import { catalogText, notice1 } from '#core/globals';
import { TimeUtil } from '#core/text/TimeUtil';
import { DongTianData } from '#data/home/DongTianData';
import { ItemConfig } from '#data/items/ItemConfig';
import { GuideID } from '#data/progress/GuideID';
import type { DongtianRemainTime_C, DTTreasureVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { showItemIcon } from '#ui/items/showItemIcon';
import { SingleAlert } from '#ui/messages/SingleAlert';
import type { DongTianModule } from '../DongTianModule';
import { isInvolved, isMe, isSameSlot, ownWorkersAt, sidesOf, treasureOf } from '../landRules';
import { WorkerChoice } from '../WorkerChoice';
import { DongTianZiYuanInfoUI } from './ui/DongTianZiYuanInfoUI';

const Text = { ROBS_ANOTHER: 7020701, RECALL_SPECIAL: 7020707, NO_TIME: 7020708 };
const PLAIN = '#2d3f48';

/** One treasure: who pulls at it, how many workers the player sends, and how long they would take. */
export class DongTianZiYuanInfo extends DongTianZiYuanInfoUI {
  readonly #question = new SingleAlert();
  #choice: WorkerChoice | undefined;

  constructor(private readonly module: DongTianModule) {
    super();
    this.btn_more.on('click', this, () => this.#choice?.add() && this.#askTime());
    this.btn_less.on('click', this, () => this.#choice?.remove() && this.#askTime());
    this.btn_get.on('click', this, this.#collect);
    this.btn_back.on('click', this, this.#askRecall);
    this.txt_time.format = seconds => `收集时间：${TimeUtil.getTime0(seconds)}`;
    this.txt_time.endHandler = () => module.endEstimate(this.dataSource);
    for (const id of [GuideID.ID20, GuideID.ID26]) GuideID.regiestUI(id, this.btn_get);
    this.on('leave', this, this.#leave);
  }

  /** Only the answer to the last question counts. */
  setTime(estimate: DongtianRemainTime_C): void {
    const [slot, choice] = [this.dataSource, this.#choice];
    if (!choice || !isSameSlot(slot, estimate) || estimate.fuwaNum !== this.#asked) return;
    this.txt_count.text = `${choice.shown}/${choice.limit}`;
    this.txt_count.color = choice.hasNobody ? ClientConst.RED : PLAIN;

    const { remainTime } = estimate;
    if (this.#robsAnother) this.#say(catalogText(Text.ROBS_ANOTHER));
    else if (remainTime <= 0) this.#say(catalogText(Text.NO_TIME));
    else if (ownWorkersAt(slot) > 0) this.txt_time.countDown(remainTime);
    else this.#say(this.txt_time.format(remainTime));
  }

  protected override onData(): void {
    const slot = this.dataSource;
    const item = treasureOf(slot);
    this.#choice = new WorkerChoice(slot);
    this.grid.show(item?.tempId, slot.level);
    this.txt_item.text = item?.name ?? '';
    ItemConfig.colorName(this.txt_item, item?.quality ?? 0);
    showItemIcon(this.icon, item);
    this.txt_stock.text = `${slot.item?.count ?? 0}`;
    this.txt_limit.text = `上限${this.#choice.limit}`;
    this.btn_back.visible = ownWorkersAt(slot) > 0;
    this.btn_get.label = !isMe(slot.userId) && slot.myFuwaNum > 0 ? '抢 夺' : '收 集';
    this.txt_count.text = '';
    this.#say('');
    this.#showSides(slot);
    this.#askTime();
  }

  get #asked(): number {
    return Math.max(1, this.#choice?.count ?? 0);
  }

  /** One may rob only one treasure of a land at a time. */
  get #robsAnother(): boolean {
    const slots = DongTianData.getInstance()._nowMsg?.list ?? [];
    const robbed = slots.filter(({ userId, robUserId }) => !isMe(userId) && isMe(robUserId)).at(-1);
    return !!robbed && robbed.index !== this.dataSource.index;
  }

  #showSides(slot: DTTreasureVO): void {
    const { near, far } = sidesOf(slot);
    this.rivalBox.visible = far.workers > 0;
    this.noRival.visible = !this.rivalBox.visible;
    this.txt_noRival.text = isMe(slot.userId) ? '无人搜集' : '仅限主人搜集';
    this.head.show(far.head);
    this.txt_name.text = far.name;
    this.txt_num2.text = `${far.workers}`;
    this.ownBox.visible = ownWorkersAt(slot) > 0;
    this.noOwn.visible = near.workers === 0;
    this.imgNoOwn.skin = `dongTian/img_role${isMe(slot.robUserId) ? 7 : 6}.png`;
    this.txt_num1.text = `${near.workers}`;
  }

  #say(text: string): void {
    this.txt_time.stop();
    this.txt_time.text = text;
  }

  #askTime(): void {
    this.module.askTime(this.dataSource, this.#asked);
  }

  #collect(): void {
    const [slot, count] = [this.dataSource, this.#choice?.count ?? 0];
    if (!isInvolved(slot) && slot.specialTime > 0 && count > 0) notice1('该物品为特殊物品，仅限主人采集');
    else this.module.sendWorkers(slot, count);
  }

  #askRecall(): void {
    const slot = this.dataSource;
    const recall = () => this.module.recall(slot);
    if (slot.specialTime > 0) this.#question.show(catalogText(Text.RECALL_SPECIAL), { yesHandler: recall });
    else recall();
  }

  #leave(): void {
    this.txt_time.stop();
    this.#question.close();
  }
}
