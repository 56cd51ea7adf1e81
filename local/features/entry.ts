/*
 * Supplies the files and pictures for login, server selection and role creation. Files are given
 * as functions, so their text is built when it is asked for, and the legal documents all come from
 * one generator fed by a record of titles. Pictures are requests that name a kind, often with a
 * size and a caption, and the art code is left to draw them. Two runs of pictures are generated
 * from lists, the logos and the heads of the role bodies. Nothing here depends on a player or
 * keeps state.
 */
import { JOB_BODIES } from '#local/samples/looks';
import type { FrameRequest } from '../art';
import type { Feature } from '../Feature';
import { CONTENT_VERSION } from '../keeping';

/**
 * The key becomes part of the file name and the value the title used in the text: privacy is
 * served as login/privacy_BELMORO.xml. The keys therefore have to match the names that the client
 * asks for. An entry added here gets its file without any other change, since the files are
 * generated from this record.
 */
const DOCUMENTS = {
  privacy: '隐私政策',
  service: '用户服务协议',
  children: '儿童隐私保护政策',
  infoshare: '第三方SDK目录共享清单',
  infouse: '个人信息收集使用清单',
  infoprivacy: '个人信息与隐私保护',
};

/** Stands for the document that whoever runs the game writes. */
function sampleDocument(name: string): string {
  // Pairs of a heading and its paragraph. Only the first paragraph contains the title, so the
  // documents differ in that one place and share the rest. The order here is the order on the
  // page.
  const sections = [
    ['总则', `本文件是本地世界的《${name}》样例，仅用于开发与测试，正式运营时由运营方提供。`],
    ['我们收集的信息', '本地世界只在内存中保存账号名与游戏进度，停止运行后即被清除，不会发送到任何其他地方。'],
    ['信息的使用', '账号名仅用于登录与显示角色，不作其他用途。'],
    ['您的权利', '您可以随时取消勾选同意框，已保存的同意记录会一并删除。'],
    ['未成年人保护', '未成年人应在监护人的陪同下阅读本文件，并合理安排游戏时间。'],
  ];
  // The number comes from the position, counted from 1: the first pair has i = 0 and begins with
  // "1. 总则". Moving or inserting a section renumbers the others by itself, so the headings must
  // not carry numbers of their own. The text goes into the markup as it is, so a literal angle
  // bracket in a section would be read as a tag.
  const texts = sections.map(
    ([head, text], i) => `<span color='#b0562c'>${i + 1}. ${head}</span><br/>${text}<br/><br/>`,
  );
  // Joined with nothing between, because a section already ends in two line breaks. The result is
  // a run of markup without a root element, although the file is named .xml.
  return texts.join('');
}

