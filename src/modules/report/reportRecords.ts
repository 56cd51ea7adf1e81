import { GameData } from '#data/GameData';
import { RoleConst } from '#data/roles/RoleConst';
import { GameParams } from '#launch/GameParams';
import { channelAccountId } from '#launch/reporters';
import { ClientConst } from '#tables/ClientConst';

/** The moments of which the app shell is told. */
export const ShellReport = { created: 1, entered: 2, levelUp: 3, exit: 4, purchase: 6 } as const;

/** The role as the page's hooks get it. */
export function newReportObj() {
  const role = GameData.roleVO;
  return {
    platid: GameParams.platformId,
    platform: GameParams.platform,
    account: GameParams.userName,
    sid: role.serverId,
    serverName: GameParams.serverName,
    userId: GameData.roleUUID,
    job: RoleConst.jobName[role.job] ?? '',
    sex: role.sex,
    name: role.name,
    stage: role.stage,
    level: role.level,
    goldcoin: role.diamond,
    corpsId: role.corpsId,
    corpsName: role.corpsName,
    corpsPosition: role.corpsPosition || '',
    corpsTitle: role.unionTitle,
    vip: role.vipLevel,
    power: role.power,
    mapId: role.mapId,
    isNew: GameParams.isCreate,
    createTime: role.createRoleTime || 0,
  };
}

/** The role as the app shell gets it. */
export function newShellReportObj(type: number) {
  const role = GameData.roleVO;
  return {
    roleId: GameData.roleUUID,
    roleName: role.name,
    job: role.job,
    level: role.level,
    sid: role.serverId,
    serverName: `${ClientConst.ServerFix.toLowerCase()}${role.serverId}`,
    corpsId: role.corpsId,
    gold: role.diamonds,
    vip: role.vipLevel,
    corpsName: role.corpsName,
    power: `${role.power}`,
    createTime: role.createRoleTime || 0,
    type,
  };
}

/** What all reports to the publisher's channel begin with. */
export function channelRole() {
  return {
    accountId: channelAccountId(),
    areaId: '1',
    serverId: `${GameData.roleVO.serverId}`,
    roleId: `${GameData.roleUUID}`,
  };
}

export function tellShell(record: object): void {
  globalThis.callAppMethod?.('report', JSON.stringify(record));
}
