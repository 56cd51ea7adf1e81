import type { MallGoods } from '#data/bag/MallConfig';
import { Shortfall } from '#data/bag/Shortfall';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import type { DisplayNode } from '#engine';
import { Question } from './Question';

export interface PurchaseRules {
  /** The `TimeLimitPackType` of the limited gift that is offered first. */
  readonly gift: number;
  /** The question, as rich text. */
  readonly text: (price: number, tokenName: string, goods: MallGoods) => string;
  readonly tooFewDiamonds: () => void;
}

export interface MissingTokens {
  readonly tempId: number;
  readonly count: number;
  /** Without them the token cannot be bought, and its source is shown. */
  readonly goods: MallGoods | undefined;
  /** The question goes with it. */
  readonly window: DisplayNode;
}

/** Asks whether the tokens that a draw lacks are to be bought for diamonds. Keep one for all screens of a draw. */
export class TokenPurchase {
  readonly #question = new Question('sameAnswer');

  constructor(private readonly rules: PurchaseRules) {}

  get isOpen(): boolean {
    return this.#question.isOpen;
  }

  /** `draw` runs after a yes that the player can afford. */
  offer(missing: MissingTokens, draw: () => void): void {
    const { tempId, goods } = missing;
    // Whether there is a gift may be known only when the player has closed the window.
    const buy = goods && (() => missing.window.onStage && this.#ask(missing, goods, draw));
    Shortfall.offer(tempId, { gift: this.rules.gift, buy });
  }

  #ask({ tempId, count, window }: MissingTokens, goods: MallGoods, draw: () => void): void {
    const price = goods.price * count;
    const text = this.rules.text(price, ItemConfig.getInstance().itemVO(tempId)?.name ?? '', goods);
    const buy = () => (GameData.roleVO.diamondEnough(price) ? draw() : this.rules.tooFewDiamonds());
    this.#question.ask(text, buy, { window, silencedNo: () => Shortfall.showSource(tempId) });
  }
}
