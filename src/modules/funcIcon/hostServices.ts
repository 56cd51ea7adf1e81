import { GameData } from '#data/GameData';
import { deployment } from '#launch/deployment';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { PageUtil } from '#platform/PageUtil';
import { FunctionConst as F } from '#tables/FunctionConst';
import { PlatformConst } from '#tables/PlatformConst';

function open(address: string): void {
  if (address) PageUtil.callWindowOpen(address);
}

function openSurvey(): void {
  const { sdk } = globalThis;
  if (!GameGlobal.onMiniGame || !sdk) return;
  const { appId, appName, channel, userInfo: { openId, loginType, token, accountId } = {} } = sdk;
  const { UUID: roleId, name: nickname, level } = GameData.roleVO;
  sdk.survey?.({
    ...{ appId, appName, channel, openId, loginType, token, accountId, roleId, nickname, level },
    ...deployment.customerService,
    areaId: globalThis.isWXTrial ? 1 : 0,
    serverId: GameParams.serverId,
    fail: ({ code, message = '' }) => code === 'cancel' || sdk.modal?.message(message),
  });
}

function openGift(): void {
  const { platform, loginUrl, userName } = GameParams;
  if (platform === PlatformConst.PF_yonvrel) open(deployment.pages.portalGift);
  if (platform === PlatformConst.PF_VARDOLT) {
    open(`${loginUrl}elbrant/take_bag.php?guid=${encodeURIComponent(userName)}&cardType=1`);
  }
}

function openGroup(): void {
  const { pages, welfareGroupKey } = deployment;
  if (pages.joinGroup && welfareGroupKey) open(`${pages.joinGroup}?idkey=${welfareGroupKey}`);
}

function openService(): void {
  const { platform } = GameParams;
  if (platform === PlatformConst.PF_ROVNEK) open(deployment.pages.portalService);
  if (platform === PlatformConst.PF_ZOLBRIN) globalThis.parent?.postMessage({ id: 'showService', pay: 0 }, '*');
}

/** By function, the icons that lead out of the game: to a portal's page, or to a service of the host. */
export const HOST_SERVICES: Readonly<Record<number, (() => void) | undefined>> = {
  [F.FUNCTION_WENJUAN]: openSurvey,
  [F.FUNCTION_RED_BAO]: openGift,
  [F.FUNCTION_FU_LI_QUN]: openGroup,
  [F.FUNCTION_ROVNEK_ACTIVE]: () => open(deployment.pages.portalActivity),
  [F.FUNCTION_ROVNEK_KEFU]: openService,
  [F.FUNCTION_ROVNEK_HEZI]: () => open(deployment.pages.portalGameBox),
};
