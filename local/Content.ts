import { readFile } from 'node:fs/promises';
import { ArtFiles } from './content/ArtFiles';
import { DataFiles, type Tables } from './content/DataFiles';
import { silence } from './content/silence';
import { contentType } from './contentType';
import type { Feature } from './Feature';

export interface ContentFile {
  type: string;
  bytes: Uint8Array;
}

/** Font files by their path in the installed packages. */
const FONT = /^fonts\/((?:@[\w-]+\/)?[\w-]+\/(?:files\/)?[\w-]+\.(?:woff2|css))$/;
const SOUND = /^res\/sound\w*\/.+\.(?:mp3|ogg|wav)$/;

/** The content server: data made from the features' samples, and art that is drawn when it is asked for. */
export class Content {
  readonly #data: DataFiles;
  readonly #art: ArtFiles;

  /** `reshape` changes the tables that the client reads. */
  constructor(features: readonly Feature[], reshape?: (tables: Tables) => Tables) {
    this.#data = new DataFiles(features, reshape);
    this.#art = new ArtFiles(features);
  }

  async file(path: string): Promise<ContentFile | undefined> {
    const bytes = await this.#bytes(path);
    return bytes && { type: contentType(path), bytes };
  }

  /** What the art had to make up for a skin, if anything. */
  doubtAbout(skin: string): Promise<string | undefined> {
    return this.#art.doubtAbout(skin);
  }

  #bytes(path: string): Promise<Uint8Array> | Uint8Array | undefined {
    const font = FONT.exec(path)?.[1];
    if (font) return readFile(`node_modules/${font}`);
    if (SOUND.test(path)) return silence();
    const data = this.#data.find(path);
    return data ?? (/^(res|login)\//.test(path) ? this.#art.find(path) : undefined);
  }
}
