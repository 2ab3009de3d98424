import { anything } from '../base/shapes';
import { definePages } from '../ui/navigation';
import { Checkout } from './checkout/Checkout';
import type { PlanDetails } from './checkout/rules';
import { PlanComparison } from './plans/PlanComparison';
import { PlanDetail } from './plans/PlanDetail';
import type { PlanData } from './plans/rules';
import { DemoProducts } from './products/DemoProducts';
import { DemoFeatures } from './products/showcase/DemoFeatures';

declare module '../ui/navigation/routes' {
  interface Routes {
    Checkout: PlanDetails;
    /** The trackers on sale, and what they can do. */
    Products: undefined;
    DemoFeatures: undefined;
    PlanDetail: { planId: string; planData: PlanData; productImagesUrl?: string };
    PlanComparison: { comparisonArray: string[]; planData: PlanData; productImagesUrl?: string };
    /** Where an order is followed. */
    Notifications: Readonly<Record<string, never>> | undefined;
  }
}

// A link may bring too little, which the page then says.
definePages(
  { Checkout, Products: DemoProducts, DemoFeatures, PlanDetail, PlanComparison },
  { Checkout: anything, PlanDetail: anything, PlanComparison: anything },
);
