import { box, hbox, image, layout, panel } from '#engine';

const ground = { skin: 'common/img_nameDi.png', sizeGrid: '10,10,10,10', left: 0, right: 0, top: 0, bottom: 0 };

export class SlotMachineUI extends layout(
  { width: 300, height: 184 },
  hbox(
    'hbox',
    { left: 0, right: 0, centerY: 0, space: 5, align: 'middle' },
    box('', {}, image('img1', ground), panel('panel1', { name: 'panel', width: 96, height: 100 }, box('box1'))),
    box('', {}, image('img2', ground), panel('panel2', { name: 'panel', width: 96, height: 100 }, box('box2'))),
    box('', {}, image('img3', ground), panel('panel3', { name: 'panel', width: 96, height: 100 }, box('box3'))),
  ),
) {}
