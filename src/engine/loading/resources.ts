import type { Texture } from 'pixi.js';
import { cutFrames, describeAtlas, nameOf, pageUrls, readAtlasFile } from './atlasFile';
import { addressOf } from './content';
import { shedPixelsLater } from './decodePicture';
import { type FetchRequest, fetchers } from './fetchers';
import { type Atlas, textureOf, textures } from './textures';

/** What a file becomes. The caller names the kind; the file's extension says nothing. */
export interface Resources {
  image: Texture;
  atlas: Atlas;
  text: string;
  json: unknown;
  binary: Uint8Array<ArrayBuffer>;
  /** The font's family name: the file's name without extension. */
  font: string;
}
export type ResourceKind = keyof Resources;

async function fetchTexture(request: FetchRequest): Promise<Texture> {
  const picture = await fetchers.image(addressOf(request.url), request);
  request.signal.throwIfAborted();
  const texture = textureOf(picture, request.url);
  await textures.upload(texture.source);
  shedPixelsLater(texture.source);
  return texture;
}

async function makeImage(request: FetchRequest): Promise<Texture> {
  const texture = await fetchTexture(request);
  request.signal.throwIfAborted();
  textures.add(request.url, texture);
  return texture;
}

const decodeText = (bytes: Uint8Array) => new TextDecoder().decode(bytes);

/** One report for each part; the whole is told their mean. */
export function shareReports(count: number, report: (share: number) => void): ((share: number) => void)[] {
  const shares = new Array<number>(count).fill(0);
  return shares.map((_, i) => share => {
    shares[i] = share;
    report(shares.reduce((sum, one) => sum + one, 0) / count);
  });
}

async function makeAtlas(request: FetchRequest): Promise<Atlas> {
  const { url, signal } = request;
  const file = readAtlasFile(decodeText(await fetchers.bytes(addressOf(url), request)));
  const urls = pageUrls(url, file);
  const reports = shareReports(urls.length, request.report);
  const pages = await Promise.all(urls.map((page, i) => fetchTexture({ url: page, signal, report: reports[i]! })));
  const frames = cutFrames(file, pages);
  const atlas = describeAtlas(url, file);
  signal.throwIfAborted();
  textures.addAtlas(atlas, pages, frames);
  return atlas;
}

async function makeData(kind: ResourceKind, request: FetchRequest): Promise<unknown> {
  const { url } = request;
  const bytes = await fetchers.bytes(addressOf(url), request);
  if (kind === 'text') return decodeText(bytes);
  if (kind === 'json') return JSON.parse(decodeText(bytes));
  if (kind === 'font') {
    await fetchers.font(nameOf(url), bytes);
    return nameOf(url);
  }
  return bytes;
}

/** Fetches a file and turns it into what was asked for. Pictures and atlases are known to the textures from then on. */
export function makeResource(kind: ResourceKind, request: FetchRequest): Promise<unknown> {
  if (kind === 'image') return makeImage(request);
  if (kind === 'atlas') return makeAtlas(request);
  return makeData(kind, request);
}
