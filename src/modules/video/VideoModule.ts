import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import type { VideoDescription } from './VideoDescription';
import { VideoView } from './view/VideoView';

/** Shows a video in a window, for whichever feature describes one. */
export class VideoModule extends BaseModule<VideoView> {
  #description!: VideoDescription;

  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.OPEN_VIDEO_PLAY, this.onOpenVideo);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
  }

  protected override onActive(): void {
    this.moduleUI ??= new VideoView();
  }

  protected override onOpen(): void {
    this.moduleUI!.dataSource = this.#description;
  }

  private onOpenVideo(description: VideoDescription): void {
    this.#description = description;
    if (this.isPop) this.onOpen();
    else this.show();
  }
}
