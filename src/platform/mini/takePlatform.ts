import { Browser, useBrowser } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import type { MiniDevice } from './MiniDevice';

/** The platforms by the name of their global object. The others may offer one by the last name too. */
const PLATFORMS = [
  ['qq', 'onQQMini'],
  ['tt', 'onTTMini'],
  ['qg', 'onVivoMini'],
  ['wx', 'onWXMini'],
] as const;

/** Finds the platform that runs the game, and notes it and its device. */
export function takePlatform(): MiniDevice {
  const host = globalThis as Record<string, unknown>;
  const found = PLATFORMS.find(([name]) => host[name]);
  if (!found) throw new Error('No mini-game platform is here');
  const [name, flag] = found;
  const device = host[name] as MiniDevice;
  const flags = { swan: device, onMiniGame: true, [flag]: true };
  Object.assign(host, flags);
  Object.assign(GameGlobal, flags, { openCacheFile: Boolean(host.openCacheFile) });

  const { platform, windowWidth: clientWidth, windowHeight: clientHeight, safeArea } = device.getSystemInfoSync();
  const navigator = { userAgent: platform === 'ios' ? 'iPhone' : 'Android' };
  useBrowser(new Browser({ navigator, document: { documentElement: { clientWidth, clientHeight } } }));
  GameParams.cutTop = safeArea?.top ?? 0;
  return device;
}
