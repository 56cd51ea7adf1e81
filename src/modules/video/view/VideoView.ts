import { later, stage } from '#engine';
import { VideoPlayer } from '../VideoPlayer';
import { VideoUI } from './ui/VideoUI';

/** The frame round a video. The video plays while it is on the stage. */
export class VideoView extends VideoUI {
  readonly player = new VideoPlayer();

  constructor() {
    super();
    Object.assign(this.player, { closeSize: { width: 65, height: 68 }, closeBack: () => this.removeSelf() });
    this.on('enter', this, this.#open).on('leave', this, this.#close);
  }

  protected override onData(): void {
    const { bgUrl = '', width, height, rect } = this.dataSource;
    this.imgBg.skin = bgUrl;
    if (bgUrl) Object.assign(this, { width, height });
    Object.assign(this.area, rect);
    if (this.onStage) this.#play();
  }

  #open(): void {
    stage.on('resize', this, this.#follow);
    if (this.dataSource) this.#play();
  }

  #close(): void {
    stage.off('resize', this, this.#follow);
    this.player.dispose();
  }

  #play(): void {
    const { videoUrl, playUrl = '', closeUrl = '' } = this.dataSource;
    Object.assign(this.player, { coordSpace: this.area, playUrl, closeUrl, videoUrl });
    this.player.startPlay();
  }

  /** The layers take the stage's new size first. */
  #follow(): void {
    later.add(this.player, this.player.changeElementPos);
  }
}
