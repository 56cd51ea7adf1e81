import { image } from '#engine';
import { look } from '#ui/controls/look';

/** A page fills its frame, whose backdrop it stands on. */
export const page = { width: 720, top: 0, bottom: 0 } as const;

/** Lies under the line that tells when an activity ends. */
export const timeGround = (skin: string, y: number) =>
  image('', { ...look.darkPlate, skin, centerX: 0, y, width: 300, height: 36 });
