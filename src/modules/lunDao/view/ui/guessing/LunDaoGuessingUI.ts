import { image, label, layout, list, part } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { TicketBoxUI } from '#modules/contest/view/ui/TicketBoxUI';
import { look } from '#ui/controls/look';
import { emblemButton } from '#ui/controls/plates';
import { rewardCell } from '#ui/rewards/parts';
import { countdown, mhtml } from '#ui/text/parts';
import { LunDaoGuessItem } from '../../guessing/LunDaoGuessItem';
import { StageTabs } from '../../StageTabs';
import { groupBox } from '../groupBox';
import { LunDaoGuessItem2UI } from './LunDaoGuessItem2UI';

const contestants = { x: 16, y: 186, width: 582, height: 682, spaceY: 6, vScrollBarSkin: '' } as const;

export class LunDaoGuessingUI extends layout(
  { width: 614, height: 1010 },
  part(StageTabs)('stageTabs', { centerX: 0, y: 12, space: 8 }),
  mhtml('lblHours', { x: 20, y: 86, width: 340 }),
  groupBox({ x: 18, y: 126, visible: false }),
  emblemButton('btnShop', 'lunDao/btn_shop.png', { right: 112, y: 84 }),
  emblemButton('btnHeat', 'lunDao/btn_rd.png', { right: 18, y: 84 }),
  image('', { ...look.inset, left: 8, right: 8, top: 178, bottom: 134 }),
  list('list', { ...contestants, cell: LunDaoGuessItem2UI, repeatX: 2, spaceX: 10 }),
  list('listFinal', { ...contestants, cell: LunDaoGuessItem }),
  image('imgEmpty', contestLook.nothing),
  rewardCell('coinCell', { x: 20, y: 898 }),
  countdown('lblCoinTime', { x: 116, y: 912, width: 150, fontSize: 21, leading: 4 }),
  label('', {
    text: '竞猜收益\n随热度变化',
    x: 272,
    y: 912,
    fontSize: 21,
    leading: 4,
    align: 'center',
    color: '#74848e',
  }),
  part(TicketBoxUI)('coinBox', { right: 16, y: 898 }),
  label('', { text: '本场结束后清零', right: 30, y: 950, fontSize: 21, color: '#b5541c' }),
) {}
