import './labels';
import './routes';
