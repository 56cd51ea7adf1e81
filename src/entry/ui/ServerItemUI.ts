/*
 * Lays out the list cell for one server: a button with its name, under a state picture and a mark
 * for new servers.
 */
import { box, button, data, image, layout } from '#engine';
import type { ServerRecord } from '#launch/LoginServer';

/**
 * `box` covers the whole button, so its mouse is off to let presses through. The padding of 62
 * keeps the name clear of both pictures.
 */
export class ServerItemUI extends layout(
  { width: 348, height: 58 },
  data<ServerRecord>(),
  button('btnServer', {
    skin: 'selectService/btnServer.png',
    stateNum: 1,
    width: 348,
    height: 58,
    label: '1服-同舟共济',
    labelFont: 'KaiTi',
    labelSize: 23,
    labelPadding: '0,62,0,62',
  }),
  box(
    'box',
    { width: 348, height: 58, mouseEnabled: false },
    image('imgState', { skin: 'selectService/putong.png', x: 18, centerY: 0 }),
    image('iconNew', { skin: 'selectService/newServer.png', right: 8, centerY: 0 }),
  ),
) {}
