import { defineModel, later } from '#/shell/store';

/** Customers who come to an activity that they have booked. */
export const appointmentCheckIn = defineModel({
  namespace: 'AppointmentCheckIn',
  state: {},
  effects: later(() => import('./checkInEffects')),
  reducers: {},
});

declare module '#/shell/store' {
  interface Models {
    AppointmentCheckIn: typeof appointmentCheckIn;
  }
}
