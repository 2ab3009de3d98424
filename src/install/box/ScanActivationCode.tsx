import { useEffect, useRef, useState } from 'react';
import { CL } from '../../base/services';
import { showToast } from '../../host';
import { getLabel } from '../../store';
import { HARNESS_TYPE, HW_TYPE, vehConventions } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';
import type { ScannedCode } from '../../ui/camera';
import { alertDialog } from '../../ui/dialogs';
import { useNavigation, useParams } from '../../ui/navigation';
import { useGoOn } from '../../users';
import { Devices } from '../../vehicles';
import { StepScreen } from '../steps/StepScreen';
import { closeCodes, enterCodes } from './enterCodes';
import { Found } from './Found';
import { type Mapped, mapTracker } from './mapTracker';
import { type BoxCode, createSight, isBoxCode, type Product, readBoxCode } from './rules';
import { Scanner } from './Scanner';

/** A tracker with a plug fits only where there is a socket for it. */
const WITH_SOCKET: readonly unknown[] = [vehConventions.car, vehConventions.truck];

interface Box {
  code: BoxCode;
  product: Product;
}

/** Finds out which tracker the user holds, and connects it with a vehicle. */
export function ScanActivationCode() {
  const { goBack, navigate, reset, replace } = useNavigation();
  const { addingFreshVeh } = useParams<'ScanActivationCode'>();
  const goOn = useGoOn('ScanActivationCode');
  const [box, setBox] = useState<Box>();
  const [isTyping, setTyping] = useState(false);
  const [typed] = useState<BoxCode>({ imei: '', uuid: '' });
  const isBusy = useRef(false);
  const [isFirstSight] = useState(createSight);
  // A tracker is connected once, also when its installation could not begin at once.
  const mapped = useRef<Mapped>(undefined);
  useEffect(() => CL.logCustom(CL.analyticsEvents.button_click.reached_ScanActivationCode), []);

  /** One question to the server at a time, whatever the camera sees and the user presses. */
  const alone = async (task: () => Promise<void>) => {
    if (isBusy.current) return;
    isBusy.current = true;
    await task();
    isBusy.current = false;
  };

  const look = (code: BoxCode) =>
    alone(async () => {
      const answer = await Devices.instance.getProductDets(code.imei);
      if (!answer.ok) return showToast(answer.text, true);
      // The user may have begun to type what the camera had seen already.
      closeCodes();
      setTyping(false);
      setBox({ code, product: answer.data });
    });

  const readBarCode = ({ type, data }: ScannedCode) => {
    if (!data || !isBoxCode(type) || !isFirstSight(data)) return;
    const code = readBoxCode(data);
    if (code) look(code);
    else showToast(getLabel('ENTER_ACT_CODE_MANUALLY'), true);
  };

  const connect = ({ code, product }: Box) =>
    alone(async () => {
      const { wiredConf, hwtyp } = product;
      const vehicle = selectedVehicle()?.toJSON();
      if (!vehicle || addingFreshVeh) {
        const isWireless = hwtyp === HW_TYPE.TARVO_WIRELESS;
        navigate('AddVehicle', { ...code, isWireless, wiredConf });
        return;
      }
      if (wiredConf === HARNESS_TYPE.OBD && !WITH_SOCKET.includes(vehicle.typ)) {
        refuse(vehicle.mo ?? '');
        return;
      }
      if (!mapped.current) {
        const answer = await mapTracker(vehicle, code);
        if (!answer.ok) return showToast(answer.text, true);
        mapped.current = answer.data;
      }
      const { plan, vehicle: fitted } = mapped.current;
      const way = { navigation: { reset, replace }, plan, goOn };
      await Devices.instance.startInstallation(fitted, way);
    });

  const refuse = (model: string) =>
    alertDialog({
      title: getLabel('MAP_FAILED'),
      headerStyle: { textAlign: 'center' },
      body: { text: getLabel('OBD_FOUR_EXCLUSIVE', model) },
      butConfig: {
        mkey: 'INVALID_MAPPING_INFO',
        buttons: [
          {
            title: getLabel('OK_BUTTON'),
            positive: true,
            onPress() {
              CL.logCustom(CL.analyticsEvents.button_click.failed_obd_installation);
              setBox(undefined);
            },
          },
        ],
      },
    });

  const enter = () => {
    setTyping(true);
    enterCodes(typed, look, () => setTyping(false));
  };

  if (box) {
    return (
      <StepScreen
        hidesIcons
        heading={{ icon: 'tick', text: getLabel('SCANNED_SCSFLY') }}
        button={{ title: getLabel('NEXT_LABEL'), onPress: () => connect(box) }}
        // A tracker that is connected stays so; only its installation is still to begin.
        onBack={() => (mapped.current ? goOn() : setBox(undefined))}
      >
        <Found {...box} />
      </StepScreen>
    );
  }
  return (
    <StepScreen
      speech="SCAN_QR"
      heading={{ icon: 'qrcode', text: getLabel('SCAN_ACT_CODE') }}
      button={{ disabled: true, onPress() {} }}
      help="ScanActivationCode"
      onBack={goBack}
    >
      <Scanner isOn={!isTyping} onCode={readBarCode} onEnter={enter} />
    </StepScreen>
  );
}
