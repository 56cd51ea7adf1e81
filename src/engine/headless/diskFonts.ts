/*
 * Reads font sheets as text and registers font files with the canvas library, both straight from
 * disk.
 */
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { GlobalFonts } from '@napi-rs/canvas';
import type { FontSource } from '../text/fonts';

/**
 * Resolved from this module, not the working directory; the trailing slash lets paths be appended.
 */
const packages = fileURLToPath(new URL('../../../node_modules/', import.meta.url));

/** Takes the font files from the installed packages, at once. */
export const diskFonts: FontSource = {
  readSheet: path => readFileSync(packages + path, 'utf8'),
  load(path, family) {
    // A falsy result means failure, so it becomes an error naming the path.
    if (!GlobalFonts.registerFromPath(packages + path, family)) throw new Error(`${path} is no font file`);
  },
};
