/*
 * Finds the path of an installed browser, and on a Debian-like system run by root installs
 * Chromium when there is none. Callers use `needBrowser`, which searches, installs if need be and
 * searches again, and throws if that has not helped. Run as a script, it does the same ahead of
 * time and reports failure by its exit code.
 */
import { execFileSync, spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { pathToFileURL } from 'node:url';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'microsoft-edge'];

function runs(file: string): boolean {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** The browser that tests and pictures use: ASHVELDE_BROWSER, else the first one on PATH. */
function findBrowser(): string | undefined {
  const set = process.env.ASHVELDE_BROWSER;
  if (set) return set;
  const folders = (process.env.PATH ?? '').split(delimiter);
  // Names go before folders: `chromium` in the last folder of PATH wins over `google-chrome` in
  // the first.
  return NAMES.flatMap(name => folders.map(folder => join(folder, name))).find(runs);
}

/** Debian has the browser as a package, which root may install. */
function installBrowser(): void {
  // Where there is no `getuid`, as on Windows, this returns too. A missing `apt-get` gives a
  // status of null and does not throw.
  if (process.getuid?.() !== 0 || spawnSync('apt-get', ['--version']).status !== 0) return;
  console.log('No browser found: installing chromium.');
  execFileSync('apt-get', ['update'], { stdio: 'ignore' });
  execFileSync('apt-get', ['install', '-y', '--no-install-recommends', 'chromium'], { stdio: 'ignore' });
}

export function needBrowser(): string {
  if (!findBrowser()) installBrowser();
  const browser = findBrowser();
  if (!browser) throw new Error('No browser found: install Chromium, or set ASHVELDE_BROWSER to the path of one.');
  return browser;
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  try {
    needBrowser();
  } catch (error) {
    console.error((error as Error).message);
    process.exit(1);
  }
}
