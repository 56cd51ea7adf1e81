import { GameData } from '#data/GameData';
import { AttrConfig } from '#data/roles/AttrConfig';
import { textDefaults } from '#engine';
import type { RuneMainVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { RuneConfig } from '../RuneConfig';
import type { RuneAttrItemUI } from './ui/RunePanelUI';

function stateOfEmpty(slot: number): { text: string; color: string } {
  const config = RuneConfig.getInstance();
  if (config.unlockGrid.includes(slot)) return { text: '未镶嵌', color: textDefaults.color };
  if (GameData.roleVO.diamondEnough(config.priceOf(slot))) return { text: '可解锁', color: ClientConst.GREEN };
  return { text: '未解锁', color: ClientConst.RED };
}

/** Writes what the rune in a slot adds, or why there is none. */
export function showRuneAttribute(row: RuneAttrItemUI, slot: number, rune: RuneMainVO | undefined): void {
  const attribute = rune && RuneConfig.getInstance().attributeOf(rune);
  row.lblName.text = attribute ? AttrConfig.getAttrName(attribute.key) : '';
  row.lblValue.text = attribute ? AttrConfig.getAttrFormat(attribute) : '';
  Object.assign(row.lblLock, { visible: !rune }, stateOfEmpty(slot));
}
