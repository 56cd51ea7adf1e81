/*
 * Drives one squad place through a view it is given, without being a view itself. show draws a
 * hero or an empty place, and a click leads either to training or to choosing. A choice passes the
 * slot checks, then PetTogeterSelect, and ends in askForSlot; this class redraws only when show is
 * called again.
 */
import { GuideID } from '#data/progress/GuideID';
import type { PetInfo } from '#data/roles/PetModeVO';
import type { PointerInfo } from '#engine';
import { askForSlot, checkLeader, checkSlotOpen, isSlotOpen } from '../squad';
import { PetTogeterSelect } from './PetTogeterSelect';
import type { PetBattleItem1UI } from './ui/pet/PetBattleItem1UI';
import type { PetBattleItemUI } from './ui/pet/PetBattleItemUI';

const TITLES = ['main', 'help1', 'help2'];
/** With the number of a slot: the guide that shows how it opens. */
const UNLOCK_GUIDE = 601;

/** A place in the squad, on the large layout or the small one. */
export class PetSlot {
  hero: PetInfo | undefined;

  constructor(
    readonly view: PetBattleItemUI | PetBattleItem1UI,
    private readonly slot: number,
    private readonly train: (hero: PetInfo) => void,
  ) {
    view.name = `${slot}`;
    view.lblTitle.skin = `pet/img_char_${TITLES[slot]}.png`;
    view.on('click', this, this.#onClick);
    this.show(undefined);
  }

  show(hero: PetInfo | undefined): void {
    const { boxAnim, btnAdd, lblLock, sp, plate } = this.view;
    const isOpen = isSlotOpen(this.slot);
    this.hero = hero;
    boxAnim.visible = !!hero;
    btnAdd.visible = !hero;
    btnAdd.skin = isOpen ? 'pet/img_toAdd.png' : 'pet/img_toLock.png';
    lblLock.visible = !isOpen;
    sp.show(hero?.tid ?? 0);
    // Without a hero the plate keeps its last name, unseen because boxAnim around it is hidden.
    if (hero) plate.showHero(hero.tid);
  }

  #onClick({ target }: PointerInfo): void {
    const { btnChange, btnAdd } = this.view;
    // A closed slot goes to #choose wherever it is hit, so that the unlock guide can start there.
    if (!isSlotOpen(this.slot) || btnChange.contains(target) || btnAdd.contains(target)) this.#choose();
    else if (this.hero) this.train(this.hero);
  }

  #choose(): void {
    const { slot } = this;
    // The guide number is a sum: slot 2 gives 601 + 2 = 603.
    if (!checkSlotOpen(slot)) GuideID.trigger(UNLOCK_GUIDE + slot);
    else if (checkLeader(slot))
      PetTogeterSelect.instance.chooseForSlot(slot, this.hero, hero => askForSlot(hero, slot));
  }
}
