import { GameGlobal } from '#launch/GameGlobal';

interface Question {
  title?: string;
  confirmText?: string;
  /** Without it there is one button. */
  cancelText?: string;
}

/** Asks in the mini-game platform's own dialog, which needs no pictures. True stands for the confirming button. */
export function askPlayer(content: string, { title = '提 示', ...texts }: Question = {}): Promise<boolean> {
  return new Promise(resolve =>
    GameGlobal.swan?.showModal?.({
      title,
      content,
      showCancel: texts.cancelText !== undefined,
      ...texts,
      success: ({ confirm }) => resolve(Boolean(confirm)),
    }),
  );
}
