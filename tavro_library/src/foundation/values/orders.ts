/** How far an order is; "canceled" has one L here. */
export enum OrderStateEnum {
  ORDERED = 'ordered',
  PACKED = 'packed',
  SHIPPED = 'shipped',
  DELIVERED = 'delivered',
  CANCELED = 'canceled',
}

export enum TagMethodType {
  ASSOCIATE = 'associate',
  DISSOCIATE = 'dissociate',
}
