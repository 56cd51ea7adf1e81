import { GameParams } from './GameParams';

/** A complaint, with the version of the app where that is known. */
export function withVersion(complaint: string): string {
  const { appVersion } = GameParams.h5vars;
  return appVersion ? `${complaint} ${appVersion}` : complaint;
}
