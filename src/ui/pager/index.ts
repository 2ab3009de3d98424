export { Carousel } from './Carousel';
export { Pager, type PagerHandle } from './Pager';
