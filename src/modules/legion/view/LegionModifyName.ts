import { catalogText, notice1 } from '#core/globals';
import { StringUtil } from '#core/text/StringUtil';
import { LegionConfig } from '#data/guild/LegionConfig';
import { ClientConst } from '#tables/ClientConst';
import { checkPosition, GuildText } from '../guildRules';
import type { LegionModule } from '../LegionModule';
import { LegionModifyNameUI } from './ui/LegionModifyNameUI';

const KINDS = {
  name: { label: '新帮派名', title: 'legion/img_title_name.png', prompt: '请输入新的帮派名', maxChars: 9 },
  contact: { label: '盟主微信', title: 'legion/img_title_wx.png', prompt: '请输入微信号', maxChars: 20 },
};

export type NameKind = keyof typeof KINDS;

/** Renames the guild, which has its price, or changes the leader's contact. */
export class LegionModifyName extends LegionModifyNameUI {
  constructor(private readonly module: LegionModule) {
    super();
    this.btnModify.clickHandler = () => this.#confirm();
    this.txtName.on('focus', this, () => (this.txtName.text = ''));
  }

  protected override onData(): void {
    const { label, title, ...field } = KINDS[this.dataSource];
    this.lbl.text = label;
    this.imgTitle.skin = title;
    Object.assign(this.txtName, { text: '', ...field });
    this.cost.visible = this.dataSource === 'name';
    this.cost.showCost(ClientConst.DIAMOND_BIND, LegionConfig.getInstance().baseVo.renameConsume);
  }

  #confirm(): void {
    const text = StringUtil.trim(this.txtName.text);
    const isName = this.dataSource === 'name';
    if (!text) return void notice1(catalogText(GuildText.EMPTY_INPUT));
    if (isName && this.cost.ownNum < LegionConfig.getInstance().baseVo.renameConsume)
      return void this.cost.openGetWay();
    if (!checkPosition(LegionConfig.LEADER)) return;
    this.close();
    if (isName) this.module.onGuildChangeName_S(text);
    else this.module.onCorpsRewriteBulletin_S({ vx: text });
  }
}
