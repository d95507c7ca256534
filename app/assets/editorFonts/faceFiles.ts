// Written by `npm run art:fonts`.
import AlegreyaBold from './Alegreya-Bold.ttf';
import AlegreyaItalic from './Alegreya-Italic.ttf';
import AlegreyaRegular from './Alegreya-Regular.ttf';
import AmaticSCBold from './AmaticSC-Bold.ttf';
import AntonRegular from './Anton-Regular.ttf';
import BangersRegular from './Bangers-Regular.ttf';
import BitterBold from './Bitter-Bold.ttf';
import BitterExtraLight from './Bitter-ExtraLight.ttf';
import BitterLight from './Bitter-Light.ttf';
import BitterMedium from './Bitter-Medium.ttf';
import BitterRegular from './Bitter-Regular.ttf';
import BlackOpsOneRegular from './BlackOpsOne-Regular.ttf';
import BungeeRegular from './Bungee-Regular.ttf';
import CaveatBold from './Caveat-Bold.ttf';
import ComfortaaBold from './Comfortaa-Bold.ttf';
import DelaGothicOneRegular from './DelaGothicOne-Regular.ttf';
import Exo2Bold from './Exo2-Bold.ttf';
import Exo2ExtraBold from './Exo2-ExtraBold.ttf';
import Exo2ExtraLight from './Exo2-ExtraLight.ttf';
import Exo2Light from './Exo2-Light.ttf';
import Exo2Medium from './Exo2-Medium.ttf';
import Exo2Regular from './Exo2-Regular.ttf';
import GreatVibesRegular from './GreatVibes-Regular.ttf';
import InterSemiBold from './Inter-SemiBold.ttf';
import JetBrainsMonoMedium from './JetBrainsMono-Medium.ttf';
import JostBold from './Jost-Bold.ttf';
import JostRegular from './Jost-Regular.ttf';
import LobsterRegular from './Lobster-Regular.ttf';
import LuckiestGuyRegular from './LuckiestGuy-Regular.ttf';
import MonotonRegular from './Monoton-Regular.ttf';
import MontserratBlack from './Montserrat-Black.ttf';
import MontserratBold from './Montserrat-Bold.ttf';
import MontserratLight from './Montserrat-Light.ttf';
import MontserratMedium from './Montserrat-Medium.ttf';
import MontserratRegular from './Montserrat-Regular.ttf';
import OpenSansBold from './OpenSans-Bold.ttf';
import OpenSansExtraBold from './OpenSans-ExtraBold.ttf';
import OpenSansLight from './OpenSans-Light.ttf';
import OpenSansRegular from './OpenSans-Regular.ttf';
import OpenSansSemiBold from './OpenSans-SemiBold.ttf';
import OswaldBold from './Oswald-Bold.ttf';
import OswaldExtraLight from './Oswald-ExtraLight.ttf';
import OswaldLight from './Oswald-Light.ttf';
import OswaldMedium from './Oswald-Medium.ttf';
import OswaldRegular from './Oswald-Regular.ttf';
import OswaldSemiBold from './Oswald-SemiBold.ttf';
import PacificoRegular from './Pacifico-Regular.ttf';
import PressStart2PRegular from './PressStart2P-Regular.ttf';
import RighteousRegular from './Righteous-Regular.ttf';
import RobotoCondensedBlack from './RobotoCondensed-Black.ttf';
import RobotoCondensedBold from './RobotoCondensed-Bold.ttf';
import RobotoCondensedLight from './RobotoCondensed-Light.ttf';
import RobotoCondensedMedium from './RobotoCondensed-Medium.ttf';
import RobotoCondensedRegular from './RobotoCondensed-Regular.ttf';
import RubikGlitchRegular from './RubikGlitch-Regular.ttf';
import RussoOneRegular from './RussoOne-Regular.ttf';
import SedgwickAveDisplayRegular from './SedgwickAveDisplay-Regular.ttf';
import ShantellSansBold from './ShantellSans-Bold.ttf';
import TekturBold from './Tektur-Bold.ttf';
import UnboundedBlack from './Unbounded-Black.ttf';
import YesevaOneRegular from './YesevaOne-Regular.ttf';
import Twemoji from './Twemoji.ttf';

export const faceFiles: Record<string, number> = {
  'Alegreya-Bold': AlegreyaBold,
  'Alegreya-Italic': AlegreyaItalic,
  'Alegreya-Regular': AlegreyaRegular,
  'AmaticSC-Bold': AmaticSCBold,
  'Anton-Regular': AntonRegular,
  'Bangers-Regular': BangersRegular,
  'Bitter-Bold': BitterBold,
  'Bitter-ExtraLight': BitterExtraLight,
  'Bitter-Light': BitterLight,
  'Bitter-Medium': BitterMedium,
  'Bitter-Regular': BitterRegular,
  'BlackOpsOne-Regular': BlackOpsOneRegular,
  'Bungee-Regular': BungeeRegular,
  'Caveat-Bold': CaveatBold,
  'Comfortaa-Bold': ComfortaaBold,
  'DelaGothicOne-Regular': DelaGothicOneRegular,
  'Exo2-Bold': Exo2Bold,
  'Exo2-ExtraBold': Exo2ExtraBold,
  'Exo2-ExtraLight': Exo2ExtraLight,
  'Exo2-Light': Exo2Light,
  'Exo2-Medium': Exo2Medium,
  'Exo2-Regular': Exo2Regular,
  'GreatVibes-Regular': GreatVibesRegular,
  'Inter-SemiBold': InterSemiBold,
  'JetBrainsMono-Medium': JetBrainsMonoMedium,
  'Jost-Bold': JostBold,
  'Jost-Regular': JostRegular,
  'Lobster-Regular': LobsterRegular,
  'LuckiestGuy-Regular': LuckiestGuyRegular,
  'Monoton-Regular': MonotonRegular,
  'Montserrat-Black': MontserratBlack,
  'Montserrat-Bold': MontserratBold,
  'Montserrat-Light': MontserratLight,
  'Montserrat-Medium': MontserratMedium,
  'Montserrat-Regular': MontserratRegular,
  'OpenSans-Bold': OpenSansBold,
  'OpenSans-ExtraBold': OpenSansExtraBold,
  'OpenSans-Light': OpenSansLight,
  'OpenSans-Regular': OpenSansRegular,
  'OpenSans-SemiBold': OpenSansSemiBold,
  'Oswald-Bold': OswaldBold,
  'Oswald-ExtraLight': OswaldExtraLight,
  'Oswald-Light': OswaldLight,
  'Oswald-Medium': OswaldMedium,
  'Oswald-Regular': OswaldRegular,
  'Oswald-SemiBold': OswaldSemiBold,
  'Pacifico-Regular': PacificoRegular,
  'PressStart2P-Regular': PressStart2PRegular,
  'Righteous-Regular': RighteousRegular,
  'RobotoCondensed-Black': RobotoCondensedBlack,
  'RobotoCondensed-Bold': RobotoCondensedBold,
  'RobotoCondensed-Light': RobotoCondensedLight,
  'RobotoCondensed-Medium': RobotoCondensedMedium,
  'RobotoCondensed-Regular': RobotoCondensedRegular,
  'RubikGlitch-Regular': RubikGlitchRegular,
  'RussoOne-Regular': RussoOneRegular,
  'SedgwickAveDisplay-Regular': SedgwickAveDisplayRegular,
  'ShantellSans-Bold': ShantellSansBold,
  'Tektur-Bold': TekturBold,
  'Unbounded-Black': UnboundedBlack,
  'YesevaOne-Regular': YesevaOneRegular,
  'Twemoji': Twemoji,
};
