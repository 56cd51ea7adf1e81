import type { XmlElement } from '#engine';
import { DemageVO } from './DemageVO';
import { MagicEffect } from './MagicEffect';

/** The hits into which a damage is split, and the effects of each. With fewer than two it shows in one go. */
export class MagicDemages {
  demageVOs: DemageVO[] = [];
  effects: MagicEffect[] = [];

  initByXML(element: XmlElement): this {
    this.demageVOs = element.find('demage').map(hit => new DemageVO().initByXML(hit));
    let distance = 0;
    for (const hit of this.demageVOs) hit.addMoveDistance = distance += hit.moveDistance;
    this.effects = MagicEffect.allIn(element);
    return this;
  }

  /** With hits of its own, for one play. */
  clone(): MagicDemages {
    const demageVOs = this.demageVOs.map(hit => hit.clone());
    return Object.assign(new MagicDemages(), { demageVOs, effects: this.effects });
  }
}
