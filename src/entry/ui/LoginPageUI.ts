/*
 * Lays out the login page: background and logo, a centred column that runs from the input fields
 * through the chosen server and the start button to the agreement, and a column of small buttons
 * at the upper left. The background and logo get no picture here.
 */
import { button, checkBox, hbox, htmlText, image, input, label, layout, vbox } from '#engine';

/** Keeps light text readable on the background picture. */
const outlined = { font: 'SimHei', color: '#fbf9fa', stroke: 1, strokeColor: '#16252b' } as const;
/**
 * Shared by the four inputs, which add only their prompts and, for the account, a limit of 16
 * characters. The padding leaves 380 - 36 = 344 for the text.
 */
const field = {
  skin: 'selectService/txtBg.png',
  sizeGrid: '12,12,12,12',
  width: 380,
  height: 52,
  padding: '0,18,0,18',
  font: 'SimHei',
  fontSize: 22,
  color: '#fbf9fa',
  promptColor: '#9fb3b3',
  align: 'center',
} as const;
/**
 * The side buttons have a single state, where the checkbox of the agreement has two.
 */
const side = { stateNum: 1 } as const;

/**
 * The columns stack their children in the order written here, so moving an entry moves it on the
 * screen. `boxLogin` is held at its bottom edge and therefore grows upwards, towards the logo, as
 * it gets taller. The server's name is 260 wide in a frame of 420, which leaves 80 on each side
 * for the state picture and the arrow. `imgAgree` comes first to lie behind the row, and its
 * negative edges carry it 14 past the sides and 6 past the top and bottom.
 */
export class LoginPageUI extends layout(
  { width: 720, height: 1280, centerX: 0, centerY: 0 },
  image('imgBg', { centerX: 0, centerY: 0 }),
  image('imgLogo', { centerX: 0, top: 96 }),
  vbox(
    'boxLogin',
    { centerX: 0, bottom: 240, align: 'center', space: 18 },
    input('txtaccount', { ...field, prompt: '账号', maxChars: 16 }),
    input('txtServer', { ...field, prompt: 'host:port' }),
    input('txtCdn', { ...field, prompt: 'cdn' }),
    input('txtParam', { ...field, prompt: 'param' }),
    htmlText('timeText', { ...outlined, stroke: 2, fontSize: 19, width: 290, align: 'center', wordWrap: true }),
    image(
      'dropServiceList',
      { skin: 'selectService/frame.png', width: 420, height: 64 },
      image('imgState', { skin: 'selectService/putong.png', x: 28, centerY: -1 }),
      label('lblServerName', {
        text: '公测1服',
        font: 'KaiTi',
        fontSize: 26,
        color: '#fdf3d8',
        width: 260,
        height: 64,
        align: 'center',
        valign: 'middle',
        centerX: 0,
      }),
      image('btnChangeServer', { skin: 'selectService/btnChangeServer.png', right: 18, centerY: -1 }),
    ),
    button('btnStart', { skin: 'comp2/btn_start.png' }),
    hbox(
      'boxAgree',
      { space: 10, align: 'middle' },
      image('imgAgree', {
        skin: 'selectService/agreeBg.png',
        sizeGrid: '8,8,8,8',
        left: -14,
        right: -14,
        top: -6,
        bottom: -6,
      }),
      checkBox('chk', { skin: 'selectService/tcnk.png', stateNum: 2 }),
      htmlText('txtAgree', { font: 'SimHei', fontSize: 19, color: '#fbf9fa' }),
    ),
  ),
  vbox(
    '',
    { left: 18, top: 120, space: 16 },
    button('iconAge', { ...side, skin: 'selectService/tip.png' }),
    button('btnClear', { ...side, skin: 'selectService/btnClear.png' }),
    button('btnChange', { ...side, skin: 'selectService/btnChange.png' }),
    button('btnAnnounce', { ...side, skin: 'selectService/btnAnd.png' }),
  ),
) {}
