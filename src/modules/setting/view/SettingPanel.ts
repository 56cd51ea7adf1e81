import { goodNews } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { NumberUtil } from '#core/text/NumberUtil';
import { GameData } from '#data/GameData';
import { openById } from '#data/openById';
import { AttrConfig } from '#data/roles/AttrConfig';
import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import { SettingManager } from '#data/SettingManager';
import { type CheckBox, type DisplayNode, timers } from '#engine';
import { inAppShell } from '#launch/appShell';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { MaoXianAttrPanel } from '#modules/common/view/MaoXianAttrPanel';
import { leaveGame } from '#modules/connection/leaveGame';
import { SystemUtil } from '#platform/SystemUtil';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { callCustomerService, hasCustomerService } from '../customerService';
import { showByHost } from '../hostDocuments';
import { GiftCodeWindow } from './GiftCodeWindow';
import { NoticeTextPanel, type Reading } from './NoticeTextPanel';
import { PlatformContact } from './PlatformContact';
import { RenameWindow } from './RenameWindow';
import { SettingUI } from './ui/SettingUI';

const WITHOUT_LINKS = ['714093_714094', 'kz'];
const WIDE_SPACE = 40;
/** The shell's time for its logout, before the page goes. */
const LOGOUT_MS = 1200;
/** After these the profile may read otherwise. */
const CHANGES = [ModuleCommand.RoleSelfAttributeChange, ModuleCommand.MY_LOGO_CHANGE];

function levelLine(): string {
  const { level, stage } = GameData.roleVO;
  const realm = RoleGradeConfig.getInstance().stageDic.get(stage)?.gradeName;
  return [`${level}级`, realm, `${NumberUtil.toChineseNum(stage)}阶`].filter(Boolean).join('·');
}

function copyId(): void {
  if (SystemUtil.setClipboard(`${GameData.roleUUID}`)) goodNews('复制成功');
}

function switchAccount(): void {
  globalThis.callAppMethod?.('sdklogout');
  timers.delay(LOGOUT_MS, leaveGame);
}

/** Who the player is, what he hears and sees, and the way to the services round the game. */
export class SettingPanel extends SettingUI {
  readonly #contact = new PlatformContact(this.btnService);
  #rename: RenameWindow | undefined;
  #giftCode: GiftCodeWindow | undefined;
  #reader: NoticeTextPanel | undefined;

  constructor() {
    super();
    this.#fitHost();
    this.#bindProfile();
    this.#bindServices();
    this.#bindSwitch(this.chkMusic, 'sound', 0);
    this.#bindSwitch(this.chkSound, 'sound', 2);
    this.#bindSwitch(this.chkDetail, 'base', 14);
    this.on('enter', this, this.#open).on('leave', this, this.#close);
  }

  #fitHost(): void {
    if (!inAppShell()) this.boxAccount.removeSelf();
    if (!inAppShell() && !GameGlobal.onMiniGame) this.boxServices.space = WIDE_SPACE;
    if (!hasCustomerService()) this.btnService.removeSelf();
    if (GlobalFlags.wxiosHide) this.btnCode.removeSelf();
    this.boxLinks.visible = !GameParams.isPlatform(WITHOUT_LINKS);
  }

  #bindProfile(): void {
    this.btnHead.clickHandler = () => openById(FunctionUIConst.UI_CLOTH_HEAD);
    this.btnName.clickHandler = () => this.#popUp((this.#rename ??= new RenameWindow()));
    this.btnCopy.clickHandler = copyId;
    this.lblAttrs.on('click', this, this.#showAttributes);
  }

  #bindServices(): void {
    this.btnService.clickHandler = callCustomerService;
    this.btnCode.clickHandler = () => this.#popUp((this.#giftCode ??= new GiftCodeWindow()));
    this.btnSwitch.clickHandler = switchAccount;
    this.btnExit.clickHandler = () => globalThis.callAppMethod?.('exitGame');
    this.btnNotice.on('click', this, this.#read, ['notice']);
    this.btnAgreement.on('click', this, this.#read, ['service']);
    this.btnPrivacy.on('click', this, this.#read, ['privacy']);
    this.lblChildren.on('click', this, this.#read, ['children']);
    this.lblInfoUse.on('click', this, this.#read, ['infouse']);
    this.lblInfoShare.on('click', this, this.#read, ['infoshare']);
  }

  #bindSwitch(box: CheckBox, key: string, index: number): void {
    box.clickHandler = () => SettingManager.getInst().updateSaveSet('base', key, index, Number(box.selected));
  }

  #open(): void {
    this.chkMusic.selected = SettingManager.openMusice === 1;
    this.chkSound.selected = SettingManager.openSound === 1;
    this.chkDetail.selected = SettingManager.fightDetail;
    this.#showProfile();
    for (const change of CHANGES) DispatchManager.addEventListener(change, this.#showProfile, this);
  }

  #close(): void {
    for (const change of CHANGES) DispatchManager.removeEventListener(change, this.#showProfile, this);
  }

  #showProfile(): void {
    const { headGrade: grade, head, frame, name, corpsName, serverId } = GameData.roleVO;
    this.head.show({ grade, head, frame });
    this.lblName.text = name;
    this.lblLevel.text = levelLine();
    this.lblGuild.text = `帮派:${corpsName || '尚未加入'}`;
    this.lblServer.text = `区服:${ClientConst.ServerFix.toLowerCase()}${serverId}`;
    this.lblId.text = `编号:${GameData.roleUUID}`;
  }

  #showAttributes(): void {
    const attributes = AttrConfig.attrKeys.map(key => ({ key, value: `${GameData.roleVO.getAttribute(key) || 0}` }));
    const popup = MaoXianAttrPanel.getInstance();
    popup.showInfo(attributes, '详细属性');
    this.#contact.hideFor(popup);
  }

  #read(reading: Reading): void {
    if (reading !== 'notice' && showByHost(reading)) return;
    this.#reader ??= new NoticeTextPanel();
    this.#reader.showInfo(reading);
    this.#contact.hideFor(this.#reader);
  }

  #popUp(window: DisplayNode): void {
    LayerManager.subPanel.addChild(window);
    this.#contact.hideFor(window);
  }
}
