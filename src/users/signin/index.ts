import './routes';

export { AUTH, Auth } from './Auth';
export { openSelectCity } from './city/SelectCity';
export { CODE_LENGTH, InputGroup } from './components/InputGroup';
export { type CodeActions, OTPView } from './components/OTPView';
export { useKeyboardUp } from './components/useKeyboardUp';
export { BuyTarvoFooter } from './landing/BuyTarvoFooter';
export { landingActions } from './landing/LandingPage';
export { LANGUAGES } from './landing/languages';
export { Services } from './Services';
