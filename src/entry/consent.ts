import { localStore } from '#engine';
import { GameParams } from '#launch/GameParams';
import type { DocumentId } from '#launch/legalDocuments';

const LINK_COLOR = '#12dd12';

const link = (id: DocumentId, label: string) => `<span href='${id}' color='${LINK_COLOR}'>${label}</span>`;

const privacy = `我已阅读并同意游戏${link('privacy', '隐私政策')}`;
const short = `${privacy}、${link('service', '用户服务协议')}`;

/** To what the player agrees, with the documents that an edition has. */
export const CONSENT = { privacy, short, full: `${short}、${link('children', '儿童隐私保护政策')}` };

/** Some editions explain it to new players at length. */
export const PRIVACY_GUIDE = `\
<p align='center'><span style='font-size:24px'>个人信息保护指引</span></p>\
欢迎下载本游戏，我们非常重视个人信息和隐私保护。请在使用我们的服务前，详细阅读并同意\
${link('service', '《用户协议》')}和${link('privacy', '《隐私政策》')}<br/>\
为了提供完整的游戏体验，我们会向您申请必要的权限和信息。您可以选择同意或拒绝权限申请，如果拒绝可能会导致部分游戏体验异常。权限和信息包括：\
&nbsp;存储权限：实现账号、图片的缓存和使用，图片的保存和分享\
&nbsp;设备信息：读取设备唯一标识用于保护账号安全`;

const accountKey = () => `${GameParams.localGameId}agreePrivacy`;

/** Whether this account agreed on this device. */
export function hasAgreed(): boolean {
  return GameParams.userName !== '' && localStore.get(accountKey()) === GameParams.userName;
}

/** Who no longer agrees is asked again. */
export function keepConsent(agrees: boolean): void {
  if (agrees) localStore.set(accountKey(), GameParams.userName);
  else localStore.remove(accountKey());
  localStore.set(`${GameParams.localUUId}agreePrivacy`, agrees ? '1' : '0');
}
