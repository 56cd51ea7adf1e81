import { log } from '#core/globals';
import { GameData } from '#data/GameData';
import { HorseConfig } from '#data/growth/HorseConfig';
import { DongTianData } from '#data/home/DongTianData';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type { EnterScene_C } from '#proto';
import { PkType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';

function takeRole(message: EnterScene_C): void {
  const { roleVO } = GameData;
  const { userVO, isRecharge: hadRecharge, rmb, totalRmb } = message;
  Object.assign(roleVO, { currCountryId: 0, hadRecharge, rmb, totalRmb });
  roleVO.updateUserVO(userVO);
  roleVO._blood = Math.max(0, Number(userVO?.hp?.hp?.value ?? 0));
  roleVO.updatePrivilege(message);
  roleVO.updateUserLoginVO(message.userLoginVO);
  roleVO.updateBattleAttributeVO(message.attrs);
  roleVO.updateUserResourceVO(message.resources);
  if (roleVO.pkType <= 0) roleVO.pkType = PkType.PK_PEACE;
}

/** A role that may ride has at least the first mount. */
function giveMount(): void {
  if (GameData.myHorseID || !FuncOpenManager.getInstance().checkFuncOpen(FunctionConst.FUNCTION_HORSE)) return;
  GameData.roleVO.horseId = GameData.myHorseID = Math.max(0, HorseConfig.getInstance().baseSkinId);
}

/** Takes all that the server tells of the own role when it lets it in. */
export function takeEntrance(message: EnterScene_C): void {
  const { stoneLv: stoneLevel, lingZhenLv, horseTid, openIds } = message;
  Object.assign(GameData.roleVO, { isEnterScene: true, stoneLevel, lingZhenLv, horseTid });
  FuncOpenManager.getInstance().initFuncOpen(openIds);
  log('功能开启', `功能ID:${JSON.stringify(openIds)}`);
  takeRole(message);
  giveMount();
  GameData.oldPower = GameData.roleVO.power;
  GameData.battlePet = message.fightPet;
  GameData.fabao = message.fabao;
  GameData.chapter = message.chapter || GameData.chapter;
  DongTianData.getInstance().dtTime = message.dtTime;
}
