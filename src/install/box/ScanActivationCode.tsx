/*
 * Leads from a code to a tracker connected with a vehicle, in two views of one screen. While `box`
 * is empty, the camera or the typing dialog supplies a code, and both hand it to `look`, which
 * asks the server for the product. The answer fills `box`, and the second view shows it for the
 * user to confirm. `connect` then either passes the code on to the adding of a vehicle or maps the
 * tracker to the selected one and starts its installation.
 */
import { useEffect, useRef, useState } from 'react';
import { CL } from '../../base/services';
import { showToast } from '../../host';
import { didWork } from '../../net';
import { getLabel } from '../../store';
import { featuresMap } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';
import { hasPlug, trackerOf } from '../../store/trackers';
import type { ScannedCode } from '../../ui/camera';
import { alertDialog } from '../../ui/dialogs';
import { useNavigation, useParams } from '../../ui/navigation';
import { useGoOn } from '../../users';
import { type Connected, Devices } from '../../vehicles';
import { StepScreen } from '../steps/StepScreen';
import { useWork } from '../steps/useWork';
import { closeCodes, enterCodes } from './enterCodes';
import { Found } from './Found';
import { mapTracker } from './mapTracker';
import { type BoxCode, createSight, isBoxCode, type Product, readBoxCode } from './rules';
import { Scanner } from './Scanner';

interface Box {
  code: BoxCode;
  product: Product;
}

/** Finds out which tracker the user holds, and connects it with a vehicle. */
export function ScanActivationCode() {
  const { goBack, navigate, reset } = useNavigation();
  const { addingFreshVeh } = useParams<'ScanActivationCode'>();
  const goOn = useGoOn('ScanActivationCode');
  const [box, setBox] = useState<Box>();
  const [isTyping, setTyping] = useState(false);
  // Has no setter on purpose: the dialog writes into this one object, so that what was typed is
  // still there when it opens again.
  const [typed] = useState<BoxCode>({ imei: '', uuid: '' });
  // One question to the server at a time, whatever the camera sees and the user presses.
  const { isBusy, run } = useWork();
  // React calls `createSight` once and keeps the function it returns, whose memory of the last
  // code has to outlive each render.
  const [isFirstSight] = useState(createSight);
  // A tracker is connected once, also when its installation could not begin at once.
  const mapped = useRef<Connected>(undefined);
  useEffect(() => CL.logCustom(CL.analyticsEvents.button_click.reached_ScanActivationCode), []);

  const look = (code: BoxCode) =>
    run(async () => {
      const answer = await Devices.instance.getProductDets(code.imei);
      // The scanner stays as it is. The camera brings the same code up again only after it was out
      // of sight for a while or another came between.
      if (!didWork(answer)) return;
      // The user may have begun to type what the camera had seen already.
      closeCodes();
      setTyping(false);
      setBox({ code, product: answer.data });
    });

  const readBarCode = ({ type, data }: ScannedCode) => {
    // The order matters: `isFirstSight` remembers what it is given. If codes of other kinds
    // reached it, one lying beside the right code would make that count as new again and again.
    if (!data || !isBoxCode(type) || !isFirstSight(data)) return;
    const code = readBoxCode(data);
    if (code) look(code);
    else showToast(getLabel('ENTER_ACT_CODE_MANUALLY'), true);
  };

  const connect = ({ code, product }: Box) =>
    run(async () => {
      const { wiredConf } = product;
      const vehicle = selectedVehicle()?.toJSON();
      // Nothing is mapped here, as there is no vehicle to map to yet; the code travels on as
      // parameters.
      if (!vehicle || addingFreshVeh) {
        const isWireless = trackerOf(product).followsAnything;
        navigate('AddVehicle', { ...code, isWireless, wiredConf });
        return;
      }
      // A tracker with a plug fits only where there is a socket for it.
      if (hasPlug(wiredConf) && !featuresMap.addVehicle(wiredConf).includes(vehicle.typ)) {
        refuse(vehicle.mo ?? '');
        return;
      }
      // Only a successful answer is kept. After a failed one the next press asks again; after a
      // good one it goes straight to the start of the installation.
      if (!mapped.current) {
        const answer = await mapTracker(vehicle, code);
        if (!didWork(answer)) return;
        mapped.current = answer.data;
      }
      // The installation starts with the vehicle from the server's answer, not with the one read
      // above.
      const { plan, vehicle: fitted } = mapped.current;
      const way = { navigation: { reset }, plan, goOn };
      await Devices.instance.startInstallation(fitted, way);
    });

  // Tells that the tracker doesn't fit the model. This comes before any mapping, so nothing has to
  // be undone.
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
              // Without a box the scanner is shown again, ready for another tracker.
              setBox(undefined);
            },
          },
        ],
      },
    });

  // The camera is taken away while the dialog is open and comes back when it closes.
  const enter = () => {
    setTyping(true);
    enterCodes(typed, look, () => setTyping(false));
  };

  if (box) {
    return (
      <StepScreen
        heading={{ icon: 'tick', text: getLabel('SCANNED_SCSFLY') }}
        button={{ title: getLabel('NEXT_LABEL'), onPress: () => connect(box) }}
        // A tracker that is connected stays so; only its installation is still to begin.
        onBack={() => (mapped.current ? goOn() : setBox(undefined))}
      >
        <Found {...box} />
      </StepScreen>
    );
  }
  // The main button has no work in this view; it stays disabled and is told by `isBusy` when a
  // code is being looked up.
  return (
    <StepScreen
      speech="SCAN_QR"
      heading={{ icon: 'qrcode', text: getLabel('SCAN_ACT_CODE') }}
      button={{ disabled: true, isBusy, onPress() {} }}
      help="ScanActivationCode"
      onBack={goBack}
    >
      <Scanner isOn={!isTyping} onCode={readBarCode} onEnter={enter} />
    </StepScreen>
  );
}
