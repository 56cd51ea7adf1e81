import type { StoneDig_C } from '#proto';
import { MonsterVO } from './MonsterVO';

/** A monster that the idle loop puts into the scene, with its place there. */
export class MonsterVO2 extends MonsterVO {
  static override readonly classType = 'com.net.MonsterVO2';

  x = 0;
  y = 0;
  initX = 0;
  initY = 0;
  direction = 0;
  /** Makes it a boss, which drops what the dig has brought. */
  mesg?: StoneDig_C;
}
