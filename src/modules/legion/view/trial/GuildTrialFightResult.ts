import { CommandMap } from '#core/net/CommandMap';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { red } from '#core/text/wording';
import { ItemConfig } from '#data/items/ItemConfig';
import { GuildTrialFightResultUI } from './ui/GuildTrialFightResultUI';

/** What a fight of the trial has done to the boss, won or lost. */
export class GuildTrialFightResult extends GuildTrialFightResultUI {
  protected override onData(): void {
    const { result, reward } = this.dataSource;
    const bytes = result?.attackerResData;
    const { num = 0, dmg = '0' } = (bytes && CommandMap.getProtoClass('GuildTrialResultVO')?.decode(bytes)) ?? {};
    this.html.text =
      num > 0 ? `累计击败${red(num)}只妖邪<br/>共造成伤害${dmg}` : `累计造成伤害${ConvertUtil.tranNum(Number(dmg))}`;
    this.itembox.dataSource = ItemConfig.getInstance().getItemVoByPropsVOs(reward);
  }
}
