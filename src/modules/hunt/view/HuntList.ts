import { groupBy, rising } from '#core/resources/rows';
import { NumberUtil } from '#core/text/NumberUtil';
import { green, red } from '#core/text/wording';
import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import type { HuntingMain_C } from '#proto';
import { HuntConfig } from '../HuntConfig';
import type { HuntModule } from '../HuntModule';
import { HuntListItem } from './HuntListItem';
import { HuntListUI } from './ui/HuntListUI';

const gainText = (tool: string, what: string, share: number) =>
  `激活${red(tool)}${what}${green(`+${NumberUtil.performat(share)}`)}`;

/** What the prey brings on the player's ground, and on the one before and after it. */
export class HuntList extends HuntListUI {
  readonly #config = HuntConfig.getInstance();
  #page = 0;
  /** That of the player's own ground; below 0 until the window shows it. */
  #currentPage = -1;

  constructor(module: HuntModule) {
    super();
    const { rewUp, animalWeightShow } = this.#config.base;
    this._list.cell = HuntListItem;
    this.btn_left.clickHandler = () => this.#showPage(this.#page - 1);
    this.btn_right.clickHandler = () => this.#showPage(this.#page + 1);
    this.btn_link.on('click', module, module.showTq);
    this.on('leave', this, () => (this.#currentPage = -1));
    this.txt_desc1.text = gainText('特制猎刀', '结算肉量', rewUp);
    this.txt_desc2.text = gainText('特制诱饵', '稀有猎物出现几率', animalWeightShow);
  }

  showInfo({ barrierId, buyTq }: HuntingMain_C): void {
    this.btn_link.visible = this.icon1.gray = this.icon2.gray = !buyTq;
    const current = this.#config.copyIds.indexOf(barrierId);
    const isSame = current === this.#currentPage;
    this.#currentPage = current;
    this.#showPage(isSame ? this.#page : current);
  }

  #showPage(page: number): void {
    const { copyIds, copyDic, animDic } = this.#config;
    const ground = copyDic.get(copyIds[page] ?? -1);
    if (!ground) return;
    const stage = RoleGradeConfig.getInstance().stageDic.get(ground.grade);
    this.#page = page;
    this.btn_left.visible = page >= this.#currentPage && page > 0;
    this.btn_right.visible = page <= this.#currentPage && page < copyIds.length - 1;
    this.img_lq.skin = stage ? `res/icon/realm/img_Lv${stage.display1}.png` : '';
    this.img_stage.skin = stage ? `res/icon/realm/img_qi${stage.display2}.png` : '';
    this._list.array = [...rising(groupBy(animDic.values(), 'quality')).values()].map(([kind]) => ({
      kind: kind!,
      ground,
    }));
  }
}
