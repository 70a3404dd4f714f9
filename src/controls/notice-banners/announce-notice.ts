/** Android and browsers tell of an alert by themselves. */
export function announceNotice(_content: string): void {}
