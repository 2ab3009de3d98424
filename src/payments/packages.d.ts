declare module 'react-native-razorpay' {
  const checkout: { open(options: object): Promise<unknown> };
  export default checkout;
}
