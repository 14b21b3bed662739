/** The screens of deposits for goods that are delivered later. */
export const deliveryRoutes = {};

export const deliveryModels = [] as const;
