import type { LaunchVars } from './LaunchVars';

/** What an edition has to publish about itself. */
export interface Publication {
  publisher: string;
  operator: string;
  approvalNumber: string;
  isbn: string;
  softwareNumber: string;
  rightsHolder: string;
  publisherLicence: string;
}

const unpublished = (): Publication => ({
  publisher: '',
  operator: '',
  approvalNumber: '',
  isbn: '',
  softwareNumber: '',
  rightsHolder: '',
  publisherLicence: '',
});

/**
 * What whoever runs the game fills in for an edition: addresses, accounts with platforms, publication data.
 *
 * What is empty is not shown, opened or called. Addresses of servers end in "/".
 */
export const deployment = {
  /** The launch of a page that brings no launch values of its own. Without them: a guest, on the server of the page. */
  development: { userName: '', loginUrl: '', cdnPath: '' },
  /** The launch with which developers go on where the tools of a mini-game platform cannot log in. Releases lack it. */
  miniDevelopment: import.meta.env?.DEV ? ({ userName: '' } as LaunchVars) : undefined,

  publications: { A: unpublished(), B: unpublished(), C: unpublished() },
  icp: {
    /** Shown behind the notice of the channel with a licence line of its own. */
    licence: '',
    record: '',
  },

  loginHosts: {
    development: '',
    meituan: '',
    wechat: '',
    /** The QQ edition uses it too. */
    douyin: '',
    vivo: '',
    /** A whole address, for a platform without a host of its own. */
    fallback: '',
  },

  /** Pages that open beside the game. */
  pages: {
    /** Where a portal's players register their real names. */
    realName: '',
    portalGift: '',
    portalActivity: '',
    portalService: '',
    portalGameBox: '',
    /** Where the group service lets players join a group. */
    joinGroup: '',
    /** Stands before the address of the game in shares. */
    game: '',
    /** The picture that a mini-game shows for a payment. */
    paymentPicture: '',
    /** The portals' own downloads, by platform code. */
    downloads: {} as Record<string, string>,
  },

  bottomTip: { operator: '', playerGroup: '', playerGroupPage: '', service: '', servicePage: '' },

  /** Key of the players' group on the group service. */
  welfareGroupKey: '',
  /** Unit of the rewarded videos on mini-games. */
  adUnitId: '',
  shareTitle: '',
  /** Stand before the product's number where a platform's payments are reported; end in ".". */
  productPrefixes: { douyin: '', wechat: '' },
  /** The game's account with the platform's customer service, and its survey there. */
  customerService: { targetAppId: '', surveyId: '' },

  analytics: {
    /** The reporter's script, for the app shell. */
    script: '',
    appId: '',
    server: '',
    /** For the reporters that mini-game hosts bring. */
    userToken: '',
    attributionKey: '',
  },

  /** Accounts with which reviewers see a release as players do. */
  review: { releaseAccount: '', inspectionAccount: '', inspectionContent: '' },
};
