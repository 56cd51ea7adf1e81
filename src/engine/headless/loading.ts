import { GlobalFonts, loadImage } from '@napi-rs/canvas';
import { fetchBytes, fetchers } from '../loading/fetchers';
import { loader } from '../loading/Loader';
import { textures } from '../loading/textures';
import { forgetPages } from '../skeleton/pages';

/** Nothing loaded and nothing under way. Files come through fetch, until a test puts its own function in place. */
export function startLoading(): void {
  loader.reset();
  textures.reset();
  forgetPages();
  fetchers.bytes = fetchBytes;
  fetchers.image = async (address, request) => loadImage(await fetchers.bytes(address, request));
  fetchers.font = async (family, bytes) => {
    if (!GlobalFonts.register(Buffer.from(bytes), family)) throw new Error('The font cannot be read');
  };
}
