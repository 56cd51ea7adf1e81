import type { DisplayNode } from '#engine';
import { LunJianModule } from '#modules/lunJian/LunJianModule';
import { TiaoZhanModule } from '#modules/tiaoZhan/TiaoZhanModule';
import { XianFuModule } from '#modules/xianFu/XianFuModule';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import type { MainUIViewUI } from './ui/MainUIViewUI';

/** What a control of the main screen stands for. */
export interface MainButton {
  readonly control: DisplayNode;
  /** The window that a click opens. */
  readonly opens?: number;
  /** The hub that it shows. Hubs are made at their first use. */
  readonly hub?: { getInstance(): { show(): void } };
  /** It is grey while this function is closed. A click then says what opens it. */
  readonly needs?: number;
  /** Its numbers for the guide, and for red points. */
  readonly guide?: number;
  readonly red?: number;
}

export const mainButtons = (view: MainUIViewUI): readonly MainButton[] => [
  { control: view.headBox, opens: UI.UI_SETTING },
  { control: view.btnRecharge, guide: 72 },
  { control: view.btn_sx, guide: 9 },
  { control: view.taskBox, guide: 8 },
  { control: view.chatBox, opens: UI.UI_CHAT, guide: 81 },

  { control: view.btn_mail, opens: UI.UI_EMAIL, red: 7 },
  { control: view.btn_dailyTask, opens: UI.UI_DAILY_TASK, needs: F.FUNCTION_DAILY_TASK, red: 44 },
  { control: view.btn_ws, opens: UI.UI_WU_SHEN, needs: F.FUNCTION_WUSHEN, guide: 106, red: 43 },
  { control: view.btnFeisheng, opens: UI.UI_ZDFS, guide: 61 },
  { control: view.btn_teHui, opens: UI.UI_SPECIAL_OFFER_GIFT },

  { control: view.horseBox, opens: UI.UI_HORSE, guide: 13 },
  { control: view.lblHorse, red: 4 },
  { control: view.xiakeBox, opens: UI.UI_PET, guide: 37 },
  { control: view.lblXiake, red: 5 },

  { control: view.btn_tianfu, needs: F.FUNCTION_TALENT, guide: 65, red: 3602 },
  { control: view.btn_cuiLian, opens: UI.UI_EQUIP_QUENCH, needs: F.FUNCTION_EQUIP_QUENCH, guide: 75, red: 900020 },
  { control: view.btnShenbing, opens: UI.UI_FABAO, needs: F.FUNCTION_FABAO, guide: 41, red: 11 },
  { control: view.btn_gongFa, opens: UI.UI_GONGFA, needs: F.FUNCTION_GONGFA, guide: 87, red: 40 },
  { control: view.btnWuji, opens: UI.UI_MI_FA_BASE, needs: F.FUNCTION_MI_FA, guide: 71, red: 1200020 },
  { control: view.btn_baoJia, opens: UI.UI_BAO_JIA, needs: F.FUNCTION_BAO_JIA, guide: 102, red: 42 },
  { control: view.btn_anQi, opens: UI.UI_AN_QI, needs: F.FUNCTION_AN_QI, red: 45 },
  { control: view.btnRune, opens: UI.UI_RUNE, needs: F.FUNCTION_RUNE, red: 46 },
  { control: view.btn_junXian, opens: UI.UI_JUN_XIAN_RANK, needs: F.FUNCTION_JUNXIAN },
  { control: view.btnJunZhuang, needs: F.FUNCTION_JUN_ZHUANG },

  { control: view.boxFightBoss, guide: 1 },
  { control: view.btn_auto, guide: 15 },
  { control: view.btn_level, opens: UI.UI_STONE_LEVEL, guide: 56, red: 3 },

  { control: view.btn_xianFu, hub: XianFuModule, guide: 17, red: 9 },
  { control: view.btn_xiulian, opens: UI.UI_STAGE, guide: 55, red: 2 },
  { control: view.btn_xiulian, red: 3601 },
  { control: view.btnLegion, opens: UI.UI_LEGION_MAIN, guide: 2, red: 13 },
  { control: view.btnJianghu, hub: TiaoZhanModule, guide: 27, red: 8 },
  { control: view.btn_fight, hub: LunJianModule, guide: 10, red: 37 },
  { control: view.btn_maoXian, opens: UI.UI_MAO_XIAN, guide: 11, red: 10 },
];
