import { ItemVO } from './ItemVO';

/** A piece of equipment. Its `type` is the line of equipment that it belongs to. */
export class EquipVO extends ItemVO {
  static readonly classType = 'modules.bag.vo.EquipVO';

  override readonly className = EquipVO.classType;

  power = 0;
  score = 0;
  /** The slot within its line. */
  subType = 0;
  /** The job that a weapon or off-hand is made for. */
  subType1 = 0;
  type1 = 0;
  /** The job that may wear it, 0 for any. */
  occupation = 0;
  /** 1 for men, 0 for women, -1 for all. */
  sex = -1;
  /** Above 0 heroes may wear it too. */
  hero = 0;
  stage = 0;
  class = 0;
  schools = 0;
  /** What a piece takes off prices, in ten-thousandths. */
  consume = 0;
  superEquipLevel = 0;
  /** The looks that it belongs to. */
  closeDressId = 0;
  closeDressId1 = 0;

  /** The body that wears it. */
  roleType = 0;
  weaponSoul = 0;
  newStar = 0;
  attNum = 0;
  suit = 0;

  /** In the bag: whether it is better (1) than what the role wears, and than what its hero wears. */
  isShowUpArrow = 0;
  isShowUpArrow1 = 0;
  isShowJobLogo = false;

  override clone(target: this = new (this.constructor as new () => this)()): this {
    const { attNum } = target;
    return Object.assign(super.clone(target), { attNum, position: this.position });
  }
}
