import type { LiveThing } from './LiveThing';
import { LiveThingLayer } from './LiveThingLayer';

/** The layer on which actors and drops stand. Its map sorts it by depth at each frame. */
export class ElementLayer extends LiveThingLayer {
  /** The drop with this id and template, else the foremost thing of the template. */
  getElementByTempId(templateId: number, id: string): LiveThing | undefined {
    const alike = this.allLiveThing.filter(thing => thing.liveVO?.templateId === templateId);
    return alike.find(thing => thing.mParam === `${id}_${templateId}`) ?? alike.at(-1);
  }
}
