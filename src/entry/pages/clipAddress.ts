/** The clip that a video page's own address names. Anything but a web address counts as none. */
export function clipAddress({ search, href }: Pick<Location, 'search' | 'href'>): string | undefined {
  const named = search
    .slice(1)
    .split('&')
    .find(piece => piece.startsWith('u='));
  if (!named || named === 'u=') return undefined;
  try {
    const clip = new URL(decodeURIComponent(named.slice(2)), href);
    return /^https?:$/.test(clip.protocol) ? clip.href : undefined;
  } catch {
    return undefined;
  }
}
