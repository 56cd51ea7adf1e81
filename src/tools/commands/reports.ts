/*
 * Collects facts about the running client: version and screen, cache paths, launch values, picture
 * memory, the nodes under a click and the markup in the tables. Some functions return text for the
 * caller, others print it themselves. No state is kept between calls.
 */
import { log } from '#core/globals';
import { ConfigManager } from '#core/resources/ConfigManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { browser, type DisplayNode, loader, type PointerInfo, stage, textures } from '#engine';
import { inAppShell } from '#launch/appShell';
import { GameParams } from '#launch/GameParams';
import { GlobalFlags } from '#tables/GlobalFlags';
import { Alert } from '#ui/messages/Alert';
import { MHTMLDivElement } from '#ui/text/MHTMLDivElement';

/** Launch values that would let another log in as the player. The sizes of the design are none. */
const SECRET = /^(?!design).*sign|^args$|token|^extraData$|session/i;
const MARKUP = /<span|<font/;

export function showLines(lines: readonly string[]): void {
  // Each line is escaped before the join, so that only the line breaks added here act as markup.
  Alert.show(lines.map(HtmlUtil.escape).join('<br/>'), { twoButtons: false, align: 'left' });
}

export function cachePaths(): string[] {
  const pathOf = (cache?: { getCachePath?(): string }) => cache?.getCachePath?.() ?? '';
  return [`${pathOf(globalThis.appcache as object)}=`, pathOf(globalThis.conch)];
}

export function versionReport(): string[] {
  const { screen, navigator, innerWidth, innerHeight, devicePixelRatio } = globalThis;
  const [appPath, shellPath] = cachePaths();
  return [
    `version:${GlobalFlags.ver}`,
    `userAgent:${browser.userAgent}`,
    `appVersion:${navigator?.appVersion}`,
    `cw:${browser.width},${browser.height} w:${innerWidth},${innerHeight} rw:${stage.width},${stage.height}`,
    `screen:${screen?.availWidth},${screen?.availHeight}|${screen?.width},${screen?.height}`,
    `pixelRatio:${devicePixelRatio}`,
    `isWXTrial:${GlobalFlags.isWXTrial}`,
    ...(inAppShell() ? [`CachePath${appPath}`, shellPath!] : []),
  ];
}

export const launchReport = (): string =>
  JSON.stringify(GameParams, (key, value) => (SECRET.test(key) ? undefined : value));

export function printMemory(): void {
  // Rounds up to whole kilobytes first: 1500 bytes count as 2 KB, which is printed as 0.00195M.
  // The total adds up these rounded values.
  const megabytes = (bytes: number) => Math.ceil(bytes / 1024) / 1024;
  // Sorting works in place, so a copy is sorted and the engine's own collection keeps its order.
  const pictures = [...textures.pictures].sort((a, b) => b.bytes - a.bytes);
  const total = pictures.reduce((sum, { bytes }) => sum + megabytes(bytes), 0);
  const lines = pictures.map(
    ({ url, width, height, bytes }) => `${megabytes(bytes).toFixed(5)}M size:${width}*${height} ${url}\n`,
  );
  console.log(`总内存${total.toFixed(2)}M ${loader.root}\n${lines.join('')}`);
  TimerManager.instance.checkLoop();
  console.log(`loading: ${loader.running}`);
}

export function traceClick({ target }: PointerInfo): void {
  let trace = '';
  // Climbs from the clicked node to the root, giving for example "Button|btnHide,Box," with the
  // innermost node first.
  for (let node: DisplayNode | null = target; node; node = node.parent) {
    trace += `${node.constructor.name}${node.name && `|${node.name}`},`;
  }
  console.log(trace);
  // A click inside the debug panel is only printed, so that using the panel adds no lines to the
  // log it shows.
  if (!trace.includes('DebugPanel')) log('stage', trace);
}

/** Has the markup of all tables parsed. What is not well formed is reported. */
export function checkConfigHtml(): void {
  const view = new MHTMLDivElement();
  for (const table of ConfigManager.xmlData.keys()) {
    for (const cell of ConfigManager.getJsonList(table).flatMap(Object.values).map(String)) {
      // Setting the text is what makes the view parse; the result itself is not used.
      if (MARKUP.test(cell) && !cell.includes(`"'"`)) view.text = cell;
    }
  }
  view.destroy();
}
