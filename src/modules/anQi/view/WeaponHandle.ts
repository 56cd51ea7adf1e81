import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import type { DisplayNode } from '#engine';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { DragDropEvent } from '#ui/controls/DragDropEvent';
import { DragManager } from '#ui/controls/DragManager';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { type Place, shines, takes } from '../dragRules';
import { type Entry, iconOf, weaponOf } from '../weapons';

export interface WeaponCell extends DisplayNode, Place {
  /** Whether weapons can be taken from it and dropped on it. */
  readonly isUsable: boolean;
  readonly handle: WeaponHandle;
}

const IMAGE_SIZE = 96;

const isCell = (node: DisplayNode | undefined): node is WeaponCell => !!node && 'handle' in node;

/** What the pointer does with the weapon of a cell: a click shows it, a drag moves or merges it. */
export class WeaponHandle {
  #isDragged = false;

  constructor(private readonly cell: WeaponCell) {
    cell.on('press', this, this.#press).on('click', this, this.#click);
    cell.on(DragDropEvent.DRAG_START, this, this.#start).on(DragDropEvent.DRAG_COMPLETE, this, this.#drop);
    DragManager.instance.pushDropTarget(cell);
  }

  get #weapon(): Entry | undefined {
    const { entry, isUsable } = this.cell;
    return isUsable && weaponOf(entry) ? entry : undefined;
  }

  #click(): void {
    if (this.#weapon) DispatchManager.dispatchEventN(ModuleCommand.AN_QI_LEVEL_UP, this.#weapon);
  }

  #press(): void {
    const weapon = this.#weapon;
    if (!weapon) return;
    const image = DragManager.instance.comDragImage;
    image.url = iconOf(weapon.id);
    image.size(IMAGE_SIZE, IMAGE_SIZE);
    DragManager.instance.doDrag(this.cell, image, weapon);
  }

  #start({ data }: DragDropEvent): void {
    this.#isDragged = true;
    DispatchManager.dispatchEventN(ModuleCommand.AN_QI_DRAG_EVENT, data as Entry);
  }

  #drop({ data, dropTarget: target }: DragDropEvent): void {
    if (!this.#isDragged) return;
    this.#isDragged = false;
    DispatchManager.dispatchEventN(ModuleCommand.AN_QI_DRAG_EVENT);
    const weapon = data as Entry;
    if (!isCell(target) || !target.isUsable || !takes(target, weapon)) return;
    const { type, grid, id } = weapon;
    const request = { type, grid, id, grid2: target.gridId, id2: target.entry?.id ?? 0 };
    const isSent = Connection.getInstance().sendOnce(request, Cmd.HiddenWeaponDrag_S, Cmd.HiddenWeaponDrag_C);
    if (!isSent || !shines(target, weapon)) return;
    UIEffectManager.addUIEff('res/animation/realmEffUp.json', target, 1, {
      x: target.width / 2,
      y: target.height / 2,
      scale: 0.5,
    });
  }
}
