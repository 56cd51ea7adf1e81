export { addressOf, isFile, plainUrl } from './content';
export type { Fetchers, FetchRequest } from './fetchers';
export { fetchers } from './fetchers';
export { keepAsking } from './keepAsking';
export { Loader, type LoadOptions, loader } from './Loader';
export { LostFiles, pauseAfter } from './LostFiles';
export { isOpaque } from './opacity';
export type { ResourceKind, Resources } from './resources';
export { Skin } from './Skin';
export { unlessSilent, whenSilent } from './silence';
export {
  type Atlas,
  cutTexture,
  isReady,
  type LoadedPicture,
  type Textures,
  type Trim,
  textureOf,
  textures,
  trimOf,
  urlOf,
} from './textures';
