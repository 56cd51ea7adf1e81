import { GameData } from '#data/GameData';
import { inAppShell } from '#launch/appShell';
import { deployment } from '#launch/deployment';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import type { ChannelSdk } from '#launch/reporters';

/** Among the digits of `versionClose`. */
export const ServiceDigit = { release: 5, trial: 6 };

export const isClosedBy = (digit: number) => Number(`${GameParams.h5vars.versionClose ?? ''}`[digit]) > 0;

/** Pages have no customer service, and a launch may close that of the others. */
export function hasCustomerService(): boolean {
  const isClosed = isClosedBy(globalThis.isWXTrial ? ServiceDigit.trial : ServiceDigit.release);
  return (GameGlobal.onMiniGame || inAppShell()) && !isClosed;
}

function callWechatService(sdk: ChannelSdk): void {
  const { appId, appName, channel } = sdk;
  const { openId, loginType, token, accountId } = sdk.userInfo ?? {};
  const { serverId, name: nickname, level } = GameData.roleVO;
  sdk.service?.({
    ...{ appId, appName, channel, openId, loginType, token, accountId },
    ...{ areaId: 1, serverId, roleId: GameData.roleUUID, nickname, level },
    targetAppId: deployment.customerService.targetAppId,
    success: console.info,
    fail: console.warn,
  });
}

export function callCustomerService(): void {
  const { sdk } = globalThis;
  const { name, level } = GameData.roleVO;
  if (inAppShell()) globalThis.callAppMethod?.('showKefu', `${GameData.roleUUID}`, name, `${level}`);
  else if (GameGlobal.onWXMini && sdk) callWechatService(sdk);
  else if (GameGlobal.onTTMini) sdk?.openCustomerServiceConversation?.({ type: 2 });
}
