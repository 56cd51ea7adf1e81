import { catalogText, notice1 } from '#core/globals';
import { ItemConfig } from '#data/items/ItemConfig';
import type { EmailButton_C, EmailData, EmailDelete_C, EmailGet_C, EmailRead_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { isClaimable, isDone, itemsOf, MailType, typeOf } from './mailRules';
import { MailInfoPanel } from './view/MailInfoPanel';
import { MailView } from './view/MailView';

const CLAIM_FIRST = 8010601;

/** The player's mails. It asks the server for them whenever a tab is shown, and tells it what the player does. */
export class MailModule extends BaseModule<MailView> {
  /** The mailbox as the server told it last, with what it has confirmed since. */
  msgData: EmailButton_C | undefined;
  /** The tab that is shown. */
  _type = MailType.SYSTEM;
  #reader: MailInfoPanel | undefined;

  /** The player may have closed the window when the server confirms his claim. */
  protected override initListeners(): void {
    this.addSocketListener(Cmd.EmailGet_C, this.onEmailGet_C);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/mail.json'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new MailView(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.EmailButton_C, this.onEmailButton_C);
    this.addSocketListener(Cmd.EmailRead_C, this.onEmailRead_C);
    this.addSocketListener(Cmd.EmailDelete_C, this.onEmailDelete_C);
    this.#showMails();
    this.keepFresh(this.onEmailButton_S);
  }

  showInfo(type: number): void {
    this._type = type;
    this.show();
  }

  openMail(mail: EmailData): void {
    this.#reader ??= new MailInfoPanel(this);
    this.#reader.dataSource = mail;
    LayerManager.subPanel.addChild(this.#reader);
    if (!mail.readStatus) this.onEmailRead_S([mail.id]);
  }

  claimAll(): void {
    const ids = this.#batch.filter(isClaimable).map(({ id }) => id);
    if (ids.length) this.onEmailGet_S(ids);
  }

  deleteRead(): void {
    const ids = this.#batch.filter(isDone).map(({ id }) => id);
    if (ids.length) this.onEmailDelete_S(ids);
  }

  onEmailButton_S(): void {
    this.askFor({}, Cmd.EmailButton_S);
  }

  onEmailRead_S(ids: string[]): void {
    this.askFor({ id: ids }, Cmd.EmailRead_S);
  }

  onEmailGet_S(ids: string[]): void {
    this.sendOnceEach({ ids }, Cmd.EmailGet_S, Cmd.EmailGet_C);
  }

  /** Mails whose attachments the player can still take are kept. */
  onEmailDelete_S(ids: string[]): void {
    if (this.#named(ids).some(mail => isClaimable(mail) && mail.remainTime > 0)) notice1(catalogText(CLAIM_FIRST));
    else this.sendOnceEach({ id: ids }, Cmd.EmailDelete_S, Cmd.EmailDelete_C);
  }

  private onEmailButton_C(mailbox: EmailButton_C): void {
    this.msgData = mailbox;
    this.#showMails();
  }

  private onEmailRead_C({ id }: EmailRead_C): void {
    for (const mail of this.#named(id)) mail.readStatus = 1;
    this.#showMails();
  }

  private onEmailGet_C({ ids }: EmailGet_C): void {
    const mails = this.#named(ids);
    for (const mail of mails) mail.getStatus = mail.readStatus = 1;
    this.#showMails();
    const rewards = ItemConfig.getInstance().getItemVOAdd(mails.flatMap(itemsOf));
    if (rewards) this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [rewards]);
  }

  private onEmailDelete_C({ id }: EmailDelete_C): void {
    if (this.msgData) this.msgData.systemEmail = this.#all.filter(mail => !id.includes(mail.id));
    this.#showMails();
  }

  /** The mails of the tab. */
  get #mails(): EmailData[] {
    return this.#all.filter(mail => typeOf(mail) === this._type);
  }

  /** Those that its two buttons take: a mail of an unknown type is listed, but left to the player. */
  get #batch(): EmailData[] {
    return this.#all.filter(({ type }) => type === this._type);
  }

  get #all(): EmailData[] {
    return this.msgData?.systemEmail ?? [];
  }

  #named(ids: readonly string[]): EmailData[] {
    return this.#all.filter(({ id }) => ids.includes(id));
  }

  #showMails(): void {
    if (this.msgData && this.moduleUI) this.moduleUI.dataSource = this.#mails;
  }
}
