import { single } from '#core/Singleton';
import type { HtmlPicture } from '#engine';
import { MovieCmd } from '#ui/animation/MovieCmd';

const CODE = /#(eip(?:[01]\d|2[0-5]))/g;
const FRAME_MS = 160;
/** They take their room before their pictures have come. */
const SIZE = 30;

/** Turns the codes of emoticons into pictures, and the pictures of a text into movies. */
export class EmoticonManager {
  /** What tells the picture of an emoticon from others. */
  static readonly SmileFlg = 'smile/';

  static getInstance(): EmoticonManager {
    return single(EmoticonManager);
  }

  /** The markup with a picture in the place of each code, "#eip00" to "#eip25". */
  static withPictures(markup: string): string {
    return markup.replace(CODE, `<img src='${EmoticonManager.SmileFlg}$1.png' width='${SIZE}' height='${SIZE}'/>`);
  }

  /** For places that show no pictures. */
  static withoutCodes(text: string): string {
    return text.replace(CODE, '');
  }

  readonly cachePools: MovieCmd[] = [];

  /** A movie that takes the place of an emoticon's picture. Other pictures stay as they are. */
  getMovieFace(picture: HtmlPicture): MovieCmd | undefined {
    const name = picture.src.split(EmoticonManager.SmileFlg)[1]?.replace(/\.png$/, '');
    if (!name) return undefined;
    const { width, height } = picture;
    const movie = this.cachePools.pop() ?? new MovieCmd();
    Object.assign(movie, { cmd: picture.release(), rateGapTime: FRAME_MS, width, height });
    movie.loadAtlas(`res/smile/${name}.json`);
    return movie;
  }

  dispose(movie: MovieCmd): void {
    movie.dispose();
    if (!this.cachePools.includes(movie)) this.cachePools.push(movie);
  }
}
