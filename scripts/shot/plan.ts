/*
 * Turns the words of a command line into a list of pages to open, each with its query, cases and
 * steps. Options are taken out first; the remaining words are then used up from left to right. A
 * word either begins one or more targets or is added to the latest one, and some words take the
 * next word as their value. Anything that does not fit throws an error, whose message the caller
 * prints above the usage.
 */
import { readdirSync } from 'node:fs';
import { basename } from 'node:path';
import { parseArgs } from 'node:util';

export const USAGE = `npm run shot -- TARGET [WORD...] [TARGET [WORD...]]... [--sheet] [--long[=large]] [--height 1560] [--width 720]

Targets
  MailUI           a layout, where a layer would put it; followed by "framed", as the content of a frame
  ItemGallery      a gallery; followed by the names of cases or by "all", each of these ("case 12" for a number)
  mail/            all layouts and galleries in a folder of that name
  window 7011001   a window in the running game; followed by "params '[230103,1]'", opened with these
  window common/shop   one without an id, by its name in src/tools/tour/exceptions.ts
  game             the running game
  tour mail 70111  each page of the tour's windows, of all or of those that the words choose; it must stand last
Words behind a target
  situation a,b    situations of the local world
  click btn_get    clicks by name, class or text; "MailItem#2" is the second one, "360,900" a point
  300 600          pictures these moments, in ms since the start or the last click
  wait 3000        lets time pass
  snap             pictures the stage here too, not only at the end
--sheet lays the pictures on sheets of eight, shots/sheet.png; --sheet=name on shots/name.png
--long shows texts, lists, names and purses as long as real servers may send them; --long=large has longer texts and
numbers, but fewer entries`;

/**
 * Sitting tells these apart by their key and treats whatever is left as a click, so a new kind
 * needs a branch there as well.
 */
export type Step = { click: string } | { moment: number } | { wait: number } | 'snap';

/** One page that is opened, and what is done in it. */
export interface Target {
  /** What its pictures are called. */
  readonly name: string;
  readonly page: 'dev.html' | 'play.html';
  /**
   * Becomes the query of the page's address; addWord still writes to it while the words are read.
   */
  readonly query: Record<string, string>;
  /** Each of them gets a page of its own. */
  readonly cases: string[];
  readonly steps: Step[];
}

export interface Plan {
  readonly targets: readonly Target[];
  readonly size: { readonly width: number; readonly height: number };
  /** The name of the contact sheet, if there is to be one. */
  readonly sheet?: string;
  /** How long the data are that the world sends. */
  readonly long?: string;
}

/**
 * Each call makes new arrays and a new query, which matters because addWord changes them in place.
 */
const target = (name: string, page: Target['page'], query = {}): Target => ({
  name,
  page,
  query,
  cases: [],
  steps: [],
});
const view = (name: string) => target(name, 'dev.html', { show: name });

function viewsIn(folder: string): Target[] {
  // The slash in front lets a folder match only by its full name: "mail/" finds
  // "/modules/mail/ui/MailItemUI.ts" but nothing in "/oldmail/".
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).map(file => `/${file.replaceAll('\\', '/')}`);
  const views = files.filter(file => file.includes(`/${folder}`) && /(\/ui\/\w+UI|Gallery)\.ts$/.test(file));
  if (!views.length) throw new Error(`No folder ${folder} under src holds a layout`);
  // Sorted, so that the order of the pictures does not hang on how the folder is read.
  return views.sort().map(file => view(basename(file, '.ts')));
}

/** The targets that a word begins, if any. */
function targetsOf(word: string, next: () => string): Target[] | undefined {
  if (/^[A-Z]\w*UI$|^([A-Z]\w*)?Gallery$/.test(word)) return [view(word)];
  if (word.endsWith('/')) return viewsIn(word);
  if (word === 'game') return [target(word, 'play.html')];
  if (word !== 'window') return undefined;
  const window = next();
  return [target(`window-${window}`, 'play.html', { window })];
}

/**
 * The order of the branches decides what a word means. In a gallery, "100" is a moment and "click"
 * a step, so cases of such names need "case" before them. Outside a gallery an unknown word is an
 * error.
 */
function addWord({ query, cases, steps }: Target, word: string, next: () => string): void {
  if (word === 'situation' || word === 'params') query[word] = next();
  else if (word === 'framed') query[word] = '';
  else if (word === 'click') steps.push({ click: next() });
  else if (word === 'wait') steps.push({ wait: Number(next()) });
  else if (word === 'snap') steps.push(word);
  else if (/^\d+$/.test(word)) steps.push({ moment: Number(word) });
  else if (query.show?.endsWith('Gallery')) cases.push(word === 'case' ? next() : word);
  else throw new Error(`"${word}" is no target and no step`);
}

/**
 * Empties the array it is given. A word is first tried as the start of a target and only then as
 * an addition to the last one, so "MailUI framed ItemGallery all" gives two targets.
 */
function readTargets(words: string[]): Target[] {
  const targets: Target[] = [];
  while (words.length) {
    const word = words.shift()!;
    // Takes the following word out of the same array, so the loop never sees it as a word of its
    // own.
    const next = () => {
      if (!words.length) throw new Error(`Something must follow "${word}"`);
      return words.shift()!;
    };
    // Takes all the words that remain, which is why nothing can follow a tour: "tour mail 70111"
    // gives "mail,70111", and "tour" alone an empty text.
    if (word === 'tour') return [...targets, target(word, 'play.html', { tour: words.join() })];
    const begun = targetsOf(word, next);
    if (begun) targets.push(...begun);
    else if (targets.length) addWord(targets.at(-1)!, word, next);
    else throw new Error(`"${word}" is no target`);
  }
  return targets;
}

/** What the words of the command line ask for. */
export function readPlan(words: readonly string[]): Plan {
  // Options may stand anywhere between the words. Each needs a value, so a bare "--sheet" is given
  // the name "sheet"; otherwise it would take the next target as its value. Unknown options throw.
  const { values, positionals } = parseArgs({
    args: words.map(word => (word === '--sheet' ? '--sheet=sheet' : word)),
    allowPositionals: true,
    options: {
      sheet: { type: 'string' },
      long: { type: 'string' },
      width: { type: 'string' },
      height: { type: 'string' },
    },
  });
  // The default of 720 by 1280 is 9 to 16, the shape for which shot.ts does not pose as a phone.
  const size = { width: Number(values.width ?? 720), height: Number(values.height ?? 1280) };
  if (!positionals.length) throw new Error('What shall be pictured?');
  return { targets: readTargets(positionals), size, sheet: values.sheet, long: values.long };
}
