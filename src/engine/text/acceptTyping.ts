export interface TypingRules {
  /** Characters and ranges such as "0-9"; empty for all. */
  readonly allowed: string;
  /** 0 for no limit. */
  readonly most: number;
}

function allowedOnly(text: string, allowed: string): string {
  if (!allowed) return text;
  const others = new RegExp(`[^${allowed.replace(/[\\\]^]/g, '\\$&')}]`, 'g');
  return text.replace(others, '');
}

/**
 * What becomes of a text when the player changes it. Only what was put in is filtered and cut: what stood there before
 * stays, even where it breaks the rules.
 */
export function acceptTyping(before: string, after: string, { allowed, most }: TypingRules): string {
  let start = 0;
  while (start < before.length && start < after.length && before[start] === after[start]) start++;
  let end = 0;
  const rest = Math.min(before.length, after.length) - start;
  while (end < rest && before[before.length - 1 - end] === after[after.length - 1 - end]) end++;
  const tail = after.slice(after.length - end);
  const room = most ? Math.max(0, most - start - end) : Number.POSITIVE_INFINITY;
  return after.slice(0, start) + allowedOnly(after.slice(start, after.length - end), allowed).slice(0, room) + tail;
}
