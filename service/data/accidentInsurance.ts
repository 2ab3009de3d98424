/** The key of the accident insurance among the plans that can be bought. */
export const ACCIDENT_PLAN = 'accInsurance';

export const INSURER = 'Suraksha General';

/** What the insurer's pages say, by the names that the application asks for. */
export const INSURER_PAGES: Readonly<Record<string, readonly [title: string, text: string]>> = {
  terms: ['Terms and conditions', 'What the insurance pays for, and what it does not.'],
  whitelisted_hospital: ['Hospitals', 'Treated without paying first: in 4,200 hospitals.'],
  hospital: ['Your hospitals', 'Show your policy number at the desk, and the bill comes to us.'],
  home: ['Health and wellness', 'All this is part of your policy.'],
  policy: ['Your policy', 'All that it covers, on three pages.'],
  claim: ['Make a claim', 'Send us the bills, and tell us what has happened.'],
};

/** Pages that only somebody with a policy gets. */
export const INSURED_ONLY = ['hospital', 'home', 'policy', 'claim'];

/** All that the application shows of the insurance; `insurer` is where the insurer's pages are. */
export const insuranceFacts = (prefix: string, insurer: string) => ({
  coverage: [
    {
      title: 'Up to ₹5,00,000 after a fatal accident',
      description: 'It is paid to the person whom you name, within 30 days.',
    },
    {
      title: 'Up to ₹5,00,000 for a lasting disability',
      description: 'The share depends on what the accident has left behind.',
    },
    {
      title: 'Up to ₹25,000 for the hospital',
      description: 'For treatment after an accident, from the first day on.',
    },
  ],
  provider: { image: 'insurer.png', terms: `${insurer}/terms` },
  hospitals: {
    title: 'Hospitals near you',
    description: 'Over 4,200 hospitals treat you without asking for money first.',
  },
  plans: { [ACCIDENT_PLAN]: { amount: 399 } },
  prefix,
  benefits: [
    {
      title: 'Talk to a doctor',
      action: 'Call now',
      icon: 'benefit-doctor.png',
      image: 'insurer-mark.png',
      bg: '#DDF1FB',
      fg: '#0B5A7D',
    },
    {
      title: 'Blood tests at home',
      action: 'Book a test',
      icon: 'benefit-test.png',
      image: 'insurer-mark.png',
      bg: '#FBE3E1',
      fg: '#8E2A22',
    },
    {
      title: 'Yearly check-up',
      action: 'Choose a day',
      icon: 'benefit-checkup.png',
      image: 'insurer-mark.png',
      bg: '#E0F3DC',
      fg: '#285F1C',
    },
  ],
  contact: {
    name: 'Suraksha claims desk',
    contact: '+915555500150',
    mail: 'claims@suraksha.example',
  },
});
