/*
 * Builds frame requests for the pictures that contests have in common, so that a contest only
 * gives names, shapes and words.
 */
import type { KindName } from '#local/art/kinds';
import { gem } from '#local/art/marks';
import type { Material } from '#local/art/materials';
import { INDIGO } from '#local/art/palette';
import type { FrameRequest } from '#local/art/request';

/** Round buttons of a folder, by their bare names. */
export function buttonsIn(
  folder: string,
  buttons: Record<string, [shape: string, Material, text?: string]>,
): FrameRequest[] {
  // The key is the bare file name: `a` in folder `b` becomes `b/a.png`. A button without words
  // passes its text on as undefined.
  return Object.entries(buttons).map(([name, [shape, material, text]]) => {
    return { name: `${folder}/${name}.png`, kind: 'emblem', shape, material, text, width: 84, height: 84 };
  });
}

/** Pictures of one kind that only bear words. */
export function wordsIn(folder: string, kind: KindName, texts: Record<string, string>): FrameRequest[] {
  return Object.entries(texts).map(([name, text]) => ({ name: `${folder}/${name}.png`, kind, text }));
}

export const backButton = (name: string): FrameRequest => ({ name, kind: 'back', states: 1 });

/**
 * Both stamps are 60 by 60; the lost one brings its own painter instead of a kind.
 */
export const resultStamps = (won: string, lost: string): FrameRequest[] => [
  { name: won, kind: 'redBadge', text: '胜', width: 60, height: 60 },
  { name: lost, paint: gem(INDIGO), text: '败', width: 60, height: 60 },
];
