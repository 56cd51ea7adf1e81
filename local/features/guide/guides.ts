import { GuideStepType } from '#modules/guide/GuideStepVO';
import { GuideTriggerType as Trigger } from '#modules/guide/GuideTriggerType';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';

const { FORCED, OPTIONAL } = GuideStepType;

/** The numbers under which controls register. */
const Control = { dig: 1, task: 8, attributes: 9, autoDig: 15, chat: 81, firstItem: 1019 };
/** Where a step's text stands. */
const Side = { above: 0, aboveRight: 1, below: 4, belowRight: 3 };

/** A step's number begins with that of its guide. */
export const guideStep = [
  { step: 101, control: Control.dig, type: OPTIONAL, direction: Side.above, text: '点击这里砸开神石' },
  { step: 1901, control: Control.dig, type: OPTIONAL, direction: Side.above, text: '神石里还藏着宝贝<br/>快来砸开吧' },
  { step: 301, control: Control.dig, direction: Side.above, text: '砸开神石<br/>就能得到装备' },
  { step: 401, control: Control.task, direction: Side.above, text: '任务完成了<br/>点击领取奖励' },
  { step: 501, control: Control.attributes, type: OPTIONAL, direction: Side.above, text: '在这里查看全部属性' },
  { step: 601, control: Control.autoDig, direction: Side.above, text: '可以自动砸石了' },
  { step: 701, control: Control.firstItem, direction: Side.belowRight, text: '点击物品查看用途' },
  {
    step: 801,
    control: Control.chat,
    type: FORCED,
    focusing: 1,
    direction: Side.above,
    extraClose: `${FunctionUIConst.UI_CHAT}`,
    text: '与各路道友<br/>打个招呼吧',
  },
  { step: 100101, control: Control.chat, direction: Side.above, text: '聊天' },
];

export const guide = [
  { id: 1, text: '砸石提示', type: Trigger.HANDLE, steps: '101' },
  { id: 19, text: '闲置提示', type: Trigger.STATIC_HANDLE, parameter: 5, steps: '1901' },
  { id: 3, text: '砸石寻宝', type: Trigger.ACCEPT_MISSION, parameter: 1002, steps: '301' },
  { id: 4, text: '领取任务', type: Trigger.UNDELIVERY_MISSION, parameter: 1001, steps: '401' },
  { id: 5, text: '查看属性', type: Trigger.FINISH_STEP, parameter: 401, steps: '501' },
  { id: 6, text: '自动砸石', type: Trigger.FUNCTION_OPEN, parameter: FunctionConst.FUNCTION_STONE_AUTO, steps: '601' },
  { id: 7, text: '查看物品', type: Trigger.ADD_TO_STAGE, parameter: Control.firstItem, steps: '701' },
  { id: 8, text: '初识道友', type: Trigger.HANDLE, steps: '801' },
];

export const guide2Pc = [
  { id: 1001, text: '聊天提示', type: Trigger.HANDLE, steps: '100101', mainstop: 1, res: 'res/bg/img_guideChat.png' },
];
