import { phoneFrame } from './app/platform/launch/phoneFrame';

// Required, not imported: the page that only holds the frame must not start a second app.
if (!phoneFrame.showIfWide()) require('./app/start');
