import { GameData } from '#data/GameData';
import { inAppShell } from '#launch/appShell';
import { GameParams } from '#launch/GameParams';
import { type DocumentId, legalDocuments } from '#launch/legalDocuments';

/** Offers a legal document to the page and to the app shell. True when one of them shows it. */
export function showByHost(id: DocumentId): boolean {
  const { key, sdk } = legalDocuments[id];
  const { userName, serverId } = GameParams;
  const isForPage = (id === 'service' || id === 'privacy') && typeof globalThis.notice === 'function';
  if (isForPage && globalThis.notice?.(key, userName, serverId)) return true;
  if (!inAppShell()) return false;
  if (id === 'infouse') globalThis.callAppMethod?.('personalInfo', sdk, `${serverId}`, `${GameData.roleUUID}`);
  else globalThis.callAppMethod?.('pfInfo', sdk);
  return true;
}
