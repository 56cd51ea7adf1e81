import { GuideStepType } from '#modules/guide/GuideStepVO';
import { GuideTriggerType as Trigger } from '#modules/guide/GuideTriggerType';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { guideTables, Side } from './steps';

/** The client itself asks for this number, whenever the role is to dig. */
export const DIG_HINT = 1;
/** The ways to which tasks send the player. */
export const FIGHT_HINT = 51;
export const QUENCH_HINT = 52;
/** From this level on an idle player is left alone. */
const KNOWS_DIGGING = 3;

const optional = { type: GuideStepType.OPTIONAL };
const forcedChat = { type: GuideStepType.FORCED, focusing: 1, extraClose: `${FunctionUIConst.UI_CHAT}` };

/** The hints that may come again and again. The tutorial hangs on the main missions. */
const main = guideTables([
  { id: DIG_HINT, text: '砸石提示', type: Trigger.HANDLE, steps: [['dig', '点击这里砸开神石', optional]] },
  {
    id: FIGHT_HINT,
    text: '战斗提示',
    type: Trigger.HANDLE,
    steps: [['adventure', '下山冒险<br/>降妖除魔', { ...optional, direction: Side.aboveLeft }]],
  },
  { id: QUENCH_HINT, text: '淬炼提示', type: Trigger.HANDLE, steps: [['quenching', '在这里淬炼装备', optional]] },
  { id: 8, text: '初识道友', type: Trigger.HANDLE, steps: [['chat', '与各路道友<br/>打个招呼吧', forcedChat]] },
  {
    id: 19,
    text: '闲置提示',
    type: Trigger.STATIC_HANDLE,
    parameter: KNOWS_DIGGING,
    steps: [['dig', '神石里还藏着宝贝<br/>快来砸开吧', optional]],
  },
]);

const second = guideTables([
  {
    id: 1001,
    text: '聊天提示',
    type: Trigger.HANDLE,
    steps: [['chat', '聊天']],
    mainstop: 1,
    res: 'res/bg/img_guideChat.png',
  },
]);

export const tables = {
  guide: main.guide,
  guide2Pc: second.guide,
  guideStep: [...main.guideStep, ...second.guideStep],
};
