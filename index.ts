import { frameIfWide } from './app/platform/launch/phoneFrame';

// Required, not imported: the page that only holds the frame must not start a second app.
if (!frameIfWide()) require('./app/start');
