import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  EXTEND_WARRANTY: {
    en: 'Extend your warranty',
    hi: 'अपनी वारंटी बढ़ाएँ',
    mr: 'तुमची वॉरंटी वाढवा',
    ta: 'வாரண்டி காலத்தை நீட்டிக்கவும்',
    kn: 'ನಿಮ್ಮ ವಾರಂಟಿ ಅವಧಿ ವಿಸ್ತರಿಸಿ',
  },
  RS_1_DAY: {
    en: '₹1 a day',
    hi: '₹1 प्रतिदिन',
    mr: 'दररोज ₹1',
    ta: 'ஒரு நாளுக்கு ₹1',
    kn: 'ದಿನಕ್ಕೆ ₹1',
  },
  /** How much longer, and for which model. */
  OF_YOUR_TARVO_DY: {
    en: ['', 'more for your Tarvo', ''],
    hi: ['', 'की अतिरिक्त वारंटी, आपके Tarvo', 'के लिए'],
    mr: ['', 'जास्तीची वॉरंटी, तुमच्या Tarvo', 'साठी'],
    ta: ['', 'கூடுதல் வாரண்டி, டிராக்கர்: Tarvo', ''],
    kn: ['', 'ಹೆಚ್ಚಿನ ವಾರಂಟಿ, ಟ್ರ್ಯಾಕರ್: Tarvo', ''],
  },
  OFFER_EXPIRING_IN: {
    en: ['This offer ends in', ''],
    hi: ['ऑफ़र खत्म होने में बाकी:', ''],
    mr: ['ऑफर संपायला बाकी:', ''],
    ta: ['சலுகை முடிய இன்னும்', ''],
    kn: ['ಆಫರ್ ಮುಗಿಯಲು ಇನ್ನೂ', ''],
  },
  PRICE_WILL_INCREASE_TO_DY: {
    en: ['The price will go up to', ''],
    hi: ['बाद में कीमत:', ''],
    mr: ['नंतरची किंमत:', ''],
    ta: ['பிறகு விலை:', ''],
    kn: ['ನಂತರದ ಬೆಲೆ:', ''],
  },
  KNOW_MORE: {
    en: 'Learn more',
    hi: 'और जानें',
    mr: 'अधिक जाणून घ्या',
    ta: 'மேலும் அறி',
    kn: 'ಇನ್ನಷ್ಟು ತಿಳಿಯಿರಿ',
  },
});

type OfferLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends OfferLabels {}
}
