import type { PooledClass } from '#core/objects/ObjectPool';
import { MagicConst } from '#tables/MagicConst';
import type { MagicController } from '../MagicController';
import { AbsorbSoul } from './AbsorbSoul';
import { BuildMutiBallCast } from './BuildMutiBallCast';
import { CatchDragMagic } from './CatchDragMagic';
import { ContinueMagic } from './ContinueMagic';
import { ContinueRangeRush } from './ContinueRangeRush';
import { ContinueSectorBulletMagic } from './ContinueSectorBulletMagic';
import { ContinuousMagic } from './ContinuousMagic';
import { ContinuousMagic1 } from './ContinuousMagic1';
import { ContinuousMagic2 } from './ContinuousMagic2';
import { DartleBulletMagic } from './DartleBulletMagic';
import { FallingMagic } from './FallingMagic';
import { FlightAttack } from './FlightAttack';
import { LineMagic } from './LineMagic';
import { MeleeActJoinAttack } from './MeleeActJoinAttack';
import { MeleeAttack } from './MeleeAttack';
import { MultiFallingMagic } from './MultiFallingMagic';
import { MultiRangeCircleMagic } from './MultiRangeCircleMagic';
import { ParabolaMagic } from './ParabolaMagic';
import { RangeAttack } from './RangeAttack';
import { RangeDartleMagic } from './RangeDartleMagic';
import { RangeMoveAttack } from './RangeMoveAttack';
import { SectorBulletMagic } from './SectorBulletMagic';
import { SequenceLoopMagic } from './SequenceLoopMagic';
import { TeleportMagic } from './TeleportMagic';

/** The controller of each magic type. A type that is not here plays nothing. */
export const magicClass: Readonly<Record<number, PooledClass<MagicController> | undefined>> = {
  [MagicConst.MeleeAttack]: MeleeAttack,
  [MagicConst.RangeAttack]: RangeAttack,
  [MagicConst.DartleBulletMagic]: DartleBulletMagic,
  [MagicConst.SectorBulletMagic]: SectorBulletMagic,
  [MagicConst.MultiRangeCircleMagic]: MultiRangeCircleMagic,
  [MagicConst.ContinuousMagic]: ContinuousMagic,
  [MagicConst.TeleportMagic]: TeleportMagic,
  [MagicConst.ContinueMagic]: ContinueMagic,
  [MagicConst.FallingMagic]: FallingMagic,
  [MagicConst.MultiFallingMagic]: MultiFallingMagic,
  [MagicConst.ContinueRangeRush]: ContinueRangeRush,
  [MagicConst.ContinueSectorBulletMagic]: ContinueSectorBulletMagic,
  [MagicConst.SequenceLoopMagic]: SequenceLoopMagic,
  [MagicConst.LineMagic]: LineMagic,
  [MagicConst.RangeMoveAttack]: RangeMoveAttack,
  [MagicConst.RangeDartleMagic]: RangeDartleMagic,
  [MagicConst.MeleeActJoinAttack]: MeleeActJoinAttack,
  [MagicConst.AbsorbSoul]: AbsorbSoul,
  [MagicConst.ParabolaMagic]: ParabolaMagic,
  [MagicConst.FlightAttack]: FlightAttack,
  [MagicConst.BuildMutiBallCast]: BuildMutiBallCast,
  [MagicConst.CatchDragMagic]: CatchDragMagic,
  [MagicConst.ContinuousMagic1]: ContinuousMagic1,
  [MagicConst.ContinuousMagic2]: ContinuousMagic2,
};
