import { localStore } from '#engine';
import { GameParams } from '#launch/GameParams';
import type { LoginPageUI } from './ui/LoginPageUI';

const keyOf = (name: string) => GameParams.localGameId + name;

/** What testers type on the login page: their account, and where developers send the client. It is kept for the next time. */
export class TestFields {
  readonly #account: LoginPageUI['txtaccount'];
  readonly #developer: Readonly<Record<string, LoginPageUI['txtCdn']>>;

  constructor({ txtaccount, txtCdn: Cdn, txtServer: Server, txtParam: Param }: LoginPageUI) {
    const isTest = Number(GameParams.h5vars.testApp) > 0;
    this.#account = txtaccount;
    this.#developer = { Cdn, Server, Param };
    txtaccount.visible = isTest;
    txtaccount.text = GameParams.userName || localStore.get(keyOf('Account'));
    if (!txtaccount.text) txtaccount.prompt = '请输入账号';
    for (const [name, field] of Object.entries(this.#developer)) {
      field.visible = isTest && GameParams.debugMode;
      field.text = localStore.get(keyOf(name));
    }
  }

  /** Puts the account into the launch record. An empty field leaves the one that is there. */
  take(): void {
    const account = this.#account.visible && this.#account.text.trim();
    if (account) GameParams.userName = account;
    if (GameParams.userName) localStore.set(keyOf('Account'), GameParams.userName);
    for (const [name, field] of Object.entries(this.#developer)) {
      if (field.visible) localStore.set(keyOf(name), field.text);
    }
  }
}
