import { layout, list } from '#engine';
import { HuntTuJianItemUI } from './HuntTuJianItemUI';

export class HuntTuJianUI extends layout(
  { width: 614, height: 800 },
  list('_list', { cell: HuntTuJianItemUI, x: 20, y: 20, width: 574, height: 760, spaceY: 8, vScrollBarSkin: '' }),
) {}
