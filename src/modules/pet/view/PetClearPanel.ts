import { notice1 } from '#core/globals';
import { Shortfall } from '#data/bag/Shortfall';
import { ItemConfig } from '#data/items/ItemConfig';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { Button } from '#engine';
import type { PetClearModule } from '../PetClearModule';
import { hasSecondRow, showExtraAttributes } from './parts/extraAttributes';
import { PetClearPanelUI } from './ui/pet/PetClearPanelUI';

/** The extra attributes of a hero, with a lock under each that keeps it through a reroll. */
export class PetClearPanel extends PetClearPanelUI {
  readonly locks = [...this.boxLock1.children, ...this.boxLock2.children] as Button[];

  /** The places that are locked, from 0. */
  readonly #locked = new Set<number>();

  constructor(private readonly module: PetClearModule) {
    super();
    this.banner.imgStage.skin = 'res/ui/pet/img_clearBg.jpg';
    this.banner.browseHandler = hero => module.select(hero);
    for (const [place, lock] of this.locks.entries()) lock.on('click', this, () => this.#toggle(place));
    this.btnClear.on('click', this, this.#reroll);
  }

  protected override onData(): void {
    const hero = this.dataSource;
    this.banner.show(hero);
    showExtraAttributes(this, hero);
    this.boxLock1.y = this.boxLock2.y - this.itemBox2.y + this.itemBox1.y;
    this.boxLock2.visible = hasSecondRow(hero);
    for (const [place, lock] of this.locks.entries()) lock.disabled = !hero.extAttrs[place];
    this.rerollCost.dataSource = ItemConfig.getInstance().getItemVoByStr(
      PetDataManager.getInstance().petBase.xlConsume,
    );
    this.#locked.clear();
    this.#showLocks();
  }

  #toggle(place: number): void {
    if (!this.#locked.delete(place)) {
      if (this.#locked.size < this.dataSource.extAttrs.length - 1) this.#locked.add(place);
      else notice1('至少保留一个可洗炼的属性');
    }
    this.#showLocks();
  }

  #showLocks(): void {
    for (const [place, lock] of this.locks.entries()) {
      lock.skin = this.#locked.has(place) ? 'pet/btn_clearUnlock.png' : 'pet/btn_clearLock.png';
    }
    if (!this.#locked.size) {
      this.lockCost.removeSelf();
      return;
    }
    const cost = ItemConfig.getInstance().getItemVoByStr(PetDataManager.getInstance().petBase.lockConsume);
    this.boxCost.addChild(this.lockCost).dataSource = Object.assign(cost, {
      needNum: cost.needNum * this.#locked.size,
    });
  }

  #reroll(): void {
    const hero = this.dataSource;
    const lockedIds = hero.extAttrs.filter((_, place) => this.#locked.has(place)).map(({ id }) => id);
    const short = [this.rerollCost, ...(lockedIds.length ? [this.lockCost] : [])].find(({ enough }) => !enough);
    if (short) Shortfall.showSource(short.dataSource?.tempId ?? 0);
    else this.module.reroll(hero, lockedIds);
  }
}
