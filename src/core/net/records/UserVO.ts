/*
 * Gathers a player's identity, standing and place, with looks and life in nested records.
 */
import type { CorpsInfoVO, HeadVO, UserVO as Wire } from '#proto';
import type { HPVO } from './HPVO';
import type { LogoVO } from './LogoVO';
import { WireRecord } from './WireRecord';

/** A player of the scene. */
export class UserVO extends WireRecord implements Wire {
  static readonly classType = 'com.net.UserVO';

  /**
   * These defaults reach only a new object. One reused from the pool still has its old values, so
   * optional parts such as `logo` must be overwritten or cleared as well.
   */
  constructor(
    public serverId = 0,
    public userId = '',
    public nickName = '',
    public level = 0,
    public vipLevel = 0,
    public logo?: LogoVO,
    public hp?: HPVO,
    public titleIds = '',
    public corpsInfo?: CorpsInfoVO,
    public head?: HeadVO,
    public stage = 0,
    public layer = 0,
    public jxScore = 0,
    public jxRanking = 0,
    public x = 0,
    public y = 0,
    public direction = 0,
    public land = 0,
  ) {
    super();
  }
}
