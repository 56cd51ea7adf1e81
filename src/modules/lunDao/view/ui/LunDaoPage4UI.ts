/*
 * Lays out the bracket page with stage tabs, a group list that starts hidden and a guess button.
 */
import { box, button, layout, part } from '#engine';
import { look } from '#ui/controls/look';
import { StageTabs } from '../StageTabs';
import { groupBox } from './groupBox';
import { page } from './page';

/**
 * lineBox precedes itemBox, so lines are drawn beneath items.
 */
export class LunDaoPage4UI extends layout(
  page,
  box('lineBox', { x: 8, mouseEnabled: false }),
  box('itemBox', { x: 8, mouseEnabled: false }),
  part(StageTabs)('stageTabs', { centerX: 0, y: 324, space: 14 }),
  groupBox({ centerX: 0, y: 416, visible: false }),
  button('btn_jc', { ...look.mainButton, label: '竞 猜', centerX: 0, y: 1030 }),
) {}
