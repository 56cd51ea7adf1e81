import { DispatchManager } from '#core/schedule/DispatchManager';
import { Box } from '#engine';
import { ModuleCommand } from '#tables/ModuleCommand';

/** The window of a video, which no feature opens yet. The local world has no film for it. */
export class VideoGallery extends Box {
  static readonly inGame = true;

  constructor() {
    super();
    DispatchManager.dispatchEventN(ModuleCommand.OPEN_VIDEO_PLAY, {
      bgUrl: 'common/img_tipsBg.png',
      width: 640,
      height: 380,
      rect: { x: 16, y: 16, width: 608, height: 348 },
      videoUrl: 'res/av/sample.mp4',
      playUrl: 'res/av/btnPlay.png',
      closeUrl: 'res/av/btnClose.png',
    });
  }
}
