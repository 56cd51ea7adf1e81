import { NumberUtil } from '#core/text/NumberUtil';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { AdventureConfig } from '#data/progress/AdventureConfig';
import { TextLinkParser } from '#data/progress/TextLinkParser';
import type { Label } from '#engine';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';

const percent = (share: number) => NumberUtil.reservedDecimal(share / 100, 2);

/** Makes a label lead to the privilege card, where paid features may be shown. */
export function linkToCard(line: Label): void {
  line.visible = !GlobalFlags.wxiosHide;
  line.on('click', line, () => TextLinkParser.openWin(`${FunctionUIConst.UI_TIAN_FU_CARD}`));
}

/** Writes what the card adds to the adventure, and whether the player has it. */
export function showCardLine(line: Label): void {
  const { baseObj, mxBaseObj } = AdventureConfig.getInstance();
  const hasCard = GameData.roleVO.monthPrivilege;
  const item = ItemConfig.getInstance().itemVO(mxBaseObj.propId)?.name ?? '';
  const gains = `挂机收益+${percent(baseObj.propNum)}%,章节${item}奖励+${percent(mxBaseObj.propNum)}%`;
  line.text = `${gains}(${hasCard ? '已激活' : '潜龙卡激活'})`;
  line.color = hasCard ? ClientConst.GREEN : ClientConst.RED;
}
