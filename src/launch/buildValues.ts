import type { LaunchVars } from './LaunchVars';

/** Its change makes every file load anew. */
export const BASE_VERSION = '0.676';
/** That of the login pages and their files. */
export const LOGIN_VERSION = '678';

/** Functions that are hidden everywhere, and the one that a portal hides besides. */
const HIDDEN = ',70930,70258,70259,70260';
const MICRO_CLIENT = '70955';

/** Adds to launch values what this build knows, wherever it runs. The page's boot script calls it: no newer built-in here. */
export function addBuildValues(vars: LaunchVars): LaunchVars {
  vars.hideFuncs = (vars.platform === 'CORVENT' ? MICRO_CLIENT : '') + HIDDEN;
  vars.baseVer = BASE_VERSION;
  vars.loginVersion = LOGIN_VERSION;
  vars.readAds = true;
  return vars;
}
