/** What the rewards are sorted by. */
export enum RewardCategoryEnum {
  /** Inviting family and friends. */
  Invite = '1',
  /** The loyalty programme. */
  Mirel = '2',
}

/** How far an invitation has come. */
export enum RewardStatusEnum {
  Activated = 'Activated',
  Available = 'Available',
}
