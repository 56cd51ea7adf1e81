import type { SharedModule } from '../SharedModule';
import { ShareItem } from './ShareItem';
import { SharedPanelUI } from './ui/SharedPanelUI';

/** The rewards of one tab. */
export class SharedPanel extends SharedPanelUI {
  constructor(module: SharedModule) {
    super();
    this.list.cell = ShareItem;
    this.list.onButton(
      row => row.btn_get,
      reward => module.onInvitingPlayersGet_S(reward),
    );
    this.list.onButton(
      row => row.btn_go,
      () => module.invite(),
    );
  }
}
