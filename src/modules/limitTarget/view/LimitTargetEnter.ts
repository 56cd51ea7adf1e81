import type { LimitTargetModule } from '../LimitTargetModule';
import { LimitTargetEnterItem } from './LimitTargetEnterItem';
import { LimitTargetEnterUI } from './ui/LimitTargetEnterUI';

/** The list of events. */
export class LimitTargetEnter extends LimitTargetEnterUI {
  constructor(module: LimitTargetModule) {
    super();
    this.list.cell = LimitTargetEnterItem;
    this.list.onButton(
      row => row.imgEnter,
      ({ vo }) => module.openEvent(vo.type),
    );
  }
}
