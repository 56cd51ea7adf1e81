import { TaskConfig } from '#data/progress/TaskConfig';
import { image, layout, stage, timers } from '#engine';
import type { MissionVO } from '#proto';
import { movieBitmap } from '#ui/animation/parts';
import { itemGridHBox } from '#ui/items/parts';
import { LayerManager } from '#ui/layers/LayerManager';
import { mhtml } from '#ui/text/parts';

const SHOW_MS = 2500;
const LOOK_MS = 100;

/** Tells for a moment, above everything, that a mission is done and what it pays. */
export class MissionNotice extends layout(
  { width: 710, height: 174, centerX: 0 },
  image('imgGround', { width: 710, height: 174 }),
  movieBitmap('_eff1', { x: 150, y: 87, alignCenter: true, mouseEnabled: false }),
  image('imgHeading', { x: 150, y: 87, anchorX: 0.5, anchorY: 0.5 }),
  mhtml('txt_name', { x: 300, y: 24, width: 380, color: '#fbf9fa' }),
  itemGridHBox('_list', { type: 6, space: 10, x: 300, y: 68, width: 380, height: 76, mouseEnabled: false }),
) {
  constructor(groundSkin: string, headingSkin: string) {
    super();
    this.imgGround.skin = groundSkin;
    this.imgHeading.skin = headingSkin;
    this._eff1.source = 'res/animation/ygdGetEff1.json';
    this.on('leave', this, this.#end);
  }

  /** A second mission takes the place of the first, for the time that is left. */
  showInfo({ missionId, rewards }: MissionVO): void {
    this.txt_name.text = TaskConfig.getInstance().getTaskKuVOById(missionId)?.name ?? '';
    this._list.dataSource = rewards;
    if (!this.onStage) {
      this.#countDown();
      timers.loop(LOOK_MS, this, this.#waitForSight);
    }
    // Who writes below it goes on.
    this.mouseEnabled = !stage.focus;
    LayerManager.top.addChild(this);
    this._eff1.play(1);
  }

  #countDown(): void {
    timers.once(SHOW_MS, this, this.removeSelf);
  }

  /** Behind a fight its time does not run out. */
  #waitForSight(): void {
    if (!this.displayed) this.#countDown();
  }

  #end(): void {
    timers.clear(this);
    this._eff1.stop();
  }
}
