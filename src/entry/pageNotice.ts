import { hideLoadingView } from '#launch/loadingView';

/** A button of a notice. */
export interface NoticeButton {
  label: string;
  /** False keeps the notice. */
  run(): unknown;
}

/** Tells the player something in the page itself, where the game cannot draw yet. It goes at a click, or by the function that it gives. */
export function showPageNotice(text: string, buttons: readonly NoticeButton[]): () => void {
  const notice = document.createElement('div');
  const close = () => {
    if (notice.parentNode) document.body.removeChild(notice);
  };
  notice.className = 'notice';
  const message = document.createElement('p');
  message.textContent = text;
  notice.appendChild(message);
  buttons.forEach(({ label, run }) => {
    const button = document.createElement('button');
    button.textContent = label;
    button.onclick = () => {
      if (run() !== false) close();
    };
    notice.appendChild(button);
  });
  // What stands behind it in the body and tells that something is loading is hidden meanwhile.
  document.body.insertBefore(notice, document.body.firstChild);
  hideLoadingView();
  return close;
}
