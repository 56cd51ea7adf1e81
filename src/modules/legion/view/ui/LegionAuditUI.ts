import { box, button, checkBox, comboBox, Dialog, data, image, label, layoutOf, list } from '#engine';
import type { GuildPutInList_C } from '#proto';
import { look } from '#ui/controls/look';
import { lightDialog } from '#ui/messages/ui/lightDialog';
import { muted, rows } from './guildParts';
import { LegionAuditRenderUI } from './LegionAuditRenderUI';

export class LegionAuditUI extends layoutOf(Dialog)(
  { width: 640, height: 900 },
  data<GuildPutInList_C>(),
  ...lightDialog('申请列表'),
  label('', { text: '申请人数：', x: 40, y: 88 }),
  label('lblNum', { x: 154, y: 88 }),
  checkBox('chkPower', { ...look.checkBox, label: '按战力顺序', right: 40, y: 84 }),
  image('imgKong', { skin: 'res/bg/img_kong.png', centerX: 0, y: 250, visible: false }),
  list('list', { ...rows, cell: LegionAuditRenderUI, x: 33, y: 130, height: 494 }),
  box(
    '',
    { x: 33, y: 634, width: 574, height: 116 },
    image('', look.inset),
    checkBox('chkLimit', { ...look.checkBox, label: '入盟申请最低境界限制', x: 20, y: 18 }),
    comboBox('cmb', { ...look.comboBox, right: 20, y: 14, width: 168, itemWidth: 168, visibleNum: 8 }),
    checkBox('btnAuToPass', { ...look.checkBox, label: '允许其他玩家随机加入', x: 20, y: 66 }),
  ),
  button('btnRefuse', { ...look.sideButton, label: '一键拒绝', labelSize: 28, centerX: 0, y: 764 }),
  label('lblToday', { ...muted, centerX: 0, y: 836 }),
) {}
