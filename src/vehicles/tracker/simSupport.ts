/** What it costs to activate the SIM card of a tracker when the server names no price, in rupees. */
export const nimboRecharge = 699;

export const getNimboWhatsappSupportMessage = (imei: number | string): string =>
  `Hi Tarvo! My IMEI is ${imei}. I want to activate my device.`;
