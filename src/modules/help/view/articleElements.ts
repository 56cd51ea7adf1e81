import { catalogText } from '#core/globals';
import { numberOf } from '#core/resources/rows';
import { TextLinkParser } from '#data/progress/TextLinkParser';
import { type DisplayNode, Picture } from '#engine';
import { MovieBitmap } from '#ui/animation/MovieBitmap';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { ItemGrid } from '#ui/items/ItemGrid';
import { MHTMLDivElement } from '#ui/text/MHTMLDivElement';

/** From one cell to the next, and the type of cells that have room there. */
const CELL = 81;
const CELL_TYPE = 3;

type Fields = readonly string[];

function placed<Element extends DisplayNode>(element: Element, x?: string, y?: string, scale?: string): Element {
  if (Number(scale)) element.scale(Number(scale));
  return element.move(numberOf(x), numberOf(y));
}

/** Of the five parts of its equipment, the first is the outfit and the third the mount. */
function model([, x, y, scale, equipment = '']: Fields): DisplayNode[] {
  const parts = equipment.split('|').map(numberOf);
  if (parts.length < 5) return [];
  const body = placed(Object.assign(new RoleDisplay(1), { mouseEnabled: false }), x, y, scale);
  body.updateLogo({ clothesId: parts[0], horseId: parts[2] });
  body.startPlay();
  return [body];
}

function picture([skin, x, y, scale, width, height, ...edges]: Fields): DisplayNode[] {
  const image = placed(Object.assign(new Picture(), { skin }), x, y, scale);
  if (Number(width)) image.width = Number(width);
  if (Number(height)) image.height = Number(height);
  if (edges.length >= 4 && edges.slice(0, 4).every(Number)) image.sizeGrid = edges.slice(0, 4).join();
  return [image];
}

function items(fields: Fields): DisplayNode[] {
  const [x = 0, y = 0, columns, gapX = 0, gapY = 0] = fields.map(numberOf);
  const perRow = Math.max(1, columns ?? 0);
  return fields[5]!.split('|').map((id, index) => {
    const cell = new ItemGrid();
    cell.showItem(`${id},1`, { type: CELL_TYPE });
    return cell.move(x + (index % perRow) * (gapX + CELL), y + Math.floor(index / perRow) * (gapY + CELL));
  });
}

function animation([x, y, scale, source]: Fields): DisplayNode[] {
  const movie = placed(Object.assign(new MovieBitmap(), { source }), x, y, scale);
  movie.play();
  return [movie];
}

function text([x, y, size, bold, width, height, isCatalogue, ...words]: Fields): DisplayNode[] {
  const style = { color: '#ffe1aa', stroke: 1, strokeColor: '#000000', wordWrap: true, leading: 8, bold: bold === '1' };
  const view = placed(
    Object.assign(new MHTMLDivElement(), style, { fontSize: numberOf(size), width: numberOf(width) }),
    x,
    y,
  );
  view.text = Number(isCatalogue) > 0 ? catalogText(Number(words[0])) : words.join('');
  view.height = Math.max(numberOf(height), view.textHeight);
  view.on('link', view, (link: string) => TextLinkParser.onChatLinkEvent(link.split('_')));
  return [view];
}

/** By the first field of an element: how many more it needs, and what is made of them. */
const KINDS = new Map<string, readonly [least: number, make: (fields: Fields) => DisplayNode[]]>([
  ['1', [5, model]],
  ['2', [3, picture]],
  ['3', [6, items]],
  ['4', [4, animation]],
  ['5', [8, text]],
]);

/** The controls of an article. An element that cannot be read is left out. */
export function articleElements(itemMsg = ''): DisplayNode[] {
  return itemMsg.split('=').flatMap(element => {
    const [kind = '', ...fields] = element.split(';');
    const [least = 0, make] = KINDS.get(kind) ?? [];
    return make && fields.length >= least ? make(fields) : [];
  });
}
