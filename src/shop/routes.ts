import { anything } from '../base/shapes';
import { definePages } from '../ui/navigation';
import { Checkout } from './checkout/Checkout';
import type { PlanDetails } from './checkout/rules';
import type { Order } from './pitch/rules';
import { PlanComparison } from './plans/PlanComparison';
import { PlanDetail } from './plans/PlanDetail';
import type { PlanData } from './plans/rules';
import { DemoProducts } from './products/DemoProducts';
import { DemoFeatures } from './products/showcase/DemoFeatures';

/** The vehicle that a tracker is for, if not the selected one. */
interface ForVehicle {
  vid?: number;
}

declare module '../ui/navigation/routes' {
  interface Routes {
    Checkout: PlanDetails & ForVehicle;
    /** The trackers on sale, and what they can do. */
    Products: ForVehicle | undefined;
    DemoFeatures: undefined;
    PlanDetail: { planId: string; planData: PlanData; productImagesUrl?: string };
    PlanComparison: { comparisonArray: string[]; planData: PlanData; productImagesUrl?: string };
    /** What was told of the selected vehicle, or how far an order for one has come. */
    Notifications: (ForVehicle & { order?: Order }) | undefined;
  }
}

// A link may bring too little, which the page then says.
definePages(
  { Checkout, Products: DemoProducts, DemoFeatures, PlanDetail, PlanComparison },
  { Checkout: anything, PlanDetail: anything, PlanComparison: anything },
);
