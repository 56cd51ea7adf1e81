import { DebugAlert } from '#core/DebugAlert';
import { catalogText } from '#core/globals';
import { fileUnder, numberOf, numbersOf } from '#core/resources/rows';
import type { XmlElement } from '#engine';
import { GameParams } from '#launch/GameParams';

/** Something that can be red. Whatever leads to it is its parent. */
export interface RedNode {
  readonly key: string;
  /** The id under which the controls that show it are registered. */
  readonly ui: number;
  readonly parent: RedNode | undefined;
  readonly children: RedNode[];
  /** Its controls carry no dot: they are visible only while it is red. */
  readonly hidesControl: boolean;
  /** Its controls show nothing: choosing one of them redraws the nodes that name it as their head. */
  readonly isHead: boolean;
  /** What is red below it does not make it red. */
  readonly isScoped: boolean;
  /** It shows the state of the child whose control is selected. */
  readonly followsSelection: boolean;
  /** A click on it opens what its first red child names. */
  readonly opensChild: boolean;
  readonly order: number;
  readonly openId: number;
  /** Where the dot stands on its controls. */
  readonly place: readonly number[] | undefined;
}

function nodeOf(element: XmlElement, parent: RedNode | undefined): RedNode {
  const [scope, place] = [element.get('sc'), element.get('pos')];
  return {
    key: element.get('id2') || (element.get('id') ?? ''),
    ui: numberOf(element.get('ui')),
    parent,
    children: [],
    hidesControl: element.get('t') === '-1',
    isHead: !!element.get('isHead'),
    isScoped: !!scope,
    followsSelection: scope === '1',
    opensChild: scope !== '1' && element.get('isOpen') === '1',
    order: numberOf(element.get('order')),
    openId: numberOf(element.get('oId')),
    place: place ? numbersOf(place) : undefined,
  };
}

/** Tells a developer what a node's definition lacks. */
function check(element: XmlElement, { key, parent }: RedNode): void {
  const [hasTarget, hasOrder] = [!!element.get('oId'), !!element.get('order')];
  if (element.get('job') && !element.get('h')) DebugAlert.alert_message(catalogText(2251) + key + catalogText(2252));
  if (hasTarget !== hasOrder) DebugAlert.alert_message(catalogText(2253));
  if (parent?.opensChild && !(hasTarget && hasOrder))
    DebugAlert.alert_message(catalogText(2254) + key + catalogText(2255));
}

/** The red points as their file defines them: nested elements `f`. */
export class RedPointTree {
  readonly byKey = new Map<string, RedNode>();
  /** By control id, and by the control id of their head, in the order of the file. */
  readonly byControl = new Map<number, RedNode[]>();
  readonly byHead = new Map<number, RedNode[]>();

  read(root: XmlElement): void {
    const nodes = new Map<XmlElement | null, RedNode>();
    for (const element of root.find('f')) {
      const node = nodeOf(element, nodes.get(element.parent));
      nodes.set(element, node);
      node.parent?.children.push(node);
      this.byKey.set(node.key, node);
      if (element.get('ui')) fileUnder(this.byControl, node.ui, node);
      if (element.get('h')) fileUnder(this.byHead, numberOf(element.get('h')), node);
      if (GameParams.debug > 0) check(element, node);
    }
  }

  nodesOf(controlId: number): readonly RedNode[] {
    return this.byControl.get(controlId) ?? [];
  }
}
