import { loader } from '#engine';
import { deployment } from '#launch/deployment';
import { GameParams } from '#launch/GameParams';
import type { ShareEntry } from '#launch/MiniPlatform';
import { isRecord } from './readRecord';

const FOLDER = 'login/res/weChatShare/';
/** Titles by picture. */
export const SHARE_FILE = `${FOLDER}share.json`;
const USUAL_PICTURE = '8001';

/** What friends may see of the game: all that the file of titles names, or the usual picture while there is none. */
export function readShareEntries(): ShareEntry[] {
  const titles = loader.held(SHARE_FILE, 'json');
  const named = isRecord(titles) ? Object.entries(titles) : [];
  const entries = named.length ? named : [[USUAL_PICTURE, deployment.shareTitle] as const];
  const { cdnPath, loginVersion } = GameParams;
  return entries.map(([picture, title]) => ({
    title: String(title),
    imageUrl: `${cdnPath}${FOLDER}${picture}.jpg?v=${loginVersion}`,
    query: '',
  }));
}
