import type { MallGoods } from '#data/bag/MallConfig';
import type { AttributeEntry } from '#data/roles/AttrUtil';
import type { ItemEquipTipVo } from '#proto';

/** What a cell prints under an item: its name, the value of an attribute, or a rune with its level. */
export type ItemNote = string | number | { readonly level: number };

/**
 * An item as the client shows and counts it: the template of the item tables, or a copy with a count and marks of its own.
 * Templates are shared, so only copies are written to. A copy shares the lists within it too: replace them, never change them.
 */
export class ItemVO {
  /** Names the kind of item. */
  readonly className: string = 'ItemVO';

  // What the tables say.
  /** The template, 0 for none. */
  tempId = 0;
  /** A kind code of `ItemConfig`. An item without one is a blank. */
  bigType = 0;
  /** What it is within its kind. */
  type = 0;
  name = '';
  describe = '';
  /** What sort of thing it is, in words. For equipment the name of its slot. */
  typeDescribe = '';
  /** The picture's name; empty, "0" or "-1" for none. */
  icon = '';
  /** 1 hides the picture. */
  iconDisplay = 0;
  quality = 0;
  /** What stands behind the picture: 2 nothing, above 2 a plain ground, else the ground of the quality. */
  frame = 0;
  /** The effect on the picture, 0 for none. */
  effect = 0;
  order = 0;
  price = 0;
  /** The role level from which it can be used or worn, and the last one at which it is used by itself. */
  level = 0;
  levUp = 99999;
  /** The realm stage that a piece needs. When there is one, the level does not count. */
  level1 = 0;
  /** The realm stages between which it is used by itself, 0 for any. */
  turn = 0;
  turnUp = 0;
  /** How it shows when it lies in the scene; with type 1 only good pieces do. */
  dropEffect = 0;
  dropEffectType = 0;
  /** How it is used from the bag: 1 asks how many, 2 takes all, 3 takes one. */
  batch = 0;
  /** Above 0 it expires, by the rule in `time`. */
  mode = 0;
  time = '';
  /** How long its use makes the player wait. Items of one group wait together; 0 is a group of its own. */
  cd = 0;
  cdId = 0;
  /** The bag marks it with a red dot while it can be used. */
  redDot = false;
  /** The parameter column of a consumable as it is written. */
  propsParam = '';

  // What the server says of an item that somebody owns.
  id = 0;
  /** Its cell in the container. */
  gridID = 0;
  /** The worn piece. */
  propsId = 0;
  bind = false;
  isNew = false;
  star = 0;
  /** How often it can be used today, -1 for any number. */
  canUseNum = -1;
  /** The seconds that it has left, and when they end in ms of server time. */
  remainTime = 0;
  timestamp = 0;
  /** Its extra values as JSON text. */
  args = '';
  /** The owner and the aptitude of a pet egg. */
  userId = '';
  petZz = 0;
  baseAttrs?: readonly AttributeEntry[];
  combatAttrs?: AttributeEntry;
  resAttrs?: AttributeEntry;
  speAttrs?: readonly AttributeEntry[];

  // How it is shown.
  /** The container or view that shows it. */
  fromType = 0;
  /** The count in a list of costs, also 0 or no number at all when it is written so. */
  needNum = 0;
  /** Above 0 a mark stands in the corner. */
  rare = 0;
  /** Paid and bound diamonds count together. */
  isMix = false;
  /** 1 marks an attribute that has risen. */
  propsStatus = 0;

  // What belongs to one place and is not copied.
  para?: ItemNote;
  /** The goods of a shop that it is sold as. */
  goodsVo?: MallGoods;
  /** The function that a purchase is charged to. */
  functionID = 0;
  /** 1 for what lies in the bag or storage or is worn. */
  position = 0;

  #num = 0;
  #tipVO: ItemEquipTipVo | undefined;

  /** How many there are, never below 0. */
  get num(): number {
    return this.#num;
  }

  set num(count: number) {
    this.#num = Math.max(0, count || 0);
  }

  /** What the server says about a piece for its tooltip. The piece takes its attributes from there. */
  get tipVO(): ItemEquipTipVo | undefined {
    return this.#tipVO;
  }

  set tipVO(tip: ItemEquipTipVo | undefined) {
    this.#tipVO = tip;
    if (!tip?.eg) return;
    const { baseAttrs, combatAttrs, resAttrs, speAttrs } = tip.eg;
    Object.assign(this, { baseAttrs, combatAttrs, resAttrs, speAttrs: speAttrs && [speAttrs] });
  }

  /** A copy of the same kind, or onto an item that is there already. */
  clone(target: this = new (this.constructor as new () => this)()): this {
    const { className, para, goodsVo, functionID, position } = target;
    const baseAttrs = this.baseAttrs && [...this.baseAttrs];
    const own = { className, para, goodsVo, functionID, position };
    return Object.assign(target, this, own, { baseAttrs, num: this.num });
  }

  /** Drops what it holds. Copies of it may go on. */
  dispose(): void {}
}
