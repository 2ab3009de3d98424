/*
 * Asks for the renewal of one due plan, and takes the user from there to payment. The plan is
 * fixed when the notice opens; its did finds the vehicle, whose idx and model lead to the plans on
 * sale. Those feed the cards, the preselected choice and the banner. The button pays for the
 * chosen plan, the banner for its own, and both go through pay. The stage of the payment, kept per
 * vehicle, decides whether the foot offers a way to dismiss the notice or a plain way to close it.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CL, MC, WS } from '../../base/services';
import { platform } from '../../host';
import { PayButton, subjects, usePayment } from '../../payments';
import { getLabel, Realm } from '../../store';
import { ownVehicles, selectedVehicle } from '../../store/selected';
import { modelOf } from '../../store/trackers';
import { counted } from '../../texts/counted';
import { useFetched } from '../../ui/hooks';
import { Text, TextButton, Touchable } from '../../ui/kit';
import { SubscriptionExp } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Users } from '../../users';
import { Devices, type DuePlan, daysUntil, openSelVehPopup } from '../../vehicles';
import { openSubscriptionRenewal } from '../web/openers';
import { LateLink, Notice } from './Notice';
import { PlanCard } from './PlanCard';
import {
  inDisplayOrder,
  type Plan,
  plansFor,
  savingOf,
  USUAL_PLANS,
  type WayOut,
  wayOutOf,
} from './rules';

interface SubscriptionProps {
  /**
   * Must hold at least one plan, as the first is taken when none belongs to the selected vehicle.
   */
  subArr: readonly DuePlan[];
  modalKey: string;
}

/**
 * Gives undefined when no stored vehicle has this did.
 */
const vehicleWith = (did: number | null) => Realm.objects('Bikes').filtered('did == $0', did).at(0);

/** What is sold for the tracker of a vehicle: the usual until the server has said it. */
function usePlans(vid: number | undefined, model: number) {
  // plans and shown hold the same plans for different uses: callers take the first of plans as the
  // shortest and the last as the highest, so only shown may be put in another order.
  const { data, isAsking } = useFetched((id: number) => Users.instance.getTarvoSubDetails(id), vid);
  // toReversed makes a copy; reverse would turn the shared USUAL_PLANS itself around. buyers is
  // left out here and becomes 0 in the caller.
  if (!data) return { isAsking, plans: USUAL_PLANS, shown: USUAL_PLANS.toReversed() };
  const pictures = typeof data.offer_prefix === 'string' ? data.offer_prefix : '';
  const plans = plansFor(data.tarvo_sub_details, model, pictures);
  const shown = platform.isAndroid ? inDisplayOrder(plans) : plans;
  // The count may come as text: '12' gives 12, while something unreadable gives NaN and so 0.
  return { isAsking, plans, shown, buyers: Number(data.yesterday_count) || 0 };
}

/**
 * The past is judged by days, but what is left is counted from sed: with 3 left the text names
 * three days, with 0 it says that the plan ends today.
 */
function headingOf({ days, sed, bikeModel, bikeReg }: DuePlan): string {
  const name = bikeModel || bikeReg;
  if (days < 0) return getLabel('SUBS_EXPIRED', name);
  // In the evening, tomorrow's end is less than a whole day away.
  const left = daysUntil(sed);
  if (left <= 0) return getLabel('SUBSC_ENDS_TODAY', name);
  return getLabel('SUBSC_EXPIRING', name, counted(left, 'day'));
}

/** The way past the notice, which says no to a renewal for now. */
function DismissLink({
  plan,
  wayOut,
  modalKey,
}: {
  plan: DuePlan;
  wayOut: WayOut;
  modalKey: string;
}) {
  const events = CL.analyticsEvents.button_click;
  const selected = selectedVehicle();
  // Changing the vehicle is no refusal, so unlike dismiss this sends nothing to the server.
  const chooseVehicle = () => {
    CL.logCustom(events.change_veh_subs_expired);
    openSelVehPopup({ modalKey });
  };
  // Tells the server by the id of the plan that the user does not want to renew now, then closes.
  // The second event depends on whether the plan has already run out.
  const dismiss = () => {
    const { subscription_do_later_expired, subscription_do_later_expiring } = events;
    CL.logCustom(events.subsModal_cancel);
    CL.logCustom(plan.days < 0 ? subscription_do_later_expired : subscription_do_later_expiring);
    WS.sendJson('userNISubsRenewal', { sid: plan.idx });
    MC.close(modalKey);
  };
  // With no way out, Notice shows its settings icon instead, since hasSettings is the opposite of
  // wayOut.
  if (!wayOut) return null;
  if (wayOut === 'other vehicle') {
    return <LateLink text={getLabel('CHANGE_VEH')} onPress={chooseVehicle} />;
  }
  // Names the selected vehicle, to which the user returns, not the one whose plan is due. If it
  // has neither mo nor reg, the text falls back to that for later.
  const name = wayOut === 'back' && (selected?.mo || selected?.reg);
  const text = name ? getLabel('BACK_TO_SELVEH', name) : getLabel('DO_LATER');
  return <LateLink text={text} onPress={dismiss} />;
}

