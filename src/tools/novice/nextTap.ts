import { GuideID } from '#data/progress/GuideID';
import { TaskConfig } from '#data/progress/TaskConfig';
import { SettingManager } from '#data/SettingManager';
import { type DisplayNode, stage } from '#engine';
import { GodStoneModule } from '#modules/godStone/GodStoneModule';
import { GuideManager } from '#modules/guide/GuideManager';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { MissionData } from '#modules/mission/MissionData';
import { TianFuConfig } from '#modules/tianFu/TianFuConfig';
import { TalentCircle } from '#modules/tianFu/view/TalentCircle';
import { MissionStatus } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { middleOf } from '#ui/effects/middleOf';
import { LayerManager } from '#ui/layers/LayerManager';
import { Alert } from '#ui/messages/Alert';
import { isReached, shownNodesOf } from '../inspect/nodes';
import { pointedAt } from '../inspect/screen';
import { isCalled } from '../shot/findControl';

/** The main buttons of the windows to which missions lead, by name or text. No guide can point at most of them. */
const MAIN_BUTTONS = [
  'btn_jh',
  'sure',
  'btnBuy',
  'btnAddSpeed',
  '免费',
  'btn_dj',
  'btn_fight',
  'btnStart',
  'btnRadom',
  '收 集',
  'DongTianRoleItem',
];

const CLOSERS = ['img_mask', 'btnClose', 'close'];
/** Where a window without a close button is tapped away. */
const BESIDE = { x: 10, y: 10 };

const reached = (name: string) => shownNodesOf(stage).find(node => isCalled(node, name) && isReached(node));
const firstOf = (names: readonly string[]) => names.map(reached).find(Boolean);

/** Keeps the stronger piece. */
function decision(): DisplayNode | undefined {
  const {
    dataSource: piece,
    orgSource: worn,
    btnReplace,
    btnBroken,
  } = GodStoneModule.getInstance().decisions.equipRelace;
  return piece && (worn && Number(worn.power) >= Number(piece.power) ? btnBroken : btnReplace);
}

/** The arrow comes a moment after the panel, sooner than anybody has read it. */
function isArrowComing(): boolean {
  const guides = GuideManager.getInstance();
  return guides.currStepVO?.control === GuideID.ID7 && guides.checkUIShow(GuideID.ID7) && !pointedAt();
}

/** The last of those that glow. */
function litTalent(): DisplayNode | undefined {
  const circles = shownNodesOf(stage).filter(node => node instanceof TalentCircle);
  const lit = circles.filter(({ talent }) => talent && TianFuConfig.getInstance().canActivate(talent));
  return lit.filter(isReached).at(-1);
}

function asksForDigs(missionId = 0): boolean {
  const link = TaskConfig.getInstance().getTaskKuVOById(missionId)?.link;
  return !link || link.endsWith(`${FunctionUIConst.UI_STONE_AUTO}`);
}

function nextControl(): DisplayNode | undefined {
  const { singlePanel, dialog, prompt, top } = LayerManager;
  const alert = top.children.find(node => node instanceof Alert);
  if (alert) return alert.btnClose;
  const popup = [dialog, singlePanel].flatMap(layer => layer.uiList).find(node => node.displayed);
  if (popup) return popup;
  if (GlobalFlags.isTurnFight || isArrowComing()) return undefined;
  const mission = MissionData.getInstance().getMainMissionVO();
  const isDone = mission?.status === MissionStatus.COMPLETE;
  const shown = pointedAt();
  if (shown) return shown;
  if (LayerManager.hasOpenPanel() || prompt.numChildren) {
    return (
      (isDone ? undefined : (firstOf(MAIN_BUTTONS) ?? litTalent())) ??
      firstOf(CLOSERS) ??
      LayerManager.subPanel.maskLayer
    );
  }
  const isBusy = (GlobalFlags.diging || SettingManager.autoDig) && asksForDigs(mission?.missionId);
  return decision() ?? (isBusy && !isDone ? undefined : MainUIModule.getInstance().moduleUI?.taskBox);
}

/** What a player taps next who knows nothing of the game and does as he is shown, and where. Nothing while he waits. */
export function nextTap(): { control: DisplayNode; x: number; y: number } | undefined {
  const control = nextControl();
  if (!control) return undefined;
  return { control, ...(control === LayerManager.subPanel.maskLayer ? BESIDE : middleOf(control)) };
}
