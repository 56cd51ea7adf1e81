const JOINED = /[\u200d\u20e3\ufe0f]|\ud83c[\udde6-\uddff\udffb-\udfff]/;
const ANY = '(?:[\\ud800-\\udbff][\\udc00-\\udfff]|[^])';
/** Two letters that make a flag, or a character with its skin, its form and whatever it is joined with. */
const CHARACTER = new RegExp(
  `(?:\\ud83c[\\udde6-\\uddff]){2}|${ANY}(?:[\\u20e3\\ufe0f]|\\ud83c[\\udffb-\\udfff]|\\u200d${ANY})*`,
  'g',
);

/** What a player takes for a character, however many codes an emoji is made of. */
export const charactersOf = (text: string): Iterable<string> => (JOINED.test(text) ? text.match(CHARACTER)! : text);
