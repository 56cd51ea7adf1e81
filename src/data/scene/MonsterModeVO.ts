import { type Cell, numberOf, numbersOf, type TableRow, textOf } from '#core/resources/rows';
import { AttrUtil } from '#data/roles/AttrUtil';

/** A template of monsters. */
export class MonsterModeVO {
  readonly id: number;
  readonly name: string;
  readonly remarks: string;
  /** Its body, and its scale there: 1 when none is told. */
  readonly resourceId: number;
  readonly resScale: Cell;
  /** Where it is drawn beside its place: "x,y". */
  readonly offset: string;

  /** A `MonsterKind`. */
  readonly type: number;
  readonly kind: Cell;
  readonly level: number;
  readonly levelTitle: Cell;
  readonly levelType: Cell;
  readonly quality: number;
  /** The size of its name, 0 for that of common monsters. */
  readonly titileId: number;
  /** The hero that it stands for. */
  readonly petId: Cell;

  readonly speed: number;
  /** 1 when it never turns. */
  readonly direction: number;
  readonly ai: string;
  readonly skillIds: readonly number[];
  readonly ridicule: number;
  readonly ignoreAction: Cell;
  /** What does not harm it. */
  readonly immune: readonly number[];

  readonly attribute: string;
  readonly hpMax: number | undefined;
  /** How many bars its life points fill. */
  readonly bloodNum: number;
  readonly fzId: number;
  readonly shield: number;
  /** The effect of its shield; the next number is that of the break. */
  readonly shieldEff: Cell;
  readonly showBuffStr: string;
  readonly showBuff: readonly number[];
  /** It vanishes with an effect. */
  readonly noDie = true;
  readonly dieFly: Cell;

  /** The name of its owner is shown with its own. */
  readonly showOwner: boolean;
  /** An item list. */
  readonly dropReward: Cell;
  readonly petDrop: Cell;
  readonly hurtRank: Cell;
  readonly hurtDropId: Cell;
  readonly excavate: Cell;
  readonly excavateType: Cell;
  readonly expBall: Cell;
  /** The kind and amount of the experience that its death gives, and that attacks on it give. */
  readonly ExpNumber: string;
  readonly expType: number | undefined;
  readonly expNum: number | undefined;
  readonly attExpNumber: string;
  readonly attExpType: number | undefined;
  readonly attExpNum: number | undefined;

  #offset?: readonly [x: number, y: number];

  constructor(row: TableRow) {
    this.id = numberOf(row.id);
    this.name = textOf(row.name);
    this.remarks = textOf(row.remarks);
    this.resourceId = numberOf(row.resourceId);
    this.resScale = row.resScale;
    this.offset = textOf(row.offset);

    this.type = numberOf(row.type);
    this.kind = row.kind;
    this.level = numberOf(row.level);
    this.levelTitle = row.levelTitle;
    this.levelType = row.levelType;
    this.quality = Math.max(0, numberOf(row.quality));
    this.titileId = numberOf(row.titileId);
    this.petId = row.petID;

    this.speed = numberOf(row.speed);
    this.direction = numberOf(row.direction);
    this.ai = textOf(row.ai);
    this.skillIds = numbersOf(row.skillId2);
    this.ridicule = numberOf(row.ridicule);
    this.ignoreAction = row.ignoreAction;
    this.immune = numbersOf(row.immune);

    this.attribute = textOf(row.attribute);
    const life = AttrUtil.getAttrVOs(this.attribute)?.find(({ key }) => key === 'hpMax');
    this.hpMax = life && Number(life.value);
    this.bloodNum = numberOf(row.bloodNum) || 1;
    this.fzId = numberOf(row.fzId);
    this.shield = numberOf(row.shield);
    this.shieldEff = row.shieldEff;
    this.showBuffStr = textOf(row.showBuff);
    this.showBuff = numbersOf(row.showBuff);
    this.dieFly = row.dieFly;

    this.showOwner = numberOf(row.showOwner) === 1;
    this.dropReward = row.rewardView;
    this.petDrop = row.petDrop;
    this.hurtRank = row.hurtRankNum;
    this.hurtDropId = row.hurtRankDrop;
    this.excavate = row.excavate;
    this.excavateType = row.excavateType;
    this.expBall = row.expBall;
    this.ExpNumber = textOf(row.ExpNumber);
    [this.expType, this.expNum] = numbersOf(row.ExpNumber);
    this.attExpNumber = textOf(row.attExpNumber);
    [this.attExpType, this.attExpNum] = numbersOf(row.attExpNumber);
  }

  get offsetArr(): readonly [x: number, y: number] {
    if (!this.#offset) {
      const [x = 0, y = 0] = this.offset.includes(',') ? numbersOf(this.offset) : [];
      this.#offset = [x, y];
    }
    return this.#offset;
  }
}
