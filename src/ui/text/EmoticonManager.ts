import { single } from '#core/Singleton';
import type { HtmlPicture } from '#engine';
import { MovieCmd } from '#ui/animation/MovieCmd';

const CODE = /#(eip(?:[01]\d|2[0-5]))/g;
const FRAME_MS = 160;

/** Turns the codes of emoticons into pictures, and the pictures of a text into movies. */
export class EmoticonManager {
  /** What tells the picture of an emoticon from others. */
  static readonly SmileFlg = 'smile/';

  static getInstance(): EmoticonManager {
    return single(EmoticonManager);
  }

  /** The markup with a picture in the place of each code, "#eip00" to "#eip25". */
  static withPictures(markup: string): string {
    return markup.replace(CODE, `<img src='${EmoticonManager.SmileFlg}$1.png'/>`);
  }

  readonly cachePools: MovieCmd[] = [];

  /** A movie that takes the place of a picture. That of a picture which is no emoticon has one frame. */
  getMovieFace(picture: HtmlPicture): MovieCmd {
    const name = picture.src.split(EmoticonManager.SmileFlg)[1]?.replace(/\.png$/, '');
    const movie = this.cachePools.pop() ?? new MovieCmd();
    movie.cmd = picture.release();
    movie.rateGapTime = FRAME_MS;
    movie.loadAtlas(name ? `res/smile/${name}.json` : picture.src);
    return movie;
  }

  dispose(movie: MovieCmd): void {
    movie.dispose();
    if (!this.cachePools.includes(movie)) this.cachePools.push(movie);
  }
}
