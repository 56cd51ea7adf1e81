/*
 * Reads one sound's id, delay and start type through the field table, and its `label` by hand as
 * `name`.
 */
import type { XmlElement } from '#engine';
import { number, recordOf, text } from './fields';

/** A sound of a definition. */
export class MagicSound extends recordOf({ id: text, delay: number(), startType: number() }) {
  name?: string;

  override initByXML(element: XmlElement): this {
    this.name = element.get('label');
    return super.initByXML(element);
  }
}
