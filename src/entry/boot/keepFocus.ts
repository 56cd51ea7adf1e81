/** Windows takes the focus back from a page that asks for it at once. */
const WINDOWS_MS = 200;

const TAB = 9;

/** Whether a text field of the page has the focus. */
const isTyping = () =>
  document.activeElement instanceof HTMLInputElement || document.activeElement instanceof HTMLTextAreaElement;

/** A game in a frame of a portal hears keys only while it has the focus. */
export function keepFocus(element: HTMLElement, userAgent = navigator.userAgent): void {
  const wait = /Windows (NT )?10/.test(userAgent) ? WINDOWS_MS : 0;
  const focus = () => setTimeout(() => isTyping() || element.focus({ preventScroll: true }), wait);
  element.tabIndex = -1;
  window.addEventListener('keydown', event => {
    if (event.keyCode === TAB) event.preventDefault();
    focus();
  });
  focus();
}
