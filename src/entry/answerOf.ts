import type { ReplyHandlers } from '#launch/LoginServer';
import { readRecord } from '#platform/readRecord';

/** What a server answers: a record, null when it cannot be read, undefined when no answer came. */
export function answerOf<T extends object>(ask: (handlers: ReplyHandlers) => void): Promise<T | null | undefined> {
  return new Promise(resolve =>
    ask({ onReply: text => resolve(readRecord(text) as T | null), onFail: () => resolve(undefined) }),
  );
}
