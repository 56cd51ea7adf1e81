import type { XmlElement } from '#engine';
import { number, recordOf, text } from './fields';
import { MagicEffect } from './MagicEffect';

/** The effects that go with one pose of an action. */
export class MagicActId extends recordOf({
  id: number(),
  moveDelay: number(),
  moveDistance: number(),
  moveDuration: number(),
  tweenType: text,
}) {
  effects: MagicEffect[] = [];

  override initByXML(element: XmlElement): this {
    this.effects = MagicEffect.allIn(element);
    return super.initByXML(element);
  }
}
