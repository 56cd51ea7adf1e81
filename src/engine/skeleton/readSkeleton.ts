import {
  AtlasAttachmentLoader,
  SkeletonBinary,
  type SkeletonData,
  SkeletonJson,
  TextureAtlas,
} from '@esotericsoftware/spine-core';
import type { Texture } from 'pixi.js';
import { clock } from '../time/clock';
import { frames } from '../time/frames';
import { changesOf } from './changesOf';
import { Page } from './Page';
import { Rig } from './Rig';
import type { SkeletonModel, SkeletonRig } from './SkeletonModel';

/** The text of an atlas, read. */
export type SkeletonAtlas = TextureAtlas;

/** "4.0.64", or "4.0-from-4.1.24" where a newer editor has written the old format. */
const VERSION = /^4\.0[.-]/;
const VERSION_LENGTH = 4;
/** The version stands behind a hash of 8 bytes and its own length. */
const VERSION_PLACE = 9;
/** So long the reading of text goes on before a frame may come, in ms. */
const READING_MS = 6;

export function readAtlas(text: string): SkeletonAtlas {
  return new TextureAtlas(text);
}

/** Text is far slower to read than a binary file, and nearly all of it is animations. */
async function readJson(text: string, reader: SkeletonJson): Promise<SkeletonData> {
  let end = clock.steady() + READING_MS;
  const { animations = {}, ...body } = JSON.parse(text);
  const data = reader.readSkeletonData(body);
  for (const [name, animation] of Object.entries(animations)) {
    if (clock.steady() > end) {
      await frames.giveWay();
      end = clock.steady() + READING_MS;
    }
    reader.readAnimation(animation, name, data);
  }
  return data;
}

async function readData(bytes: Uint8Array, attachments: AtlasAttachmentLoader): Promise<SkeletonData> {
  const version = String.fromCharCode(...bytes.subarray(VERSION_PLACE, VERSION_PLACE + VERSION_LENGTH));
  // The reader takes the whole buffer, whatever part of it the bytes are.
  if (VERSION.test(version)) return new SkeletonBinary(attachments).readSkeletonData(bytes.slice());
  const text = new TextDecoder().decode(bytes);
  if (!/^\s*\{/.test(text)) throw new Error('The skeleton is not of format 4.0');
  return readJson(text, new SkeletonJson(attachments));
}

/** Reads a binary file, or one that holds JSON text. The textures are those of the atlas's pages. */
export async function readSkeleton(
  bytes: Uint8Array,
  atlas: SkeletonAtlas,
  textures: readonly Texture[],
): Promise<SkeletonModel> {
  for (const [i, page] of atlas.pages.entries()) page.setTexture(new Page(textures[i]!));
  const data = await readData(bytes, new AtlasAttachmentLoader(atlas));
  const changes = data.animations.map(animation => changesOf(animation, data));
  const spare: SkeletonRig[] = [];
  return {
    animations: data.animations.map(({ name, duration }) => ({ name, duration: duration * 1000 })),
    skins: data.skins.map(skin => skin.name),
    takeRig: () => spare.pop() ?? new Rig(data, changes),
    giveBack: rig => void spare.push(rig),
  };
}
