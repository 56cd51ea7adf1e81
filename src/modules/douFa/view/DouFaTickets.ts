import { Shortfall } from '#data/bag/Shortfall';
import { DouFaConfig } from '#data/contests/DouFaConfig';
import { TicketBoxUI } from '#modules/contest/view/ui/TicketBoxUI';
import { ClientConst } from '#tables/ClientConst';
import { followBag } from '#ui/items/followBag';
import { showItemIcon } from '#ui/items/showItemIcon';
import { fightItem, heldOf } from '../duelRules';

/** How many tickets the role holds, of how many it may. */
export class DouFaTickets extends TicketBoxUI {
  /** The cap stays what it was when it was first shown. */
  keepsCap = false;

  #cap = 0;

  constructor() {
    super();
    this.btn_add.on('click', this, () => Shortfall.showSource(fightItem().tempId));
    this.on('enter', this, this.#refreshNum);
    followBag(this, () => this.#refreshNum());
  }

  #refreshNum(): void {
    const ticket = fightItem();
    const held = heldOf(ticket);
    if (!this.keepsCap || !this.#cap) this.#cap = DouFaConfig.getInstance().ticketCap;
    showItemIcon(this.icon, ticket);
    this.txt_count.text = `${held}/${this.#cap}`;
    this.txt_count.color = held > 0 ? '#fbf9fa' : ClientConst.RED;
  }
}
