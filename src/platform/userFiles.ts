/** Lets the user choose files of his computer. It must follow a click. None when he cancels. */
export function chooseFiles(): Promise<File[]> {
  return new Promise(resolve => {
    const chooser = Object.assign(document.createElement('input'), { type: 'file', multiple: true });
    for (const type of ['change', 'cancel']) chooser.addEventListener(type, () => resolve([...(chooser.files ?? [])]));
    chooser.click();
  });
}

/** The text of a file: UTF-8 where it is that, else in the other encoding. */
export async function readText(file: Blob, otherEncoding: string): Promise<string> {
  const bytes = await file.arrayBuffer();
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
  } catch {
    return new TextDecoder(otherEncoding).decode(bytes);
  }
}

export function saveText(name: string, text: string): void {
  const href = URL.createObjectURL(new Blob([text], { type: 'text/plain;charset=utf-8' }));
  Object.assign(document.createElement('a'), { href, download: name }).click();
  setTimeout(() => URL.revokeObjectURL(href));
}

/** Has the page ask before it is left, whenever there is a question. */
export function askBeforeLeaving(question: () => string | undefined): void {
  globalThis.addEventListener?.('beforeunload', event => {
    const text = question();
    if (!text) return;
    event.preventDefault();
    event.returnValue = text;
  });
}
