import { GameParams } from './GameParams';

/** A document that players may read, by the names under which hosts know it. */
export interface LegalDocument {
  readonly name: string;
  /** For host pages; empty where they have none. */
  readonly key: string;
  /** For app shells. */
  readonly sdk: string;
}

export const legalDocuments = {
  privacy: { name: '隐私政策', key: 'PRIVACY_POLICY', sdk: 'bm_user_private' },
  service: { name: '用户服务协议', key: 'USER_AGREEMENT', sdk: 'bm_user_server' },
  children: { name: '儿童隐私保护政策', key: 'CHILDREN_PRIVACY_PROTECTION', sdk: 'bm_child_private' },
  infoshare: { name: '第三方SDK目录共享清单', key: '', sdk: 'other_sdk_menu' },
  infouse: { name: '个人信息收集使用清单', key: '', sdk: 'serviceCenter' },
  infoprivacy: { name: '个人信息与隐私保护', key: '', sdk: 'personalInformation' },
} as const satisfies Record<string, LegalDocument>;

export type DocumentId = keyof typeof legalDocuments;

export const isDocument = (id: string): id is DocumentId => Object.hasOwn(legalDocuments, id);

/** Whose documents a platform shows; all others show those of the publisher. */
const EDITIONS: Readonly<Record<string, string>> = {
  vorp2wx: 'tolmar',
  vorp2wxcs: 'tolmar',
  '714093_714094': 'morquin',
  qqmini: 'qq',
  qqminics: 'qq',
};

/** The file with a document's text. */
export function documentUrl(id: DocumentId): string {
  const { platform } = GameParams;
  const edition = Object.hasOwn(EDITIONS, platform) ? EDITIONS[platform] : 'BELMORO';
  return `login/${id}_${edition}.xml`;
}
