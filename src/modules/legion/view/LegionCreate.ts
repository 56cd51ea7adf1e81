import { catalogText, notice1 } from '#core/globals';
import { StringUtil } from '#core/text/StringUtil';
import { LegionConfig } from '#data/guild/LegionConfig';
import { ClientConst } from '#tables/ClientConst';
import { flagOf, GuildText } from '../guildRules';
import type { LegionModule } from '../LegionModule';
import { LegionCreateUI } from './ui/LegionCreateUI';

/** Founds a guild. Only the name that was typed outlasts its closing. */
export class LegionCreate extends LegionCreateUI {
  #flag = 0;

  constructor(private readonly module: LegionModule) {
    super();
    this.btnChange.clickHandler = () => module.windows.openFlagSelect();
    this.btnCreate.clickHandler = () => this.#found();
    this.on('enter', this, this.#begin);
  }

  showFlag(flag: number): void {
    this.#flag = flag;
    this.imgFlag.skin = flagOf({ flag });
  }

  #begin(): void {
    const { baseVo, flagVOs } = LegionConfig.getInstance();
    this.cost.showCost(ClientConst.DIAMOND_BIND, baseVo.createConsume);
    this.txtName.prompt = baseVo.nameText;
    this.txtNotice.text = baseVo.noticeText;
    this.txtDeclare.text = baseVo.declarationText;
    this.chkAllowRadom.selected = true;
    this.showFlag(flagVOs[0]?.id ?? 0);
  }

  #found(): void {
    const { createConsume, noticeText, declarationText } = LegionConfig.getInstance().baseVo;
    const name = StringUtil.trim(this.txtName.text);
    if (this.cost.ownNum < createConsume) return void this.cost.openGetWay();
    if (!name) return void notice1(catalogText(GuildText.NAME_MISSING));
    this.module.onCorpsCreate_S({
      name,
      notice: this.txtNotice.text || noticeText,
      declaration: this.txtDeclare.text || declarationText,
      id: this.#flag,
      canRandom: Number(this.chkAllowRadom.selected),
    });
  }
}
