import { DispatchManager } from '#core/schedule/DispatchManager';
import { GongFaConfig } from '#data/growth/GongFaConfig';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { lineWord, type Techniques } from '../jianFaRules';
import { JianFaItem } from './JianFaItem';
import { JianFaTips } from './JianFaTips';
import { JianFaChangePanelUI } from './ui/JianFaChangePanelUI';

/** All families, the current one last. The player learns manuals of any of them here, and changes to another. */
export class JianFaChangePanel extends JianFaChangePanelUI {
  readonly _param = FunctionUIConst.UI_GONG_FA_CHANGE_PANEL;
  readonly tips = new JianFaTips();

  constructor() {
    super();
    this._list.cell = JianFaItem;
    this._list.follow(({ index }) => index, { top: families => families.length - 1 });
    this.on('enter', this, this.#begin).on('leave', this, this.#end);
  }

  showInfo({ learned }: Techniques, current: number): void {
    const families = [...GongFaConfig.getInstance().baseDic].sort(([a], [b]) => +(a === current) - +(b === current));
    const last = families.length - 1;
    this.txt_desc.text = `${lineWord()}学习后提升角色攻防血百分比，叠加生效！`;
    this._list.array = families.map(([index, arr], row) => ({ index, arr, hasChoose: row === last, ids: learned }));
  }

  #showTip(text: string): void {
    this.addChild(this.tips).dataSource = text;
  }

  #begin(): void {
    DispatchManager.addEventListener(ModuleCommand.JIAN_FA_SHOW_TIP, this.#showTip, this);
  }

  #end(): void {
    DispatchManager.removeEventListener(ModuleCommand.JIAN_FA_SHOW_TIP, this.#showTip, this);
    this.tips.removeSelf();
  }
}
