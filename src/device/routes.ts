import type { Values } from '../store';
import { definePages } from '../ui/navigation';
import { InternetSharing } from './internet/InternetSharing';
import { EnableRelay } from './relay/EnableRelay';
import { BatteryModes } from './wireless/BatteryModes';
import { VoiceMonitoring } from './wireless/VoiceMonitoring';
import { VoiceMonitoringIntro } from './wireless/VoiceMonitoringIntro';

declare module '../ui/navigation/routes' {
  interface Routes {
    /** Has the engine of a vehicle locked from the application from now on. */
    EnableRelay: { vehicle?: Pick<Values<'Bikes'>, 'idx'> } | undefined;
    /** The wireless tracker, and its mode as the server knows it. */
    BatteryModes: { imei?: number | null; mode?: number | null } | undefined;
    VoiceMonitoringIntro: undefined;
    /** `contact`: the number to call, if it has just been entered. */
    VoiceMonitoring: { contact?: string } | undefined;
    InternetSharing: undefined;
  }
}

definePages({
  EnableRelay,
  InternetSharing,
  BatteryModes,
  VoiceMonitoring,
  VoiceMonitoringIntro,
});
