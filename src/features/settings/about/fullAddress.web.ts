/** Another device, which scans the address, doesn't know this page's server. */
export const fullAddress = (address: string): string => new URL(address, location.href).href;
