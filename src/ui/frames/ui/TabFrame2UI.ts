import { button, Dialog, image, layoutOf, part } from '#engine';
import { WindowLayer } from '#ui/layers/WindowLayer';
import { windowLook } from './windowLook';

export class TabFrame2UI extends layoutOf(Dialog)(
  { width: 720, height: 842 },
  // The ground's lower rim and shadow lie below the content.
  image('bg', { ...windowLook.ground, bottom: -16 }),
  image('title', windowLook.title),
  part(WindowLayer)('boxUI', { ...windowLook.content, bottom: 12 }),
  button('btnClose', windowLook.close),
  button('btn_close', windowLook.back),
) {}
