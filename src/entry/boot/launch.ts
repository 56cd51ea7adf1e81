import { inAppShell } from '#launch/appShell';
import { addBuildValues, BASE_VERSION, LOGIN_VERSION } from '#launch/buildValues';
import { deployment } from '#launch/deployment';
import type { LaunchVars } from '#launch/LaunchVars';
import type { ScriptSource } from './scripts';

const OLDEST_CHROME = 49;
/** Stands in the address after a start that failed. */
const RETRY = 'wqreload';

/** What the page knows of itself. */
export interface PageFacts {
  readonly search: string;
  readonly userAgent: string;
  /** Where the page came from; ends in "/". */
  readonly root: string;
  /** The browser knows the language of the current scripts. */
  readonly readsCurrent: boolean;
}

/** How the game comes to the player: as it is, as old browsers and graphics drivers can run it, or as a download. */
export type Road = 'current' | 'legacy' | 'download';

const isDevelopment = (platform: string | undefined) => platform?.toLowerCase() === 'qorv';

/** For a page without launch values, as developers open it. */
function developmentLaunch({ root }: PageFacts): LaunchVars {
  const { userName, loginUrl, cdnPath } = deployment.development;
  return {
    userName,
    loginUrl: loginUrl || root,
    cdnPath: cdnPath || root,
    platform: 'qorv',
    testApp: 1,
    loaderDebug: 1,
  };
}

/** Reviewers see a release as players do. */
function applyReview(vars: LaunchVars): void {
  const { releaseAccount, inspectionAccount, inspectionContent } = deployment.review;
  const { userName, platform } = vars;
  if (!userName) return;
  if (Number(vars.debug) > 0 && userName === releaseAccount) vars.debug = vars.version = 0;
  if (platform === 'JAKMOR' && userName === inspectionAccount) vars.cdnPath = inspectionContent;
}

/** Without a word about debugging a launch is one for developers. */
const isRelease = (vars: LaunchVars) => Number(vars.debug) === 0;

function clientVersion(vars: LaunchVars, { search }: PageFacts): string {
  if (isRelease(vars)) return `${BASE_VERSION}_${LOGIN_VERSION}`;
  return /debug=2/.test(search) ? LOGIN_VERSION : String(Date.now());
}

/** Adds to the launch values what build and page know. */
export function completeLaunch(given: LaunchVars | undefined, page: PageFacts): LaunchVars {
  const vars = addBuildValues(given ?? developmentLaunch(page));
  applyReview(vars);
  vars.clientVer = clientVersion(vars, page);
  if (isDevelopment(vars.platform)) vars.testApp = 1;
  if (!isRelease(vars) && /platform=WX/.test(page.search)) vars.discount = 0.01;
  return vars;
}

function canPlay(userAgent: string): boolean {
  const isOldExplorer = /compatible.*MSIE/.test(userAgent) && !/Trident.*rv:11\.0/.test(userAgent);
  const hasBasics = 'localStorage' in globalThis && 'Uint8Array' in globalThis;
  return !isOldExplorer && hasBasics && !!document.createElement('audio').canPlayType;
}

export function chooseRoad(vars: LaunchVars, { search, userAgent, readsCurrent }: PageFacts): Road {
  const isTestPhone = isDevelopment(vars.platform) && /Mobile|Android/.test(userAgent);
  if (inAppShell() || isTestPhone) return readsCurrent ? 'current' : 'legacy';
  if (!canPlay(userAgent)) return 'download';
  const chrome = /Chrome\/(\d+)/.exec(userAgent);
  if (chrome) console.log(chrome[0]);
  const isOld = Number(chrome?.[1]) < OLDEST_CHROME || !readsCurrent;
  const hasFailed = isRelease(vars) && /wqreload=1/.test(search);
  return isOld || hasFailed ? 'legacy' : 'current';
}

/** Shells and the desktop client bring the scripts themselves. Everywhere else they lie with the content. */
export function scriptSource(vars: LaunchVars): ScriptSource {
  const hasOwnFiles = (inAppShell() && !Number(vars.loaderDebug)) || globalThis.local_client;
  return hasOwnFiles ? { root: '', query: '' } : { root: vars.cdnPath ?? '', query: `?v=${vars.clientVer}` };
}

/** The query with which a page is loaded again after a failed start; none when that has been tried. */
export function retryQuery(search: string): string | undefined {
  const names: string[] = [];
  const pieces = search
    .slice(1)
    .split('&')
    .filter(piece => {
      const name = piece.slice(0, Math.max(0, piece.indexOf('=')));
      return name && names.indexOf(name) < 0 && names.push(name);
    });
  return names.indexOf(RETRY) < 0 ? `?${pieces.concat(`${RETRY}=1`).join('&')}` : undefined;
}
