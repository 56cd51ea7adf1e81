import { box, button, Dialog, data, image, layoutOf } from '#engine';
import type { FcmState_C } from '#proto';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';
import { mhtml } from '#ui/text/parts';

const RULES = [
  '按照国家网络游戏防沉迷系统的要求，未满18周岁的玩家和身份信息不完整的玩家将受到游戏时间的限制；年满18周岁的玩家填写身份信息后即可自由游戏。',
  '您填写的身份信息仅用于实名认证，我们会严格保密，不会用于其他用途，也不会提供给无关的第三方。',
  '未完成认证的账号最多只能进行1小时的游戏体验，且无法进行充值。',
]
  .map(paragraph => '&nbsp;'.repeat(4) + paragraph)
  .join('<br/><br/>');

const text = { color: '#dbd0b3', stroke: 2, strokeColor: '#101c22' } as const;

export class FcmSignPanelUI extends layoutOf(Dialog)(
  { width: 980, height: 540 },
  data<FcmState_C>(),
  image('', { skin: 'res/bg/addHurtGiftbg.png', width: 980, height: 540, mouseEnabled: false }),
  image('', { skin: 'res/ui/platform/phoneGift/img_girl.png', x: 20, bottom: 0, width: 150, height: 242 }),
  box(
    '',
    { centerX: 0, width: 860, height: 540 },
    image('', { skin: 'fcm/img_song.png', centerX: 0, y: 24 }),
    image('', {
      ...look.darkPlate,
      x: 35,
      y: 90,
      width: 790,
      height: 206,
      alpha: 0.8,
    }),
    mhtml('txt_desc', {
      ...text,
      text: RULES,
      x: 55,
      y: 102,
      width: 750,
      height: 200,
      fontSize: 18,
      leading: 2,
      wordWrap: true,
    }),
    image('', { skin: 'fcm/img_di.png', centerX: 0, y: 310, width: 520, height: 104 }),
    itemGridHBox('grid', { type: 3, align: 'center', centerX: 0, y: 322, width: 473, height: 80 }),
    mhtml('txt_time', { ...text, centerX: 0, y: 424, height: 30, align: 'center', fontSize: 20 }),
    button('btn_go', {
      skin: 'common/btn_157.png',
      label: '立即登记',
      labelSize: 24,
      labelColors: '#fefeff',
      centerX: 0,
      y: 464,
    }),
  ),
  button('btnClose', { ...look.close, right: 10, top: 10 }),
) {}
