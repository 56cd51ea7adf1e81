import { image } from '#engine';

/** A page fills its frame, whose backdrop it stands on. */
export const page = { width: 720, top: 0, bottom: 0 } as const;

export const light = { color: '#fbf9fa', stroke: 3, strokeColor: '#1d2b2e' } as const;

/** Lies under the line that tells when an activity ends. */
export const timeGround = (y: number) =>
  image('', { skin: 'common/img_blackBg.png', sizeGrid: '8,10,8,10', centerX: 0, y, width: 300, height: 36 });
