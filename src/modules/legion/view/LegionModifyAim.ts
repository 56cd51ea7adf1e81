import { catalogText, notice1 } from '#core/globals';
import { LegionConfig } from '#data/guild/LegionConfig';
import { GuildText } from '../guildRules';
import type { LegionModule } from '../LegionModule';
import { LegionModifyAimUI } from './ui/LegionModifyAimUI';

const KINDS = {
  notice: { label: '新帮派公告', title: 'legion/img_title_notice.png' },
  declaration: { label: '新帮派宣言', title: 'legion/img_title_declare.png' },
};

export type AimKind = keyof typeof KINDS;

/** Edits the guild's notice or its declaration. */
export class LegionModifyAim extends LegionModifyAimUI {
  constructor(private readonly module: LegionModule) {
    super();
    this.btnModify.clickHandler = () => this.#confirm();
    this.txtAim.on('input', this, this.#checkLength);
  }

  protected override onData(): void {
    const kept = LegionConfig.getInstance().mainMesg;
    const { label, title } = KINDS[this.dataSource];
    this.lbl.text = label;
    this.imgTitle.skin = title;
    this.txtAim.text = this.dataSource === 'notice' ? kept?.guild?.notice : kept?.declaration;
    this.#checkLength();
  }

  /** The server may have kept a longer text than can be typed. */
  #checkLength(): void {
    const { text, maxChars } = this.txtAim;
    if (text.length > maxChars) notice1(`请输入最多${maxChars}个字符`);
  }

  #confirm(): void {
    const { text } = this.txtAim;
    if (!text) return void notice1(catalogText(GuildText.EMPTY_INPUT));
    this.module.onCorpsRewriteBulletin_S({ [this.dataSource]: text });
    this.close();
  }
}
