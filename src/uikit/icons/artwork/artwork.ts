import { Alert } from './Alert';
import { Arrow } from './Arrow';
import { ArrowDownIcon } from './ArrowDownIcon';
import { ArrowLeft } from './ArrowLeft';
import { ArrowRight } from './ArrowRight';
import { ArrowUpIcon } from './ArrowUpIcon';
import { Audio } from './Audio';
import { Checkbox } from './Checkbox';
import { CheckboxBlank } from './CheckboxBlank';
import { CheckboxFilled } from './CheckboxFilled';
import { Chromecast } from './Chromecast';
import { Close } from './Close';
import { ClosedCaption } from './ClosedCaption';
import { DescriptiveAudio } from './DescriptiveAudio';
import { DotsMenu } from './DotsMenu';
import { Episode } from './Episode';
import { EventIcon } from './EventIcon';
import { Film } from './Film';
import { Filter } from './Filter';
import { Fullscreen } from './Fullscreen';
import { Info } from './Info';
import { Lock } from './Lock';
import { Microphone } from './Microphone';
import { MoveDown } from './MoveDown';
import { MoveUp } from './MoveUp';
import { Play } from './Play';
import { PlayCircle } from './PlayCircle';
import { PlayCircleSolid } from './PlayCircleSolid';
import { PlayFromBeginning } from './PlayFromBeginning';
import { Playlist } from './Playlist';
import { PlaylistV2 } from './PlaylistV2';
import { PlaySolid } from './PlaySolid';
import { PluginsIcon } from './PluginsIcon';
import { PurchaseLock } from './PurchaseLock';
import { Search } from './Search';
import { Season } from './Season';
import { Series } from './Series';
import { Shared } from './Shared';
import { SignInLock } from './SignInLock';
import { Sort } from './Sort';
import { Star } from './Star';
import { StarLine } from './StarLine';
import { StarSolid } from './StarSolid';
import { Subtitle } from './Subtitle';
import { VolumeMuted } from './VolumeMuted';
import { VolumeOn } from './VolumeOn';
import { WatchlistAdd } from './WatchlistAdd';
import { WatchlistAdded } from './WatchlistAdded';
import { WatchlistPlay } from './WatchlistPlay';

/** The kit's icons, for lookup by name. */
export const artwork = {
  Alert,
  Arrow,
  ArrowDownIcon,
  ArrowLeft,
  ArrowRight,
  ArrowUpIcon,
  Audio,
  Checkbox,
  CheckboxBlank,
  CheckboxFilled,
  Chromecast,
  Close,
  ClosedCaption,
  DescriptiveAudio,
  DotsMenu,
  Episode,
  EventIcon,
  Film,
  Filter,
  Fullscreen,
  Info,
  Lock,
  Microphone,
  MoveDown,
  MoveUp,
  Play,
  PlayCircle,
  PlayCircleSolid,
  PlayFromBeginning,
  PlaySolid,
  Playlist,
  PlaylistV2,
  PluginsIcon,
  PurchaseLock,
  Search,
  Season,
  Series,
  Shared,
  SignInLock,
  Sort,
  Star,
  StarLine,
  StarSolid,
  Subtitle,
  VolumeMuted,
  VolumeOn,
  WatchlistAdd,
  WatchlistAdded,
  WatchlistPlay,
};
