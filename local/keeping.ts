/** Of the content: each start may draw it anew, and then every address changes. */
export const CONTENT_VERSION = `${Date.now()}`;

/** The names of built scripts bear a hash. */
const HASHED = /^\/(?:assets|legacy)\//;

/** Tells browsers to keep what never changes at its address. The client lets pictures go, and asks for them again. */
export function keepingOf({ pathname, searchParams }: URL): Record<string, string> {
  const isLasting = searchParams.get('v') === CONTENT_VERSION || HASHED.test(pathname);
  return isLasting ? { 'cache-control': 'max-age=31536000, immutable' } : {};
}
