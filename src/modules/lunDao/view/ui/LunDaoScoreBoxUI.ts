/*
 * Lays out the panel with portrait, name, points and power above a reward track.
 */
import { image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { powerPlate } from '#ui/controls/plates';
import { portrait } from '#ui/players/parts';
import { rewardTrack } from '#ui/rewards/parts';

/**
 * The root carries its own place: x 16 and width 688 leave 16 free on the right of a 720 wide
 * page.
 */
export class LunDaoScoreBoxUI extends layout(
  { x: 16, y: 892, width: 688, height: 236 },
  image('', look.inset),
  portrait('head', { x: 16, y: 12, width: 76, height: 76 }),
  label('txt_name', { x: 104, y: 20, width: 300 }),
  label('txt_point', { x: 104, y: 54, color: '#b5541c' }),
  powerPlate('power', { right: 16, y: 28 }),
  rewardTrack('track', { x: 16, y: 94, width: 656 }),
) {}
