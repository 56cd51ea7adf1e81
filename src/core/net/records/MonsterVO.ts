/*
 * Holds a scene monster and is the base of `MonsterVO2`.
 */
import type { MonsterVO as Wire } from '#proto';
import type { LimitVO } from './LimitVO';
import { WireRecord } from './WireRecord';

/** A monster of the scene. */
export class MonsterVO extends WireRecord implements Wire {
  /**
   * The wide `string` type lets `MonsterVO2` override this with its own name; an inferred literal
   * type would not.
   */
  static readonly classType: string = 'com.net.MonsterVO';

  constructor(
    public id = '',
    public templateId = 0,
    public hp?: LimitVO,
    public level = 0,
  ) {
    super();
  }
}