/** What the login client loads before there is a game. */
export const entry: Feature = {
  files: {
    'version.json': () => JSON.stringify({ v: CONTENT_VERSION, files: {}, paths: {} }),
    'login/serviceTip.json': () => JSON.stringify({ 2: '正在维护，预计稍后开放' }),
    ...Object.fromEntries(
      Object.entries(DOCUMENTS).map(([id, name]) => [`login/${id}_BELMORO.xml`, () => sampleDocument(name)]),
    ),
  },

  pictures: [
    { name: 'login/res/bg.jpg', kind: 'moonlitTemple', width: 1640, height: 1720 },
    { name: 'login/res/bg_qq.jpg', kind: 'landscape', width: 1640, height: 1720 },
    { name: 'login/res/createRole1/createRoleBg1.jpg', kind: 'skyStage', width: 1640, height: 1720 },
    ...['logo', 'logo_wx', 'logo_brenmal', 'logo_ilvrot'].map(
      (logo): FrameRequest => ({ name: `login/res/${logo}.png`, kind: 'brand', text: '修仙\nAshvelde' }),
    ),
    {
      name: 'login/res/micro.png',
      kind: 'signboard',
      text: '微端下载\n当前浏览器无法运行游戏，请下载客户端\n立即下载',
    },
    { name: 'login/res/nomicro.png', kind: 'signboard', text: '温馨提示\n当前浏览器无法运行游戏，请更换或升级浏览器' },
    { name: 'res/av/btnPlay.png', kind: 'play', width: 96, height: 96 },
    { name: 'res/av/btnClose.png', kind: 'close', width: 65, height: 68, states: 1 },
    { name: 'res/av/btnPlay2.png', kind: 'play', width: 96, height: 96 },

    { name: 'comp2/txtBg.png', kind: 'veil' },
    { name: 'comp2/proLight.png', kind: 'halo', width: 60, height: 60 },
    { name: 'comp2/btn_start.png', kind: 'fightButton', width: 260, height: 88, text: '开始游戏' },
    { name: 'comp2/btn_110_1.png', kind: 'mainButton', width: 110, height: 46 },
    { name: 'comp2/bnt_3_2.png', kind: 'secondButton', width: 110, height: 46 },
    { name: 'comp2/promptBg.png', kind: 'popup', grid: '20,20,20,20' },
    { name: 'comp2/tipsBg.png', kind: 'popup', grid: '20,20,20,20' },
    { name: 'comp2/img_titleBg.png', kind: 'head', width: 370, height: 46 },

    { name: 'selectService/img_closeBg.png', kind: 'empty' },
    { name: 'selectService/frame.png', kind: 'amount', width: 420, height: 64 },
    { name: 'selectService/txtBg.png', kind: 'amount', width: 80, height: 52, grid: '12,18,12,18' },
    { name: 'selectService/btnChangeServer.png', kind: 'smallButton', width: 72, height: 38, states: 1, text: '换区' },
    { name: 'selectService/agreeBg.png', kind: 'dark', grid: '8,8,8,8' },
    { name: 'selectService/agreeBgLight.png', kind: 'white', grid: '8,8,8,8' },
    { name: 'selectService/tcnk.png', kind: 'checkBox', states: 2 },
    { name: 'selectService/tip.png', kind: 'ageMark', text: '12+' },
    {
      name: 'selectService/btnAnd.png',
      kind: 'emblem',
      width: 84,
      height: 84,
      text: '公告',
      shape: 'scroll-unfurled',
      material: 'paper',
    },
    {
      name: 'selectService/btnClear.png',
      kind: 'emblem',
      width: 84,
      height: 84,
      text: '清理',
      shape: 'broom',
      material: 'amber',
    },
    {
      name: 'selectService/btnChange.png',
      kind: 'emblem',
      width: 84,
      height: 84,
      text: '换账号',
      shape: 'two-shadows',
      material: 'jade',
    },
    { name: 'selectService/btnCate.png', kind: 'tab', width: 196, height: 78, states: 2 },
    { name: 'selectService/btnServer.png', kind: 'card', width: 348, height: 58, states: 1 },
    { name: 'selectService/newServer.png', kind: 'ribbon', width: 52, height: 28, text: '新服' },
    { name: 'selectService/putong.png', kind: 'jadeLamp' },
    { name: 'selectService/hotArea.png', kind: 'redLamp' },
    { name: 'selectService/newArea.png', kind: 'goldLamp' },
    { name: 'selectService/qidai.png', kind: 'blueLamp' },
    { name: 'selectService/weiArea.png', kind: 'greyLamp' },

    { name: 'createRole1/btn_start.png', kind: 'fightButton', width: 260, height: 88, text: '开始游戏' },
    { name: 'createRole1/enterNameBg.png', kind: 'amount', width: 265, height: 42 },
    { name: 'createRole1/img_headframe.png', kind: 'shadow', width: 150, height: 150 },
    { name: 'createRole1/img_select.png', kind: 'ring', width: 164, height: 164 },
    ...JOB_BODIES.map(
      ([body], i): FrameRequest => ({ name: `createRole1/img_head${i + 1}.png`, kind: 'medallion', body }),
    ),
  ],
};
