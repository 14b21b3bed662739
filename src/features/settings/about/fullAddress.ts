/** The addresses of devices' deployments are full ones. */
export const fullAddress = (address: string): string => address;
