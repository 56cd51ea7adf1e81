import { LoginServer, type ServerRecord } from '#launch/LoginServer';
import { answerOf } from './answerOf';

type Answer = Promise<ServerRecord | null | undefined>;

let ahead: Answer | undefined;

/** The server on which the account played last. An answer that was asked for ahead serves once. */
export function askLastServer(): Answer {
  const answer = ahead ?? answerOf<ServerRecord>(LoginServer.importServer);
  ahead = undefined;
  return answer;
}

export function askLastServerAhead(): Answer {
  ahead = askLastServer();
  return ahead;
}
