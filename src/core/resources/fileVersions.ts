interface VersionTable {
  /** Version by plain url. A file that is not named here has that of its folder. */
  readonly fileVerDict: Record<string, string | number>;
  getVNum(url: string): string;
}

/** The login client keeps the versions of the content server's files and offers them on the page. */
const versions = () => (globalThis as { MainVersion?: VersionTable }).MainVersion;

/** Gives a file a new address, so that no cache on the way answers for it. */
export function renewVersion(url: string): void {
  const table = versions();
  if (table) table.fileVerDict[url] = Math.random();
}

/** The version that a kept copy of the file bears. */
export function versionOf(url: string): string {
  return versions()?.getVNum(url) ?? '';
}
