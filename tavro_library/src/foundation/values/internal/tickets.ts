/** Who works on a ticket that a customer opened. */
export enum TicketQueueEnum {
  VELMORA_LEVEL_2 = 'Velmora_Level_2',
  TAVRO_LEVEL_2 = 'Tavro_Level_2',
}

export enum TicketSourceEnum {
  TAVRO_APP = 'TAVROAPP',
  TAVRO_WEB = 'TAVROWEB',
  TAVRO_CARE = 'TAVROCARE',
}
