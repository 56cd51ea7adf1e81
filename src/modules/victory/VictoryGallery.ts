/*
 * Opens the result window in its various states without a fight, by sending the same
 * `OPEN_VICTORY` event that a real result uses. Each case gives a show type and a function id,
 * which picks the window in `VictoryModule`. The tower cases also overwrite the shared tower data.
 */
import { DispatchManager } from '#core/schedule/DispatchManager';
import { XiangMoTaData } from '#data/contests/XiangMoTaData';
import { GameData } from '#data/GameData';
import { DisplayNode } from '#engine';
import { type FightResultVO, ShowType, SWEEP } from '#modules/fight/FightResultVO';
import type { KillDemonTowerMain_C, PropsVO } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';

const { FUNCTION_XIANG_MO_TA, FUNCTION_QUNXIANHUI, FUNCTION_DOU_FA } = FunctionConst;

/**
 * Halves the count at each step: 40, 20, 10 and 5.
 */
const reward = [240002, 230102, 230201, 230202].map(
  (templateId, index) => ({ templateId, count: 40 >> index }) as PropsVO,
);

/**
 * `more` is spread last, so it can replace the defaults; the loss case empties `reward` that way.
 */
function show(showType: number, functionId: number, more: Partial<FightResultVO> = {}): void {
  DispatchManager.dispatchEventN(ModuleCommand.OPEN_VICTORY, { showType, functionId, reward, ...more });
}

function showTower(addCount: number): void {
  // Set before the window opens, since the tower's state is read from here and not from the
  // result. `fightNextFloor` would start floor 102.
  XiangMoTaData.getInstance().msg = { id: 102, addCount } as KillDemonTowerMain_C;
  show(ShowType.win, FUNCTION_XIANG_MO_TA);
}

/** The windows of results, in each of their states. */
export class VictoryGallery extends DisplayNode {
  static readonly inGame = true;

  readonly cases = {
    win: () => show(ShowType.win, 0),
    loss: () => show(ShowType.loss, 0, { reward: [] }),
    contest: () => show(ShowType.win, FUNCTION_DOU_FA),
    tower: () => showTower(0),
    towerBonus: () => showTower(1),
    sweep: () => {
      // Stands in for an opponent, as no fight has been fought that could name one; the frame is
      // borrowed from the player.
      const targetRank = { name: '洛清寒', head: { head: 5002, grade: 3, frame: GameData.roleVO.frame } };
      show(ShowType.win, FUNCTION_QUNXIANHUI, { type: SWEEP, targetRank, resultDes: '成功战胜对方5次' });
    },
  };
}
