import { ItemConfig } from '#data/items/ItemConfig';
import { timers } from '#engine';
import type { GridVO, PropsVO, SelectVO } from '#proto';
import { OptionalGiftCell } from './OptionalGiftCell';
import { OptionalGiftChoseUI } from './ui/OptionalGiftChoseUI';

/** What has been chosen for a slot, if anything. */
export const choiceIn = ({ reward }: GridVO): PropsVO | undefined => (reward?.templateId ? reward : undefined);

/** One stack for each item. */
function merged(stacks: readonly PropsVO[]): PropsVO[] {
  const byItem = new Map<number, PropsVO>();
  for (const stack of stacks) {
    const count = stack.count + (byItem.get(stack.templateId)?.count ?? 0);
    byItem.set(stack.templateId, { ...stack, count });
  }
  return [...byItem.values()];
}

/** Fills the slots of a pack, one after the other. Raises "SubmitSelect" with what is in them, or "CancelSelect". */
export class OptionalGiftChose extends OptionalGiftChoseUI {
  #slots: { readonly candidates: readonly PropsVO[]; item: PropsVO | undefined }[] = [];

  constructor() {
    super();
    this.slotList.cell = this.itemList.cell = OptionalGiftCell;
    this.slotList.selectHandler = () => this.#showSlot();
    this.itemList.selectEnable = false;
    this.itemList.follow(({ item }) => `${this.slotList.selectedIndex} ${item?.templateId}`);
    this.itemList.pickHandler = ({ item }) => this.#pick(item);
    this.btn_ok.clickHandler = () => this.#submit();
    this.btn_cancel.clickHandler = () => this.raise('CancelSelect');
    this.on('leave', this, () => timers.clear(this, this.#advance));
  }

  showSlots(slots: readonly GridVO[], candidates: readonly SelectVO[]): void {
    this.#slots = slots.map(slot => ({
      candidates: merged(candidates.find(({ grid }) => grid === slot.grid)?.reward ?? []),
      item: choiceIn(slot),
    }));
    this.slotList.array = this.#slots;
    this.slotList.intSelectIndex = 0;
    this.#showSlot();
  }

  #showSlot(): void {
    const { candidates = [], item: chosen } = this.#slots[this.slotList.selectedIndex] ?? {};
    const template = chosen && ItemConfig.getInstance().itemVO(chosen.templateId);
    this.itemList.array = candidates.map(item => ({ item, isTicked: item.templateId === chosen?.templateId }));
    this.txt_name.text = template?.name ?? '';
    this.txt_desc.text = template?.describe ?? '';
    this.btn_ok.disabled = !this.#slots.every(({ item }) => item);
  }

  #pick(item: PropsVO | undefined): void {
    this.#slots[this.slotList.selectedIndex]!.item = item;
    this.slotList.refresh();
    this.#showSlot();
    timers.frameOnce(1, this, this.#advance);
  }

  #advance(): void {
    this.slotList.selectedIndex = (this.slotList.selectedIndex + 1) % this.#slots.length;
  }

  #submit(): void {
    const choices = this.#slots.map(({ item }) => item);
    this.raise('SubmitSelect', choices);
  }
}
