import { inAppShell } from '#launch/appShell';
import { deployment } from '#launch/deployment';
import type { LaunchVars } from '#launch/LaunchVars';

/** Its change makes every file load anew. */
const BASE_VERSION = '0.676';
/** That of the login pages and their files. */
const LOGIN_VERSION = '678';

/** Functions that are hidden everywhere, and the one that a portal hides besides. */
const HIDDEN = ',70930,70258,70259,70260';
const MICRO_CLIENT = '70955';

const OLDEST_CHROME = 49;

/** What the page knows of itself. */
export interface PageFacts {
  readonly search: string;
  readonly userAgent: string;
  /** Where the page came from; ends in "/". */
  readonly root: string;
}

/** How the game comes to the player: as it is, with what old graphics drivers can do, or as a download. */
export type Road = 'current' | 'careful' | 'download';

const isDevelopment = (platform: string | undefined) => platform?.toLowerCase() === 'qorv';

/** For a page without launch values, as developers open it. */
function developmentLaunch({ root }: PageFacts): LaunchVars {
  const { userName, loginUrl, cdnPath } = deployment.development;
  const addresses = { loginUrl: loginUrl || root, cdnPath: cdnPath || root };
  return { userName, ...addresses, platform: 'qorv', testApp: 1, loaderDebug: 1 };
}

/** Reviewers see a release as players do. */
function applyReview(vars: LaunchVars): void {
  const { releaseAccount, inspectionAccount, inspectionContent } = deployment.review;
  const { userName, platform } = vars;
  if (!userName) return;
  if (Number(vars.debug) > 0 && userName === releaseAccount) Object.assign(vars, { debug: 0, version: 0 });
  if (platform === 'JAKMOR' && userName === inspectionAccount) vars.cdnPath = inspectionContent;
}

/** Without a word about debugging a launch is one for developers. */
const isRelease = (vars: LaunchVars) => Number(vars.debug) === 0;

function clientVersion(vars: LaunchVars, { search }: PageFacts): string {
  if (isRelease(vars)) return `${BASE_VERSION}_${LOGIN_VERSION}`;
  return search.includes('debug=2') ? LOGIN_VERSION : String(Date.now());
}

/** Adds to the launch values what this build knows. */
export function completeLaunch(given: LaunchVars | undefined, page: PageFacts): LaunchVars {
  const vars: LaunchVars = given ?? developmentLaunch(page);
  vars.hideFuncs = (vars.platform === 'CORVENT' ? MICRO_CLIENT : '') + HIDDEN;
  vars.baseVer = BASE_VERSION;
  vars.loginVersion = LOGIN_VERSION;
  vars.readAds = true;
  applyReview(vars);
  vars.clientVer = clientVersion(vars, page);
  if (isDevelopment(vars.platform)) vars.testApp = 1;
  if (!isRelease(vars) && page.search.includes('platform=WX')) vars.discount = 0.01;
  return vars;
}

function canPlay(userAgent: string): boolean {
  const isOldExplorer = /compatible.*MSIE/.test(userAgent) && !/Trident.*rv:11\.0/.test(userAgent);
  return !isOldExplorer && 'localStorage' in globalThis && !!document.createElement('audio').canPlayType;
}

export function chooseRoad(vars: LaunchVars, { search, userAgent }: PageFacts): Road {
  const isTestPhone = isDevelopment(vars.platform) && /Mobile|Android/.test(userAgent);
  if (inAppShell() || isTestPhone) return 'current';
  if (!canPlay(userAgent)) return 'download';
  const isOld = Number(/Chrome\/(\d+)/.exec(userAgent)?.[1]) < OLDEST_CHROME;
  const hasFailed = isRelease(vars) && search.includes('wqreload=1');
  return isOld || hasFailed ? 'careful' : 'current';
}
