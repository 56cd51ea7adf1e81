import type { PropsVO } from '#proto';
import { HuntZdConfig } from '../HuntZdConfig';
import { type Booty, HuntZdGridUI } from './ui/HuntZdGridUI';

/** The items, then the piece of the collection, if there is one. */
export function bootyCells(stacks: readonly PropsVO[], pieceId: number, isWon: boolean): Booty[] {
  return [...stacks.map(stack => ({ stack, isWon })), ...(pieceId ? [{ pieceId, isWon }] : [])];
}

/** An item or a piece of the collection, ticked when it has been won. */
export class HuntZdGrid extends HuntZdGridUI {
  protected override onData(): void {
    const { stack, pieceId, isWon } = this.dataSource;
    const skins = pieceId ? HuntZdConfig.getInstance().pieceSkins(pieceId) : undefined;
    this.gou.visible = isWon;
    this.item.showItem(stack, { type: 2 });
    this.item.visible = !!stack;
    this.bg.skin = skins?.ground ?? '';
    this.icon.skin = skins?.icon ?? '';
  }
}
