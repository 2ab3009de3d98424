/*
 * Walks a buyer through two steps, the address and then the summary with the payment. The plan is
 * read from the route's parameters, and without a usable one there is just a notice. Purchase
 * holds the state of both steps, so going back from the summary loses neither the addresses nor
 * the payment's stage. The first step shows either the saved addresses or the form for a new one,
 * and both lead to the summary through the same function.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { CL } from '../../base/services';
import { buy, subjects, usePayment } from '../../payments';
import { HW_TYPE_NAMES } from '../../store/trackers';
import { Fetched } from '../../ui/kit';
import { useParams } from '../../ui/navigation';
import type { DeliveryAddress } from '../../users';
import { NothingToBuy } from '../NothingToBuy';
import { useFlingLog } from '../useFlingLog';
import { vehicleFor } from '../vehicleFor';
import { AddNewAddress } from './AddNewAddress';
import { CheckoutSummary } from './CheckoutSummary';
import { type PlanDetails, planDetailsIn } from './rules';
import { SelectAddress } from './SelectAddress';
import { Steps } from './Steps';
import { useAddresses } from './useAddresses';
import { useOrderPage } from './useOrder';

function Purchase({ planDetails, vid }: { planDetails: PlanDetails; vid?: number }) {
  const { fetching, list, add, remove } = useAddresses();
  const [address, setAddress] = useState<DeliveryAddress>();
  const [step, setStep] = useState<1 | 2>(1);
  // Set by the button for a new address, and also by the first edit in the form. Otherwise a list
  // that arrives late would replace a form that is half filled in.
  const [wantsNew, setWantsNew] = useState(false);
  const { cardId, planId, hwtyp } = planDetails;
  // Another phone of the user may select another one meanwhile.
  const [vehId] = useState(() => vehicleFor(vid)?.idx);
  const about = subjects.tracker(vehId);
  const { stage, begin } = usePayment(about);
  const mayPay = useOrderPage(vehId, stage);

  // Step 2 is drawn only with an address, so both are set together.
  const ship = (chosen: DeliveryAddress) => {
    setAddress(chosen);
    setStep(2);
  };
  const pay = () => {
    // Carries ids and the hardware type but no price. The address is the one chosen in step 1.
    const body = { prodId: cardId, addressId: address?.idx, planId, vehId, hwtyp };
    const hardware = hwtyp === undefined ? undefined : HW_TYPE_NAMES[hwtyp];
    // The check is awaited before anything is bought. If it says no, close is called without a
    // result, so that the begun payment ends instead of staying open.
    begin(async (close) => {
      if (await mayPay()) buy({ about, body }, { hardware, close });
      else close(null, undefined, 'broken off');
    });
  };

  if (step === 2 && address) {
    return (
      <>
        <Steps current={2} />
        <CheckoutSummary
          planDetails={planDetails}
          checkoutAddress={address}
          stage={stage}
          onProceed={pay}
          goBack={() => setStep(1)}
        />
      </>
    );
  }
  // With an empty list the form comes up by itself, without wantsNew.
  if (list.length && !wantsNew) {
    return (
      <>
        <Steps current={1} />
        <SelectAddress
          addresses={list}
          onRemoved={remove}
          onChosen={ship}
          onNew={() => setWantsNew(true)}
        />
      </>
    );
  }
  return (
    <>
      <Steps current={1} />
      {fetching.failure && <Fetched of={fetching}>{() => null}</Fetched>}
      <AddNewAddress
        onChange={() => setWantsNew(true)}
        onSaved={(saved) => {
          // The form is closed before moving on, so that coming back from the summary leads to the
          // list and not to an empty form.
          add(saved);
          setWantsNew(false);
          ship(saved);
        }}
      />
    </>
  );
}

/** Leads from what somebody wants to buy over the address to the payment. */
export function Checkout() {
  const params = useParams<'Checkout'>();
  // Read once, when the page opens; later changes of the parameters don't alter what is being
  // bought.
  const [planDetails] = useState(() => planDetailsIn(params));
  const flingLog = useFlingLog(CL.analyticsEvents.button_click.onScrollSelAddScr_Checkout_WhyTarvo);
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      {...flingLog}
      contentContainerStyle={styles.page}
    >
      {planDetails ? <Purchase planDetails={planDetails} vid={params.vid} /> : <NothingToBuy />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, padding: 16 },
});
