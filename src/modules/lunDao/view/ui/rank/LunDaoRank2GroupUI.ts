import { image, label, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { namedPlate } from '#ui/controls/plates';
import { LunDaoRankItem2UI } from './LunDaoRankItem2UI';

export class LunDaoRank2GroupUI extends layout(
  { width: 598, height: 130 },
  image('', look.inset),
  namedPlate('lblTitle', { centerX: 0, y: 10 }),
  label('lblEmpty', { text: '虚位以待', color: '#74848e', centerX: 0, y: 78 }),
  list('list', { cell: LunDaoRankItem2UI, centerX: 0, y: 62, repeatX: 2, spaceX: 7, spaceY: 5, vScrollBarSkin: '' }),
) {}
