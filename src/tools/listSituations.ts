/**
 * Fetches the list of situations as JSON and turns each into a paragraph with a play link and its
 * description, gathered in an open, foldable list.
 */
interface Offered {
  readonly name: string;
  readonly about: string;
  readonly window?: number;
}

function element<Tag extends keyof HTMLElementTagNameMap>(tag: Tag, ...children: (Node | string)[]) {
  const made = document.createElement(tag);
  // Strings are appended as text, so markup in a description is not parsed.
  made.append(...children);
  return made;
}

function lineOf({ name, about, window }: Offered): HTMLElement {
  const link = element('a', name);
  // A situation "mail" with window 12 leads to /play?situation=mail&window=12. A missing window,
  // or 0, leaves that part out.
  link.href = `/play?situation=${name}${window ? `&window=${window}` : ''}`;
  return element('p', link, ` ${about}`);
}

/** Puts a link to each situation of the local world on the page. */
export async function listSituations(parent: HTMLElement): Promise<void> {
  const offered: Offered[] = await (await fetch('/situations')).json();
  const list = element('details', element('summary', 'Situations'), ...offered.map(lineOf));
  list.open = true;
  parent.append(element('nav', list));
}
