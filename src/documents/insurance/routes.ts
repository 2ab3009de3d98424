import { definePages } from '../../ui/navigation';
import { InsuranceBenefits } from './benefits/InsuranceBenefits';
import { InsuranceForm } from './form/InsuranceForm';
import { InsuranceReview } from './form/InsuranceReview';
import { InsuranceStack } from './InsuranceStack';
import { InsuranceDetails } from './policy/InsuranceDetails';
import type { Insured } from './rules';

declare module '../../ui/navigation/routes' {
  interface Routes {
    Insurance: { screen: string; params?: object } | undefined;
    InsuranceBenefits: undefined;
    /** With `replace` there is no page of the benefits to go back to. */
    InsuranceForm: { replace?: boolean } | undefined;
    InsuranceReview: { formData: Insured; replace?: boolean };
    InsuranceDetails: undefined;
  }
}

definePages(
  {
    Insurance: InsuranceStack,
    InsuranceBenefits,
    InsuranceForm,
    InsuranceReview,
    InsuranceDetails,
  },
  // What is sent from here, the user has written.
  { InsuranceReview: null },
);
