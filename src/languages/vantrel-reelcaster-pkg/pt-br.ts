/*
 * Supplies Brazilian Portuguese text for a video embed's settings, covering preloading, playback,
 * sharing, privacy, age ratings and progress bar colors. The default export returns a map from
 * English source strings to Portuguese. Contexts in the keys separate short strings by use, which
 * matters most for single-letter codes such as R and G.
 */
import type { Translations } from '../catalogue';

/**
 * The ratings are given on the Brazilian scale instead of being copied: R shows '18+', PG-13 shows
 * '14+' and G shows 'Livre', under the heading 'Classificação indicativa'. The ages therefore
 * differ from the 17 and 13 in the key contexts, which must stay as written for the keys to match.
 * 'Dinâmica' is feminine, in agreement with 'cor' in 'Cor dinâmica'.
 */
export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'Pré-carrega os metadados do vídeo quando a página é carregada.',
  'Preload Metadata': 'Pré-carregar metadados',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'Padrão do site (público)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'Padrão do site (privado)',
  'Gives viewers the option to share the video link and HTML embed code':
    'Dá aos espectadores a opção de compartilhar o link do vídeo e o código HTML de incorporação',
  'Show video sharing menu': 'Mostrar menu de compartilhamento do vídeo',
  'Play the video inline instead of full-screen on mobile devices.':
    'Reproduz o vídeo na página em vez de em tela cheia em dispositivos móveis.',
  'Display the video playback controls.': 'Mostra os controles de reprodução do vídeo.',
  'Restarts the video when it reaches the end.': 'Reinicia o vídeo quando ele chega ao fim',
  'Start playing the video as soon as the page loads.':
    'Começa a reproduzir o vídeo assim que a página é carregada',
  'Playback bar colors adapt to the video as it plays.':
    'As cores da barra de reprodução se adaptam ao vídeo durante a reprodução.',
  'Show Controls': 'Mostrar controles',
  'Dynamic color': 'Cor dinâmica',
  Details: 'Detalhes',
  'Invalid Reelcaster URL': 'URL do Reelcaster inválida',
  'Reelcaster privacy setting\u0004Private': 'Privado',
  'Reelcaster privacy setting\u0004Public': 'Público',
  'Allow download': 'Permitir download',
  'Play Inline': 'Reproduzir na página',
  Progress: 'Progresso',
  Loaded: 'Carregado',
  Main: 'Principal',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': '18+',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': '14+',
  'Video rating for "General Audiences".\u0004G': 'Livre',
  'The age rating for this video.\u0004Rating': 'Classificação indicativa',
  Dynamic: 'Dinâmica',
  Muted: 'Sem som',
  Loop: 'Loop',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Observação: vídeos com reprodução automática podem causar problemas de usabilidade para alguns visitantes.',
  Autoplay: 'Reprodução automática',
  Loading: 'Carregando',
  More: 'Mais',
  Title: 'Título',
  Description: 'Descrição',
  Privacy: 'Privacidade',
});
