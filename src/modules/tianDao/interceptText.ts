/** A condition under which the player is warned before new attributes are discarded. */
export interface InterceptRow {
  /** From 1. */
  readonly index: number;
  /** 1 while it is in force. */
  readonly check: number;
  /** The place of its attribute among those of the type, from 1; 0 for none. */
  readonly choose: number;
  /** That of row 1 is the threshold of the whole sub-type. */
  readonly quality: number;
}

/** The rows of one sub-type. */
export interface InterceptBlock {
  readonly type: number;
  readonly subType: number;
  readonly rows: InterceptRow[];
}

/** The blocks of each body. */
export type Intercepts = readonly (readonly InterceptBlock[])[];

export const USUAL_THRESHOLD = 3;

const HIGHEST_WRITTEN = 20;
const Between = { bodies: '|', blocks: 'cc', parts: 'aa', rows: 'bb', fields: '_' };

function writeBlock({ type, subType, rows }: InterceptBlock): string {
  const texts = rows.map(({ index, check, choose, quality }) =>
    [index, check, choose, quality > HIGHEST_WRITTEN ? USUAL_THRESHOLD : quality].join(Between.fields),
  );
  return [type, subType, texts.join(Between.rows)].join(Between.parts);
}

/** The text that is stored with the player's settings. In all bodies but the last, the last block is closed too. */
export function writeIntercepts(bodies: Intercepts): string {
  return bodies.map(blocks => blocks.map(writeBlock).join(Between.blocks)).join(Between.blocks + Between.bodies);
}

function readRow(text: string | undefined, usual: InterceptRow): InterceptRow {
  const [, check = Number.NaN, choose = Number.NaN, quality = Number.NaN] = (text ?? '')
    .split(Between.fields)
    .map(field => (field.trim() ? Number(field) : Number.NaN));
  return [check, choose, quality].every(Number.isFinite) ? { index: usual.index, check, choose, quality } : usual;
}

/** The defaults, with each row that the text has in good order. */
export function readIntercepts(text: string, defaults: Intercepts): Intercepts {
  const sections = text.split(Between.bodies);
  return defaults.map((blocks, body) => {
    const stored = (sections[body] ?? '').split(Between.blocks).map(block => block.split(Between.parts));
    return blocks.map(({ type, subType, rows }) => {
      const texts = stored.find(([a, b]) => Number(a) === type && Number(b) === subType)?.[2]?.split(Between.rows);
      return { type, subType, rows: rows.map((usual, place) => readRow(texts?.[place], usual)) };
    });
  });
}
