import { part } from '#engine';
import { CountdownLine } from './CountdownLine';
import { FontImage } from './FontImage';
import { MHTMLDivElement } from './MHTMLDivElement';

export const mhtml = part(MHTMLDivElement);
export const fontImage = part(FontImage);
export const countdown = part(CountdownLine);
