import { ObjectPool } from '#core/objects/ObjectPool';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { BuffConfig } from '#data/skills/BuffConfig';
import { later } from '#engine';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BuffItem_mobile } from './BuffItem_mobile';
import { BuffPanel_mobileUI } from './ui/BuffPanel_mobileUI';

const CHANGES: readonly string[] = [
  ModuleCommand.AVATAR_BUFF_ADD,
  ModuleCommand.AVATAR_BUFF_REMOVE,
  ModuleCommand.DELETE_ALL,
];

/** Lists the buffs of the actor whose id is its record, the shortest first. */
export class BuffPanel_mobile extends BuffPanel_mobileUI {
  constructor() {
    super();
    this.on('enter', this, this.#listen).on('leave', this, this.#leave);
  }

  protected override onData(): void {
    const buffs = BuffConfig.allBuffedLiveDict.get(this.dataSource)?.buffs ?? [];
    for (const row of [...this.rows.children]) (row as BuffItem_mobile).dispose();
    for (const [index, buff] of buffs.sort((a, b) => a.timeOut - b.timeOut).entries()) {
      const row = this.rows.addChild(ObjectPool.getObject(BuffItem_mobile));
      row.dataSource = buff;
      row.line.visible = index < buffs.length - 1;
    }
    this.panel.visible = buffs.length > 0;
    this.noStateTip.visible = !buffs.length;
  }

  #listen(): void {
    for (const event of CHANGES) DispatchManager.addEventListener(event, this.#onChange, this);
  }

  #leave(): void {
    for (const event of CHANGES) DispatchManager.removeEventListener(event, this.#onChange, this);
    later.clear(this, this.onData);
  }

  #onChange(actorId: unknown): void {
    if (actorId === this.dataSource) later.add(this, this.onData);
  }
}
