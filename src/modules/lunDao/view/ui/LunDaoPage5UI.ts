/*
 * Lays out the champion's page, with a homage button and, beneath it, the number of tries left
 * today, which reads 0 until code sets it.
 */
import { button, label, layout, part } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { look } from '#ui/controls/look';
import { Champion } from '../Champion';
import { page } from './page';

export class LunDaoPage5UI extends layout(
  page,
  part(Champion)('champion', { y: 360 }),
  button('btn_cb', { ...look.mainButton, label: '膜 拜', centerX: 0, y: 960 }),
  label('txt_count', { ...contestLook.light, text: '今天剩余次数:0', centerX: 0, y: 1034 }),
) {}
