import { loader, preloadText } from '#engine';
import { EditionCfg } from '#launch/EditionCfg';
import { GameParams } from '#launch/GameParams';
import { MainVersion } from '#launch/MainVersion';
import { COMMON_ATLAS, LOGIN_ATLAS } from './atlases';
import { CONSENT } from './consent';
import { healthWarning } from './LoadBar2';
import { askLastServerAhead } from './lastServer';

async function preloadLastServer(): Promise<void> {
  const last = await askLastServerAhead();
  await preloadText(String(last?.name ?? ''), 'KaiTi');
}

/** Asks at once for all that the login page shows. A page knows from the start where that lies, and mostly who plays. */
export function preloadLogin(): Promise<unknown> {
  const { platform, h5vars } = GameParams;
  MainVersion.init();
  return Promise.all([
    h5vars.userName && preloadLastServer(),
    ...[COMMON_ATLAS, LOGIN_ATLAS].map(url => loader.request(url, 'atlas')),
    ...[EditionCfg.loginBgUrl, EditionCfg.getLogoSkin(platform)].map(url => loader.request(url, 'image')),
    preloadText(healthWarning() + CONSENT.full + EditionCfg.getInfoByPlatform(platform), 'SimHei'),
  ]);
}
