import type { XmlElement } from '#engine';
import { flag, number, optionalNumber, recordOf, resource } from './fields';

/** The time of what lasts until it is taken away. Sums with it stay exact. */
export const FOREVER = 2 ** 48;

/** One effect of a definition. The kinds are those of `MagicConst`; times are in ms, lengths in pixels. */
export class MagicEffect extends recordOf({
  /** Below 0 it is no picture: -1 shakes the map, -2 darkens it, -3 shakes the target. */
  effectID: resource,
  critEffId: resource,
  hasDir: number(),
  startType: number(),
  delay: number(),
  /** The gap between two frames of a sprite sheet, or the rate of a skeleton. */
  speed: number(),
  addToType: number(),
  layerType: number(),
  posType: number(),
  /** Above 0 it loops this much longer than the play's own `timeOut`. */
  timeOut: number(),
  /** It plays once and stays at its last frame. */
  stopLast: number(),
  repeatGap: number(),
  /** How far it is moved from the start towards the destination. */
  radius: number(),
  offsetX: number(),
  offsetY: number(),
  /** On a rider: 1 rises with the mount, another number by so many pixels. */
  rideUp: number(),
  waitLoad: number(),
  angle: optionalNumber,
  /** It is mirrored when it points left, so that it is never upside down. */
  needTurn: flag,
  sk: number(),
  actId: number(),
  /** 1 needs a middling frame rate, 2 a high one. */
  showLevel: number(),
  showBoss: number(),
  moveSpeed: number(),
  count: number(),
  corrOffsetTime: number(),
  blendMode: number(),
}) {
  /** The effects anywhere inside an element. */
  static allIn(element: XmlElement): MagicEffect[] {
    return element.find('effect').map(effect => new MagicEffect().initByXML(effect));
  }

  skillId = 0;
  copyEffectId = '';

  override initByXML(element: XmlElement): this {
    super.initByXML(element);
    if (this.stopLast) this.timeOut ||= FOREVER;
    this.copyEffectId = this.effectID;
    return this;
  }
}
