import { DispatchManager } from '#core/schedule/DispatchManager';
import { FaBaoConfig, type FaBaoRow } from '#data/growth/FaBaoConfig';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { cellOf, skeletonOf } from '../faBaoRules';
import { FaBaoRoleItemUI } from './ui/FaBaoPanelUI';

/** What opens the later places. */
const LOCKS: Readonly<Record<number, { funcId: number; hint: string } | undefined>> = {
  2: { funcId: FunctionConst.FUNCTION_FABAO_POS2, hint: '角色80级解锁' },
  3: { funcId: FunctionConst.FUNCTION_FABAO_POS3, hint: '角色120级解锁' },
};

/** A place of the active combination, counted from 1, with the treasure that floats over it. */
export class FaBaoRoleItem extends FaBaoRoleItemUI {
  #pzVO: FaBaoRow | undefined;

  constructor(readonly index: number) {
    super();
    this.on('click', this, this.#open);
  }

  showInfo(id: number): void {
    const { vo, pzVO } = cellOf(id);
    const isOpen = (FaBaoConfig.getInstance().msg?.gridNum ?? 0) >= this.index;
    this.#pzVO = pzVO;
    this.base.skin = isOpen ? 'faBao/img_state1.png' : 'faBao/img_state2.png';
    this.base.visible = !pzVO;
    this.box.visible = !!pzVO;
    this.body.source = pzVO ? skeletonOf(pzVO) : '';
    if (pzVO && !this.body.isPlaying) this.body.play();
    this.txt_lv.text = vo ? `${vo.level}级` : '';
    this.txt_tip.text = this.#lockHint;
    this.txt_tip.visible = !!this.#lockHint;
  }

  get #lockHint(): string {
    const lock = LOCKS[this.index];
    return lock && !FuncOpenManager.getInstance().checkFuncOpen(lock.funcId) ? lock.hint : '';
  }

  #open(): void {
    if (this.#lockHint) return;
    if (this.#pzVO) DispatchManager.dispatchEventN(ModuleCommand.FA_BAO_SHOW_DETAIL, this.#pzVO);
    else DispatchManager.dispatchEventN(ModuleCommand.FA_BAO_SHOW_EDIT);
  }
}
