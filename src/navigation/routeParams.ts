/** Parameters of a route; `screen` and `params` reach into the navigator that the route holds. */
export type RouteParams = { [name: string]: unknown };

export const isRouteParams = (value: unknown): value is RouteParams =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
