import type { DamageActionVO, TurnbaseStateVO, TurnbaseTargetVO as Wire } from '#proto';
import type { HPVO } from './HPVO';
import { WireRecord } from './WireRecord';

/** What an attack does to one of its targets. */
export class TurnbaseTargetVO extends WireRecord implements Wire {
  static readonly classType = 'com.net.TurnbaseTargetVO';

  /** `changeValue` as the skill is to show it, below 0 for damage. Whoever plays the attack works it out. */
  changeHp?: number;

  constructor(
    public targetId = '',
    public changeValue = '',
    public hp?: HPVO,
    public damageType = 0,
    public state?: TurnbaseStateVO,
    public showVos: DamageActionVO[] = [],
    public fabaoIds: number[] = [],
  ) {
    super();
  }
}
