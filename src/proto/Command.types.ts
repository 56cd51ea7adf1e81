// What the compiler must accept and refuse in commands. Checked with the types of the program, never run.
import type { Command, EmailButton_C, MessageName, Messages, Part, UserVO } from '#proto';
import { Cmd } from '#tables/Cmd';

declare function addSocketListener<Name extends MessageName>(
  cmd: Command<Name>,
  handler: (message: Messages[Name]) => void,
): void;
declare function sendSocketMessage<Name extends MessageName>(message: Part<Messages[Name]>, cmd: Command<Name>): void;
declare function onEmailButton_C(message: EmailButton_C): void;
declare function onOther(message: { other: string }): void;
declare const user: UserVO;

export function listen() {
  addSocketListener(Cmd.EmailButton_C, onEmailButton_C);
  // @ts-expect-error the handler takes another message
  addSocketListener(Cmd.EmailButton_C, onOther);
  // A later name took this number over.
  addSocketListener(Cmd.BossDamageList_C, (message: Messages['PetMain_C']) => message);
}

export function send() {
  sendSocketMessage({ ids: ['1', '2'] }, Cmd.EmailGet_S);
  sendSocketMessage({}, Cmd.EmailGet_S);
  sendSocketMessage({}, Cmd.Idle_S);
  // @ts-expect-error there is no such field
  sendSocketMessage({ id: ['1'] }, Cmd.EmailGet_S);
  // @ts-expect-error the field takes texts
  sendSocketMessage({ ids: [1] }, Cmd.EmailGet_S);
  // @ts-expect-error the message has no fields
  sendSocketMessage({ ids: ['1'] }, Cmd.Idle_S);
}

export function read() {
  // @ts-expect-error a record may be absent
  return [user.id.length, user.hp.hp];
}
