import amazon from '@iconify-icons/simple-icons/amazon';
import bandcamp from '@iconify-icons/simple-icons/bandcamp';
import behance from '@iconify-icons/simple-icons/behance';
import codepen from '@iconify-icons/simple-icons/codepen';
import deviantart from '@iconify-icons/simple-icons/deviantart';
import dribbble from '@iconify-icons/simple-icons/dribbble';
import dropbox from '@iconify-icons/simple-icons/dropbox';
import etsy from '@iconify-icons/simple-icons/etsy';
import facebook from '@iconify-icons/simple-icons/facebook';
import foursquare from '@iconify-icons/simple-icons/foursquarecityguide';
import github from '@iconify-icons/simple-icons/github';
import goodreads from '@iconify-icons/simple-icons/goodreads';
import google from '@iconify-icons/simple-icons/google';
import instagram from '@iconify-icons/simple-icons/instagram';
import lastfm from '@iconify-icons/simple-icons/lastdotfm';
import linkedin from '@iconify-icons/simple-icons/linkedin';
import mastodon from '@iconify-icons/simple-icons/mastodon';
import medium from '@iconify-icons/simple-icons/medium';
import meetup from '@iconify-icons/simple-icons/meetup';
import pinterest from '@iconify-icons/simple-icons/pinterest';
import pocket from '@iconify-icons/simple-icons/pocket';
import reddit from '@iconify-icons/simple-icons/reddit';
import skype from '@iconify-icons/simple-icons/skype';
import snapchat from '@iconify-icons/simple-icons/snapchat';
import soundcloud from '@iconify-icons/simple-icons/soundcloud';
import spotify from '@iconify-icons/simple-icons/spotify';
import telegram from '@iconify-icons/simple-icons/telegram';
import tiktok from '@iconify-icons/simple-icons/tiktok';
import twitch from '@iconify-icons/simple-icons/twitch';
import twitter from '@iconify-icons/simple-icons/twitter';
import vimeo from '@iconify-icons/simple-icons/vimeo';
import vk from '@iconify-icons/simple-icons/vk';
import whatsapp from '@iconify-icons/simple-icons/whatsapp';
import yelp from '@iconify-icons/simple-icons/yelp';
import youtube from '@iconify-icons/simple-icons/youtube';
import { actionGlyphs } from './action-glyphs';
import { blockGlyphs } from './block-glyphs';
import { layoutGlyphs } from './layout-glyphs';
import { mark, markInDisc } from './mark';
import { box, cut, disc, draw, frame, line, lineOf, loopOf } from './pen';

/** The number "500" with "px" below. */
const fivehundredpx = draw(
  lineOf(1.75, [7.5, 4.5], [4, 4.5], [3.5, 7.5], [7.25, 7.5, 2], [7.25, 12, 2], [2.75, 12]),
  ...[10.25, 16.75].map((x) =>
    loopOf(1.75, [x, 4.5, 2], [x + 4, 4.5, 2], [x + 4, 12, 2], [x, 12, 2]),
  ),
  loopOf(1.5, [7.5, 15.5, 1.5], [11, 15.5, 1.5], [11, 19, 1.5], [7.5, 19, 1.5]),
  lineOf(1.5, [7.5, 15], [7.5, 21.5]),
  lineOf(1.5, [13.25, 15], [17.25, 19.5]),
  lineOf(1.5, [13.25, 19.5], [17.25, 15]),
);

/** The logos of services on which authors have pages, and three glyphs for other links. */
export const socialLogos = {
  AmazonIcon: mark(amazon),
  BandcampIcon: mark(bandcamp),
  BehanceIcon: mark(behance),
  ChainIcon: actionGlyphs.link,
  CodepenIcon: mark(codepen),
  CorvanaIcon: layoutGlyphs.corvana,
  DeviantArtIcon: mark(deviantart),
  DribbbleIcon: mark(dribbble),
  DropboxIcon: mark(dropbox),
  EtsyIcon: mark(etsy),
  FacebookIcon: mark(facebook),
  FeedIcon: blockGlyphs.rss,
  FivehundredpxIcon: fivehundredpx,
  FlickrIcon: draw(disc(6.5, 12, 5), disc(17.5, 12, 5)),
  FoursquareIcon: mark(foursquare),
  GitHubIcon: mark(github),
  GoodreadsIcon: mark(goodreads),
  GoogleIcon: mark(google),
  InstagramIcon: mark(instagram),
  LastfmIcon: mark(lastfm),
  LinkedInIcon: mark(linkedin),
  MailIcon: draw(frame(3, 5, 18, 14), line([4, 7], [12, 13.5, 0.5], [20, 7])),
  MastodonIcon: mark(mastodon),
  MediumIcon: mark(medium),
  MeetupIcon: mark(meetup),
  PatreonIcon: draw(box(3.5, 3.75, 3, 16.5), disc(14.5, 10, 6.25)),
  PinterestIcon: mark(pinterest),
  PocketIcon: mark(pocket),
  RedditIcon: markInDisc(reddit),
  SkypeIcon: mark(skype),
  SnapchatIcon: mark(snapchat),
  SoundCloudIcon: mark(soundcloud),
  SpotifyIcon: mark(spotify),
  TelegramIcon: mark(telegram),
  TessalyIcon: cut(box(3.5, 3.5, 17, 17, 3.5), box(7, 7.25, 10, 3), box(10.5, 10.25, 3, 7)),
  TiktokIcon: mark(tiktok),
  TwitchIcon: mark(twitch),
  TwitterIcon: mark(twitter),
  VimeoIcon: mark(vimeo),
  VkIcon: mark(vk),
  WhatsAppIcon: mark(whatsapp),
  // The last outline, the sign of a registered mark, is left out.
  YelpIcon: mark(yelp, 5),
  YouTubeIcon: mark(youtube),
} as const;
