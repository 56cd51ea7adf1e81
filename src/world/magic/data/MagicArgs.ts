import { MagicDefinition } from './MagicDefinition';

/** A definition, as plays take it. */
export class MagicArgs extends MagicDefinition {
  static readonly classType = 'com.scene.magic.data.MagicArgs';
}