/** Asks the user to renew a data plan that ends soon or has ended: the selected vehicle's, if it is due. */
export function Subscription({ subArr, modalKey }: SubscriptionProps) {
  const { theme, styles } = useTheme(makeStyles);
  // The initialiser runs once, so a new selection or a new subArr does not swap the plan while
  // somebody reads or pays.
  const [{ plan: due, isOwn }] = useState(() => {
    const own = subArr.find(({ did }) => did === selectedVehicle()?.did);
    return { plan: own ?? subArr[0]!, isOwn: !!own };
  });
  // Is undefined when the vehicle is not in the store; usePlans then gets no id, and pay does
  // nothing.
  const vehicle = vehicleWith(due.did)?.toJSON();
  const { isAsking, plans, shown, buyers = 0 } = usePlans(vehicle?.idx, modelOf(vehicle ?? {}));
  // Keeps the id and not the plan, because the usual plans are replaced once the server has
  // answered. An id that is not among the new ones falls back to the highest plan.
  const [chosenId, choose] = useState<number>();
  const { stage, begin } = usePayment(subjects.dataPlan(vehicle?.idx));
  // plans can be empty; shortest, highest and chosen are then undefined, no cards are drawn, and
  // the button opens the other renewal.
  const [shortest] = plans;
  const highest = plans.at(-1);
  const chosen = plans.find(({ idx }) => idx === chosenId) ?? highest;
  // Searches from the end, so of several plans with a banner the longest one is advertised.
  const onOffer = plans.findLast(({ offer }) => offer?.banner);
  const wayOut = wayOutOf(due.days < 0, isOwn, ownVehicles().length < 2);

  // Both ways to pay meet here. Without a vehicle it stops before begin, so no payment is started.
  const pay = (plan: Plan, src: string) =>
    vehicle &&
    begin((close) => Devices.instance.initiateSubscriptionPayment(vehicle, { plan, src }, close));
  // An offer's own src goes before the general one: a chosen plan without it, due since 2 days, is
  // paid under subscription_renew_expired. The log gets the general one either way.
  const renew = () => {
    const { subsModal_renew, subscription_renew_expired, subscription_renew_expiring } =
      CL.analyticsEvents.button_click;
    const src = due.days < 0 ? subscription_renew_expired : subscription_renew_expiring;
    CL.logCustom(subsModal_renew);
    CL.logCustom(src);
    if (chosen) pay(chosen, chosen.offer?.src || src);
    else openSubscriptionRenewal({ device: due.did, path: src });
  };
  // Pays for the advertised plan at once, whichever card is chosen, and leaves that choice as it
  // was.
  const takeOffer = ({ offer, ...plan }: Plan) => {
    const { subscription_renew_banner } = CL.analyticsEvents.button_click;
    CL.logCustom(subscription_renew_banner);
    pay({ ...plan, offer }, offer?.src || subscription_renew_banner);
  };

  // The note on buyers needs a highest plan and at least 2 buyers. Once the stage is no longer
  // ready, closing takes no wait and sends no refusal; outside of paying, a line also says that
  // the payment is being checked.
  const foot = (
    <>
      {highest && buyers > 1 && (
        <Text style={styles.note}>
          {getLabel('SUB_MONTH_PLAN', buyers, `${highest.month}-${getLabel('MONTH_TEXT')}`)}
        </Text>
      )}
      <PayButton
        stage={stage}
        title={getLabel('RENEW_NOW').toUpperCase()}
        onPress={renew}
        style={styles.button}
      />
      {stage === 'ready' ? (
        // Its seconds count from when the plans are there to be read, or are known not to come.
        <DismissLink key={String(isAsking)} plan={due} wayOut={wayOut} modalKey={modalKey} />
      ) : (
        <>
          {stage !== 'paying' && <Text style={styles.note}>{getLabel('PAYMENT_CHECKED')}</Text>}
          <TextButton title={getLabel('CLOSE')} onPress={() => MC.close(modalKey)} />
        </>
      )}
    </>
  );
  // The drawing gives way to the banner when there is one. Cards compare plans by identity, which
  // works because shown holds the same objects as plans.
  return (
    <Notice plan={due} modalKey={modalKey} hasSettings={!wayOut} foot={foot}>
      {!onOffer && <SubscriptionExp colorPrimary={theme.Primary} width={150} height={134} />}
      <Text accessibilityRole="header" style={styles.heading}>
        {headingOf(due)}
      </Text>
      <Text style={styles.text}>{getLabel('RENEW_TO_USE')}</Text>
      <View accessibilityRole="radiogroup" style={styles.cards}>
        {shown.map((plan) => (
          <PlanCard
            key={plan.idx}
            plan={plan}
            saving={shortest ? savingOf(plan, shortest) : 0}
            isHighest={plan === highest}
            isChosen={plan === chosen}
            onPress={() => choose(plan.idx)}
          />
        ))}
      </View>
      {onOffer && (
        <Touchable
          accessibilityLabel={onOffer.offer?.name}
          onPress={() => takeOffer(onOffer)}
          style={styles.banner}
        >
          <Image source={{ uri: onOffer.offer?.banner }} style={styles.picture} />
        </Touchable>
      )}
    </Notice>
  );
}

/**
 * Notice centres its content, so the cards and the banner have to stretch themselves to get the
 * full width. The banner is half as high as it is wide: 300 gives 150.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    heading: { ...Typography.xl, ...Typography.bold, textAlign: 'center' },
    text: { ...Typography.m, textAlign: 'center', color: theme.TextSecondary },
    cards: { flexDirection: 'row', justifyContent: 'center', gap: 8, alignSelf: 'stretch' },
    banner: { alignSelf: 'stretch' },
    picture: { width: '100%', aspectRatio: 2, borderRadius: 12 },
    note: { ...Typography.s, textAlign: 'center', color: theme.TextSecondary },
    button: { height: 48 },
  });
