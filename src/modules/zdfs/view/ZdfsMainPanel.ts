import { notice1 } from '#core/globals';
import { ZdfsConfig } from '#data/growth/ZdfsConfig';
import { Dialog, layoutOf } from '#engine';
import { MissionStatus, type ZdfsMain_C } from '#proto';
import { isDone } from '../ladder';
import type { ZdfsModule } from '../ZdfsModule';
import { ZdfsShenModule } from '../ZdfsShenModule';
import { ZdfsChoosePanel } from './ZdfsChoosePanel';
import { ZdfsSuccessPanel } from './ZdfsSuccessPanel';
import { ZdfsTaskPanel } from './ZdfsTaskPanel';

/**
 * Shows nothing itself: it brings up the page that suits the role. When the ladder, the bodies or the success go, it
 * goes too and takes the other pages along.
 */
export class ZdfsMainPanel extends layoutOf(Dialog)({
  width: 720,
  centerY: undefined,
  top: 0,
  bottom: 0,
  mouseThrough: true,
}) {
  taskPanel: ZdfsTaskPanel | undefined;
  choosePanel: ZdfsChoosePanel | undefined;
  sucessPanel: ZdfsSuccessPanel | undefined;
  shenManagerModule: ZdfsShenModule | undefined;

  constructor(private readonly module: ZdfsModule) {
    super();
    this.on('leave', this, this.#closePages);
  }

  showInfo({ zdType }: ZdfsMain_C): void {
    if (zdType) this.#showBodies();
    else (this.taskPanel ??= this.#makeLadder()).showInfo();
  }

  showZdBack(zdType: number): void {
    this.sucessPanel ??= new ZdfsSuccessPanel().on('leave', this.module, this.module.close);
    this.sucessPanel.showInfo(zdType);
  }

  /** The player may have turned to another body since he asked. */
  onPutBack(): void {
    const page = this.shenManagerModule?.shenPanel;
    page?.showInfo(page.type);
  }

  /** It takes the place of the bodies, which some links bring up without this panel. */
  openChoosePanel(): void {
    ZdfsShenModule.getInstance().close();
    this.choosePanel ??= this.#makeChoice();
    this.choosePanel.showInfo();
  }

  onChoosePanelClose(): void {
    this.choosePanel?.removeSelf();
    if (ZdfsConfig.getInstance().msg?.zdType) this.#showBodies();
  }

  /** The last step of the ladder leads to the choice. */
  onZdOpenClick(): void {
    const last = ZdfsConfig.getInstance().msg?.mvos.at(-1);
    if (last && !isDone(last)) {
      notice1('请先完成任务');
      return;
    }
    if (last?.status === MissionStatus.COMPLETE) this.module.onZdfsFly_S(last.missionId);
    this.taskPanel?.removeSelf();
    this.openChoosePanel();
  }

  /** Open ones stay where they are, below what the player has opened since. */
  #showBodies(): void {
    this.shenManagerModule ??= ZdfsShenModule.getInstance();
    if (this.shenManagerModule.isPop) this.onPutBack();
    else this.shenManagerModule.show();
  }

  #makeLadder(): ZdfsTaskPanel {
    const ladder = new ZdfsTaskPanel(this.module);
    ladder.zdBox.on('click', this, this.onZdOpenClick);
    return ladder.on('leave', this.module, this.module.close);
  }

  #makeChoice(): ZdfsChoosePanel {
    const choice = new ZdfsChoosePanel(this.module);
    choice.btn_back.on('click', this, this.onChoosePanelClose);
    return choice;
  }

  #closePages(): void {
    for (const page of [this.choosePanel, this.sucessPanel, this.taskPanel]) page?.removeSelf();
    this.shenManagerModule?.close();
  }
}
