import { DispatchManager } from '#core/schedule/DispatchManager';
import { GuideID } from '#data/progress/GuideID';
import { registerWhile } from '#modules/guide/registerWhile';
import { ModuleCommand } from '#tables/ModuleCommand';
import { byQuality, ManualEvent } from '../jianFaRules';
import { JianFaChangeBaseItem } from './JianFaChangeBaseItem';
import { JianFaItemUI } from './ui/JianFaChangePanelUI';

const GUIDED_FAMILY = 1;

/** A family with its manuals, in the change panel. Of all rows together one manual is selected. */
export class JianFaItem extends JianFaItemUI {
  constructor() {
    super();
    this._list.cell = JianFaChangeBaseItem;
    this._list.renderHandler = (manual, place) =>
      registerWhile(!place && this.dataSource.index === GUIDED_FAMILY, GuideID.ID90, manual);
    this.change.on('click', this, this.#choose);
    this.on('enter', this, this.#listen).on('leave', this, this.#forget);
  }

  protected override onData(): void {
    const { index, arr, hasChoose, ids } = this.dataSource;
    this.nowIcon.skin = `jianFa/${index}.png`;
    this.nowIcon.gray = !arr.some(({ id }) => ids.has(id));
    this.txt_name.text = arr[0]?.name;
    this.change.visible = !hasChoose;
    this._list.array = byQuality(arr).map(pzVO => ({
      pzVO,
      bool: ids.has(pzVO.id),
      showTips: true,
      showName: hasChoose,
    }));
    registerWhile(index === GUIDED_FAMILY, GuideID.ID92, this.change);
  }

  #choose(): void {
    DispatchManager.dispatchEventN(ModuleCommand.JIAN_FA_CHANGE_CLICK, this.dataSource.index);
  }

  #select(id: number): void {
    this._list.selectedIndex = this._list.array.findIndex(cell => cell?.pzVO.id === id);
  }

  #listen(): void {
    DispatchManager.addEventListener(ManualEvent.SELECT, this.#select, this);
  }

  #forget(): void {
    DispatchManager.removeEventListener(ManualEvent.SELECT, this.#select, this);
    this._list.selectedIndex = -1;
  }
}
