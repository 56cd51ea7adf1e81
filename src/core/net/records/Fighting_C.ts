/*
 * Joins an attack's attacker, skill and results per target in one pooled record.
 */
import type { FightingActionVO, Fighting_C as Wire } from '#proto';
import type { HPVO } from './HPVO';
import type { PointVO } from './PointVO';
import type { TurnbaseTargetVO } from './TurnbaseTargetVO';
import { WireRecord } from './WireRecord';

/** An attack with everything that it does. */
export class Fighting_C extends WireRecord implements Wire {
  static readonly classType = 'com.net.Fighting_C';

  /**
   * The default lists are made anew for each call, so records do not share them. `point` and
   * `hpVO` stay undefined unless they are passed.
   */
  constructor(
    public attackerId = '',
    public skillId = 0,
    public actions: TurnbaseTargetVO[] = [],
    public point?: PointVO,
    public extraSkillId = 0,
    public count = 0,
    public attackAction: FightingActionVO[] = [],
    public combo = 0,
    public hpVO?: HPVO,
    public angle = 0,
    public skillCD = 0,
    public id = 0,
  ) {
    super();
  }
}
