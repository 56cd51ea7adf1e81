import { layout, list } from '#engine';
import { FiveSecretRewardItemUI } from './FiveSecretRewardItemUI';

export class FiveSecretRewardUI extends layout(
  { width: 614, height: 760 },
  list('list', { cell: FiveSecretRewardItemUI, x: 20, y: 20, width: 574, height: 720, spaceY: 8, vScrollBarSkin: '' }),
) {}
