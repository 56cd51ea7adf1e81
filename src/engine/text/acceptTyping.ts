import { cutText } from './cutText';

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
  // By characters: two emoji may begin with the same half.
  const [old, now] = [[...before], [...after]];
  let start = 0;
  while (start < old.length && old[start] === now[start]) start++;
  let end = 0;
  const rest = Math.min(old.length, now.length) - start;
  while (end < rest && old[old.length - 1 - end] === now[now.length - 1 - end]) end++;
  const head = now.slice(0, start).join('');
  const tail = now.slice(now.length - end).join('');
  const typed = allowedOnly(now.slice(start, now.length - end).join(''), allowed);
  return head + (most ? cutText(typed, Math.max(0, most - head.length - tail.length)) : typed) + tail;
}
