/** Where files come from. */
export const content = {
  /** Stands in front of relative addresses; ends in "/". */
  root: '',
  /** Turns a plain url into what is requested, for instance with a version behind. Relative results get the root. */
  address: (url: string): string => url,
};

const isRelative = (url: string) => !url.includes(':') && !url.startsWith('/');

/** The name under which a file is known: relative to the root, without query. Foreign addresses are names as they are. */
export function plainUrl(url: string): string {
  const { root } = content;
  const path = root && url.startsWith(root) ? url.slice(root.length) : url;
  if (!isRelative(path)) return path;
  const query = path.indexOf('?');
  return query < 0 ? path : path.slice(0, query);
}

/** What is requested for a file. */
export function addressOf(url: string): string {
  const address = content.address(url);
  return isRelative(address) ? content.root + address : address;
}

/** Tells files from atlas frames, which are named by atlas and frame: "common/btn_1.png". */
export function isFile(url: string): boolean {
  return /(^|\/)res\/|:/.test(url);
}
