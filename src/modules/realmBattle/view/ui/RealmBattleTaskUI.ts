import { image, layout, list } from '#engine';
import { RealmBattleTaskRenderUI } from './RealmBattleTaskRenderUI';

export class RealmBattleTaskUI extends layout(
  { width: 614, height: 764 },
  image('', { skin: 'realmBattle/img_taskBanner.png', x: 20, y: 14, width: 574, height: 130 }),
  list('list', {
    cell: RealmBattleTaskRenderUI,
    x: 20,
    y: 156,
    width: 574,
    height: 588,
    spaceY: 8,
    vScrollBarSkin: '',
  }),
) {}
