/*
 * Groups what enters the scene by kind, one list each. The element types come from `#proto`, so
 * plain messages fit as well as pooled records.
 */
import type { DropVO, HeroVO, MonsterVO, NpcVO, PetVO, SummonedVO, UserVO, ViewVO as Wire } from '#proto';
import { WireRecord } from './WireRecord';

/** What has come into the scene. */
export class ViewVO extends WireRecord implements Wire {
  static readonly classType = 'com.net.ViewVO';

  constructor(
    public users: UserVO[] = [],
    public monsters: MonsterVO[] = [],
    public npcs: NpcVO[] = [],
    public drops: DropVO[] = [],
    public summoneds: SummonedVO[] = [],
    public pets: PetVO[] = [],
    public heros: HeroVO[] = [],
  ) {
    super();
  }
}
