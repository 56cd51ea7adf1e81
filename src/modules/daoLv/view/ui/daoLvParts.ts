export const PAGE = { width: 614, height: 965 } as const;

export const helpIcon = { skin: 'common/img_notice.png', width: 42, height: 42 } as const;
