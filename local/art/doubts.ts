/*
 * Returns advice for a picture whose kind or words had to be guessed, or `undefined` if nothing is
 * in doubt.
 */
import { fileEntry } from './files';
import { guessKind, guessText, isHinted } from './names';
import type { FrameRequest } from './request';

/** What had to be made up for a picture, and how to say it instead. */
export function doubtAbout(asked: FrameRequest): string | undefined {
  const known = fileEntry(asked.name);
  // What the request says wins; the file entry fills only fields that are `undefined`, so an empty
  // text stays empty.
  const { name, chars, kind = known?.kind, text = known?.text } = asked;
  if (chars || text || asked.shape || asked.place || asked.paint || guessText(name)) return undefined;
  const advice = (what: string) => `give it a ${what} in the pictures of the feature in local/features`;
  if (!kind && !isHinted(name)) return `"${name}" was guessed from its size: ${advice('kind, shape or place')}`;
  const hasWords = ['title', 'caption'].includes(kind ?? guessKind(asked));
  return hasWords ? `"${name}" has no words: ${advice('text')}` : undefined;
}
