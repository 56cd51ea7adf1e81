/** The files of one way to run the game. In each list the last file is the one that needs all before it. */
export interface ScriptSet {
  readonly isModule: boolean;
  readonly client: readonly string[];
  readonly game: readonly string[];
}

export interface ScriptSource {
  /** Empty for the page's own folder; else it ends in "/". */
  readonly root: string;
  /** Tells caches of a new version. */
  readonly query: string;
}

export interface Arrival {
  /** All have run, or could not be understood. */
  loaded(): void;
  lost(): void;
  /** Nothing has come for long, and still may. */
  late?(): void;
}

/** In ms. */
const LATE_MS = 15_000;

/** Scripts download side by side and run in the order in which they were asked for. */
export function loadLib(url: string, isModule = false): HTMLScriptElement {
  const script = document.createElement('script');
  if (isModule) script.type = 'module';
  script.async = false;
  script.src = url;
  return document.body.appendChild(script);
}

/**
 * Only the last file bears the query: it imports the others by their plain names, which change with their content.
 * Names that begin with "/" are source files, which the development server has.
 */
export function loadScripts(files: readonly string[], isModule: boolean, source: ScriptSource, arrival: Arrival): void {
  let isLost = false;
  const late = () => arrival.late?.();
  let timer = setTimeout(late, LATE_MS);
  for (let i = 0; i < files.length; i++) {
    const file = files[i]!;
    const isLast = i === files.length - 1;
    const script = loadLib(/^\//.test(file) ? file : source.root + file + (isLast ? source.query : ''), isModule);
    script.onload = () => {
      clearTimeout(timer);
      if (isLost) return;
      if (isLast) arrival.loaded();
      else timer = setTimeout(late, LATE_MS);
    };
    script.onerror = () => {
      clearTimeout(timer);
      if (!isLost) arrival.lost();
      isLost = true;
    };
  }
}
