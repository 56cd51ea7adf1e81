import { GameData } from '#data/GameData';
import { inAppShell } from '#launch/appShell';
import { deployment } from '#launch/deployment';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import type { ChannelSdk } from '#launch/reporters';

/** Among the digits of `versionClose`. */
export const ServiceDigit = { release: 5, trial: 6 };

export const isClosedBy = (digit: number) => Number(`${GameParams.h5vars.versionClose ?? ''}`[digit]) > 0;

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

function callShellService(): void {
  const { name, level } = GameData.roleVO;
  globalThis.callAppMethod?.('showKefu', `${GameData.roleUUID}`, name, `${level}`);
}

/** Opens the customer service, where the host has one. */
function serviceOfHost(): (() => void) | undefined {
  const { sdk } = globalThis;
  if (inAppShell()) return callShellService;
  if (GameGlobal.onWXMini && sdk) return () => callWechatService(sdk);
  if (GameGlobal.onTTMini && sdk) return () => sdk.openCustomerServiceConversation?.({ type: 2 });
  return GameGlobal.swan?.openCustomerServiceConversation && GameGlobal.onChatToCustomerService;
}

/** A launch may close it. */
export function hasCustomerService(): boolean {
  const isClosed = isClosedBy(globalThis.isWXTrial ? ServiceDigit.trial : ServiceDigit.release);
  return !isClosed && !!serviceOfHost();
}

export const callCustomerService = () => serviceOfHost()?.();
