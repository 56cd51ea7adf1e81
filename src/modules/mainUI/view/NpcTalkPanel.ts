import { single } from '#core/Singleton';
import { TaskConfig } from '#data/progress/TaskConfig';
import type { TaskKuVO } from '#data/progress/TaskKuVO';
import { type Callback, runCallback } from '#engine';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { bringUp } from '#ui/layers/bringUp';
import { LayerManager } from '#ui/layers/LayerManager';
import { MissionGuidePanelUI } from './ui/MissionGuidePanelUI';

/** Somebody of the story speaks. A tap turns the page, and after the last one the panel goes. */
export class NpcTalkPanel extends MissionGuidePanelUI {
  static getInstance(): NpcTalkPanel {
    return single(NpcTalkPanel);
  }

  readonly _param = FunctionUIConst.UI_PLOT_TALK_PANEL;
  readonly anim = this.addChildAt(new RoleDisplay(), 0).move(110, 36);
  /** The talks that are still to come. */
  #pages: string[] = [];
  #complete: Callback = null;

  constructor() {
    super();
    this.on('click', this, this.#turnPage).on('leave', this, this.#end);
  }

  /** Talk ids, joined by ",". `onDone` runs however the panel goes; one that still waited is dropped. */
  showNpcText(ids: string | number | null | undefined, onDone: Callback = null): void {
    this.#complete = onDone;
    this.#pages = ids ? `${ids}`.split(',') : [];
    this.#comeUp();
    this.#turnPage();
  }

  /** The talk of a task. Pages and handler that wait stay as they are. */
  showInfo({ npcText }: Pick<TaskKuVO, 'npcText'>): void {
    this.#comeUp();
    this.#say(Number(npcText));
  }

  forceStop(keepOnDone = true): void {
    if (!keepOnDone) this.#complete = null;
    this.removeSelf();
  }

  #comeUp(): void {
    bringUp(this, LayerManager.singlePanel);
  }

  #turnPage(): void {
    const id = this.#pages.shift();
    if (id === undefined) this.removeSelf();
    else this.#say(id);
  }

  #say(id: string | number): void {
    const talk = TaskConfig.getInstance().getTalkVO(id);
    if (!talk) return;
    this.anim.setEquipId(BodyAnimator.CLOTH, talk.show);
    this.anim.startPlay();
    this.txt_name.text = talk.name;
    this.txt_desc.text = talk.text;
  }

  #end(): void {
    const complete = this.#complete;
    this.#pages = [];
    this.#complete = null;
    this.anim.stopPlay();
    runCallback(complete);
  }
}
