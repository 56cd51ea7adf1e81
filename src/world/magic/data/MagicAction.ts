import type { XmlElement } from '#engine';
import { number, optionalList, recordOf } from './fields';
import { MagicActId } from './MagicActId';

/** What the caster or its targets do with their bodies. */
export class MagicAction extends recordOf({
  actionType: number(),
  /** In a joined action, -1 stands for the opening. */
  actionIds: optionalList,
  actionHorseIds: optionalList,
  executer: number(),
  speed: number(),
  actionDelay: number(),
  startType: number(),
  /** Afterwards it stands (0), loops (1), holds the last frame (2) or stands on guard (3). */
  endAct: number(),
  exeType: number(),
}) {
  static readonly classType = 'com.scene.magic.data.MagicAction';

  /** By the pose's id in a joined action, else by its place in the list, from 1. */
  actIds?: Map<number, MagicActId>;

  override initByXML(element: XmlElement): this {
    const poses = element.find('actid').map(pose => new MagicActId().initByXML(pose));
    if (poses.length) this.actIds = new Map(poses.map(pose => [pose.id, pose]));
    return super.initByXML(element);
  }
}
