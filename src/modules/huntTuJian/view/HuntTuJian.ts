import type { HuntingBookVO } from '#proto';
import { isReady } from '../bookRules';
import type { HuntTuJianModule } from '../HuntTuJianModule';
import { HuntTuJianItem } from './HuntTuJianItem';
import { HuntTuJianUI } from './ui/HuntTuJianUI';

/** The entries of the book, those that can be raised first. */
export class HuntTuJian extends HuntTuJianUI {
  constructor(module: HuntTuJianModule) {
    super();
    this._list.cell = HuntTuJianItem;
    this._list.hold(({ id }) => id);
    this._list.onButton(
      row => row.btn_jh,
      ({ id }) => module.raise(id),
    );
  }

  showInfo(entries: readonly HuntingBookVO[]): void {
    this._list.array = [...entries].sort((a, b) => Number(isReady(b)) - Number(isReady(a)));
  }
}
