/*
 * Pins down the names that the packages offer to plug-ins, so that none is lost or added
 * unnoticed. `expected` holds one text of names for each package, and its type demands an entry
 * for every export of the index. The first test compares these lists with what is really there.
 * The second takes the two packages that have a variant for web pages and checks that it offers
 * the same names and some more. The last opens the locked `privateApis` and checks the names
 * inside in the same way. All of them compare sorted lists, so the order within a text is free.
 */
import { expect, test } from 'vitest';
import { unlock } from '@/document';
import * as packages from '.';
import * as pageBlockEditor from './page-block-editor';
import * as pageControls from './page-controls';

/**
 * Turns a text of names into a sorted array, splitting at any run of spaces or line breaks.
 * Without `trim`, a text that starts on a new line would yield an empty name first. The sort goes
 * by character code, capitals before `_` and `_` before small letters: `store
 * ReusableBlocksMenuItems` becomes `ReusableBlocksMenuItems`, `store`. Duplicates stay in, so a
 * name written twice in a list makes the comparison fail.
 */
const listed = (names: string) => names.trim().split(/\s+/).sort();

/** Who takes one of them away breaks plug-ins that nobody here has ever seen. */
const expected: Record<keyof typeof packages, string> = {
  blockEditor: `
    store storeConfig SETTINGS_DEFAULTS useSetting BlockEdit useBlockEditContext
    BlockContextProvider privateApis
    RichText RichTextShortcut RichTextToolbarButton __unstableRichTextInputEvent PlainText
    BlockList InnerBlocks useInnerBlocksProps BlockEditorProvider DefaultBlockAppender
    BlockInvalidWarning Warning BlockMover BlockToolbar FloatingToolbar BlockControls
    BlockFormatControls InspectorControls InspectorAdvancedControls BlockSettingsButton
    BottomSheetSettings blockSettingsScreens BlockAlignmentControl BlockAlignmentToolbar
    BlockVerticalAlignmentControl BlockVerticalAlignmentToolbar AlignmentControl AlignmentToolbar
    BlockIcon BlockStyles BlockVariationPicker useEditorWrapperStyles
    Inserter MediaPlaceholder MediaReplaceFlow MediaUpload
    MEDIA_TYPE_IMAGE MEDIA_TYPE_VIDEO MEDIA_TYPE_AUDIO MEDIA_TYPE_ANY
    BlockMediaUpdateProgress MediaUploadProgress MEDIA_UPLOAD_STATE_UPLOADING MEDIA_UPLOAD_STATE_SUCCEEDED
    MEDIA_UPLOAD_STATE_FAILED MEDIA_UPLOAD_STATE_RESET
    VideoPlayer VIDEO_ASPECT_RATIO URLInput BlockCaption Caption
    PanelColorSettings __experimentalPanelColorGradientSettings ContrastChecker
    useMultipleOriginColorsAndGradients __experimentalRecursionProvider
    __experimentalUseHasRecursion JustifyContentControl JustifyToolbar LineHeightControl
    useBlockProps
    __experimentalGetBorderClassesAndStyles __experimentalUseBorderProps
    __experimentalGetColorClassesAndStyles __experimentalUseColorProps
    __experimentalGetSpacingClassesAndStyles useCachedTruthy
    getColorClassName getColorObjectByAttributeValues getColorObjectByColorValue withColors
    createCustomColorsHOC __experimentalGetGradientClass
    __experimentalGetGradientObjectByGradientValue getGradientSlugByValue getGradientValueBySlug
    __experimentalUseGradient withGradient
    FontSizePicker getFontSize getFontSizeClass getFontSizeObjectByValue withFontSizes
    getSpacingPresetCssVar getCustomValueFromPreset isValueSpacingPreset
    __experimentalGetElementClassName __experimentalGetMatchingVariation getPxFromCssUnit
    transformStyles __unstableEditorStyles`,
  controls: `
    SVG Path Circle Polygon Rect G HorizontalRule BlockQuotation Pictavel
    ColorIndicator ColorPalette colorsUtils ColorPicker Trelmark Button Tooltip Icon
    Dropdown DropdownMenu createSlotFill Slot Fill SlotFillProvider FocalPointPicker
    Toolbar ToolbarButton ToolbarDropdownMenu ToolbarGroup ToolbarItem
    __experimentalToolbarContext __experimentalStyleProvider Spinner
    BaseControl TextareaControl PanelBody PanelActions __experimentalText ExternalLink
    __experimentalHasSplitBorders SandBox SearchControl SelectControl Picker
    ResizableBox FooterMessageControl ColorControl QueryControls Notice NoticeList
    RadioControl UnitControl __experimentalUseCustomUnits CSS_UNITS filterUnitsWithSettings
    Disabled withConstrainedTabbing withFallbackStyles withFilters FontSizePicker
    withFocusOutside withFocusReturn withNotices withSpokenMessages
    Autocomplete __unstableAutocompletionItemsFill __unstableAutocompletionItemsSlot
    BottomSheet BottomSheetContext BottomSheetProvider BottomSheetConsumer
    BottomSheetSelectControl BottomSheetTextControl
    TextControl ToggleControl RangeControl CycleSelectControl HTMLTextInput
    KeyboardAvoidingView KeyboardAwareFlatList ReadableContentView Gradient ColorSettings
    SegmentedControl SegmentedControls FocalPointSettingsPanel FooterMessageLink
    LinkPicker LinkPickerScreen LinkSettings LinkSettingsScreen LinkSettingsNavigation
    ImageLinkDestinationsScreen
    Draggable DraggableTrigger
    Image IMAGE_DEFAULT_FOCAL_POINT ImageEditingButton InserterButton setClipboard getClipboard
    AudioPlayer Badge WIDE_ALIGNMENTS ALIGNMENT_BREAKPOINTS alignmentHelpers
    convertUnitToMobile useConvertUnitToMobile getValueAndUnit
    GlobalStylesContext useGlobalStyles withGlobalStyles getMergedGlobalStyles getGlobalStyles
    getColorsAndGradients useMobileGlobalStylesColors`,
  coreData: `
    store EntityProvider useEntityBlockEditor useEntityId useEntityProp useEntityRecord
    useEntityRecords useResourcePermissions __experimentalUseEntityRecord
    __experimentalUseEntityRecords __experimentalUseResourcePermissions
    __experimentalFetchLinkSuggestions __experimentalFetchUrlData`,
  editor: `
    store mediaUpload privateApis
    AutosaveMonitor EditorHelpTopics EditorHistoryRedo EditorHistoryUndo EditorProvider PostTitle
    BlockControls BlockFormatControls DefaultBlockAppender InspectorControls BlockEdit
    MediaPlaceholder URLInput
    PlainText RichText RichTextShortcut RichTextToolbarButton __unstableRichTextInputEvent
    createCustomColorsHOC getColorClassName getColorObjectByAttributeValues
    getColorObjectByColorValue withColors withFontSizes`,
  icons: `
    Icon alignCenter alignLeft alignNone alignRight archive arrowDown arrowLeft arrowRight
    atSymbol audio blockDefault blockTable button buttons calendar cancelCircleFilled caption
    capturePhoto captureVideo category check chevronDown chevronRight chevronUp classic close
    closeSmall code cog color column columns comment corvana cover desktop dragHandle edit
    external file footer formatBold formatCapitalize formatIndent formatIndentRTL formatItalic
    formatListBullets formatListBulletsRTL formatListNumbered formatListNumberedRTL
    formatLowercase formatOutdent formatOutdentRTL formatStrikethrough formatUnderline
    formatUppercase fullscreen gallery globe grid group header heading help helpFilled html image
    info insertAfter insertBefore justifyCenter justifyLeft justifyRight justifySpaceBetween
    justifyStretch keyboardClose layout link linkOff list listItem lock media mediaAndText menu
    mobile more moreHorizontalMobile page pageBreak paragraph pin plugins plus plusCircle
    plusCircleFilled positionCenter positionLeft positionRight post postList preformatted pullLeft
    pullquote pullRight quote redo replace reset resizeCornerNE row rss search separator settings
    shadow share shortcode sidebar stack starEmpty starFilled stretchFullWidth stretchWide styles
    symbol symbolFilled table tableColumnAfter tableColumnBefore tableColumnDelete tableRowAfter
    tableRowBefore tableRowDelete tablet tag textColor trash undo verse video warning`,
  keycodes: `
    BACKSPACE TAB ENTER ESCAPE SPACE PAGEUP PAGEDOWN END HOME LEFT UP RIGHT DOWN DELETE ZERO F10
    ALT CTRL COMMAND SHIFT modifiers
    rawShortcut displayShortcutList displayShortcut shortcutAriaLabel isKeyboardEvent isAppleOS`,
  layoutGrid: `
    withColumns withColumnAttributes withUpdateColumns withUpdateAlignment withPreviewDeviceType
    withSetPreviewDeviceType`,
  layoutGridColumn: 'withUpdateAlignment',
  pictavel: 'clipboard empty noticeOutline pages posts refresh search',
  reusableBlocks: 'store ReusableBlocksMenuItems',
  richText: `
    create __unstableCreateElement __UNSTABLE_LINE_SEPARATOR toHTMLString
    insert remove replace insertObject __unstableInsertLineSeparator slice split join concat
    getTextContent isCollapsed isEmpty __unstableIsEmptyLine
    applyFormat removeFormat toggleFormat getActiveFormat getActiveFormats getActiveObject
    useAnchorRef useAnchor
    store registerFormatType unregisterFormatType __experimentalRichText __unstableFormatEdit
    useFormatTypes`,
  translation: `
    __ _n _nx _x createI18n defaultI18n getLocaleData hasTranslation inCapitals isRTL pluralForm
    resetLocaleData setLocaleData sprintf subscribe`,
  vantrel: `
    VANTREL_DATA_PATH getVantrelData getSiteFragment getVantrelExtensionAvailability
    isCurrentUserConnected isFerrolSite isSimpleSite isPrivateSite isComingSoon getHostAppNamespace
    registerVantrelPlugin withHasWarningIsInteractiveClassNames useAnalytics useModuleStatus`,
  viewport: 'store withViewportMatch ifViewportMatches',

  adminBar: 'VIEW_AS_LINK_SELECTOR VIEW_AS_PREVIEW_LINK_SELECTOR',
  autocomplete: 'escapeRegExp',
  blobUrls: 'revokeBlobURL',
  blockMover: 'BLOCK_MOVER_DIRECTION_TOP BLOCK_MOVER_DIRECTION_BOTTOM',
  blockStyle: 'omitStyle',
  borders: 'createCSSUnitValue isCompleteBorder',
  camelCase: 'snakeToCamel mapObjectKeysToCamel',
  colorPanel: `
    useHasTextPanel useHasBackgroundPanel useHasLinkPanel useHasHeadingPanel useHasButtonPanel
    useHasCaptionPanel`,
  colorScheme: 'usePreferredColorSchemeStyle withPreferredColorScheme',
  columns: 'getColumnWidths',
  connection: 'useConnection',
  connectionStore: `
    SET_CONNECTION_STATUS SET_CONNECTION_STATUS_IS_FETCHING FETCH_CONNECTION_STATUS
    FETCH_AUTHORIZATION_URL SET_SITE_IS_REGISTERING SET_USER_IS_CONNECTING SET_REGISTRATION_ERROR
    CLEAR_REGISTRATION_ERROR SET_AUTHORIZATION_URL REGISTER_SITE CONNECT_USER
    DISCONNECT_USER_SUCCESS SET_CONNECTED_PLUGINS SET_CONNECTION_ERRORS STORE_ID`,
  cssUnits: 'DEFAULT_UNIT getValidParsedQuantityAndUnit',
  duotone: `
    __unstableDuotoneFilter __unstableDuotoneStylesheet __unstableDuotoneUnsetStylesheet
    __unstableGetValuesFromColors __unstablePresetDuotoneFilter`,
  editorEdits: 'hasSameKeys isUpdatingSamePostProperty shouldOverwriteState',
  focalPoint: 'getExtension fractionToPercentage INITIAL_BOUNDS',
  focusReturn: 'FocusReturnProvider',
  gradients: 'getGradientBaseColors GRADIENT_OPTIONS',
  hostCalls: 'isInitialColorSchemeDark nativeLoggingHook requestImageUploadCancel sendEventToHost',
  imageService: 'lumoraize',
  inserterSection: 'createInserterSection',
  latestPosts: 'MAX_POSTS_COLUMNS MAX_EXCERPT_LENGTH MIN_EXCERPT_LENGTH',
  layoutGridModel: 'getAsEditorCSS getColumns getGridMax getGridRows getGutterValues getLayouts',
  listItem: 'createListItem',
  reelcasterConnection: `
    isUserConnected isReelcasterModuleActive isStandaloneActive isReelcasterActive`,
  reelcasterStore: `
    STORE_ID QZ_ADMIN_AJAX_API_URL QZ_REST_API_USERS_ENDPOINT QZ_REST_API_MEDIA_ENDPOINT
    QZ_REST_API_REELCASTER_ENDPOINT QZ_REST_API_REELCASTER_META_ENDPOINT
    QZ_REST_API_REELCASTER_PLAYBACK_TOKEN_ENDPOINT QZ_REST_API_REELCASTER_SETTINGS_ENDPOINT
    REST_API_SITE_INFO_ENDPOINT VIDEO_EXTENSIONS LOCAL_VIDEO_ERROR_INVALID_ATTACHMENT_ID
    LOCAL_VIDEO_ERROR_FILE_NOT_FOUND LOCAL_VIDEO_ERROR_MIME_TYPE_NOT_SUPPORTED
    LOCAL_VIDEO_ERROR_MALFORMED_FILE VIDEO_RATING_G VIDEO_RATING_PG_13 VIDEO_RATING_R_17
    VIDEO_FILTER_UPLOADER VIDEO_FILTER_RATING VIDEO_FILTER_PRIVACY SET_IS_FETCHING_VIDEOS
    SET_VIDEOS_FETCH_ERROR SET_VIDEOS_QUERY SET_VIDEOS_PAGINATION SET_VIDEOS
    SET_VIDEOS_STORAGE_USED SET_UPLOADED_VIDEO_COUNT SET_IS_FETCHING_UPLOADED_VIDEO_COUNT
    DISMISS_FIRST_VIDEO_POPOVER SET_LOCAL_VIDEOS SET_IS_FETCHING_LOCAL_VIDEOS
    SET_LOCAL_VIDEOS_QUERY SET_LOCAL_VIDEOS_PAGINATION SET_LOCAL_VIDEO_UPLOADED SET_VIDEOS_FILTER
    SET_VIDEO SET_VIDEO_PRIVACY UPDATE_VIDEO_PRIVACY DELETE_VIDEO REMOVE_VIDEO
    FLUSH_DELETED_VIDEOS UPDATE_PAGINATION_AFTER_DELETE SET_VIDEO_UPLOADING SET_VIDEO_PROCESSING
    SET_VIDEO_UPLOADED SET_VIDEO_UPLOAD_PROGRESS SET_IS_FETCHING_PLAYBACK_TOKEN SET_PLAYBACK_TOKEN
    EXPIRE_PLAYBACK_TOKEN SET_USERS SET_USERS_PAGINATION SET_UPDATING_VIDEO_POSTER
    UPDATE_VIDEO_POSTER SET_REELCASTER_SETTINGS UPDATE_VIDEO_IS_PRIVATE VIDEO_PRIVACY_LEVELS
    VIDEO_PRIVACY_LEVEL_PUBLIC VIDEO_PRIVACY_LEVEL_PRIVATE VIDEO_PRIVACY_LEVEL_SITE_DEFAULT`,
  reelcasterUrl: 'getVideoUrlBasedOnPrivacy isLocalFileUrl removeFileNameExtension',
  samplePost: 'initialHtmlFolianter mediaBlocks otherBlocks textBlocks',
  sheetNavigation: 'BottomSheetNavigationConsumer BottomSheetNavigationProvider',
  siteSaving: 'localAutosaveClear localAutosaveGet localAutosaveSet siteSavingStoreConfig',
  spacing: 'DEFAULT_VALUES',
  storedBlock: 'applyBuiltInValidationFixes',
  stylePaths: 'STYLE_PATH_TO_PRESET_BLOCK_ATTRIBUTE',
};

// Makes one test per package, with its name in the title, so a failure tells at once which package
// has changed. `test.for` hands over the whole pair as one argument, unlike `test.each` below,
// which spreads it; hence the brackets around `name` and `offered`.
test.for(Object.entries(packages))('plug-ins find all names of %s', ([name, offered]) => {
  // Equality works both ways: a name that has gone fails, and so does a new one that is not yet in
  // `expected`. Types leave no key at run time, so they do not belong in the lists. The cast is
  // needed because `Object.entries` gives its keys as plain strings.
  expect(Object.keys(offered).sort()).toEqual(listed(expected[name as keyof typeof packages]));
  // A key can be there while its value is undefined, and the comparison of names above would not
  // notice. Only `undefined` is refused here; `null` or an empty text would pass.
  expect(Object.values<unknown>(offered)).not.toContain(undefined);
});

// Each row holds a package, its variant for web pages and the names that only the variant has. The
// shared names are not repeated, since the test above already holds the package itself to its full
// list. For the block editor the third entry adds 8 names. To give a web page one more name, add
// it to the text in its row.
test.each([
  [
    packages.blockEditor,
    pageBlockEditor,
    `LayoutStyle __experimentalGetGapCSSValue __experimentalUseCustomSides
    __experimentaluseLayoutClasses __experimentaluseLayoutStyles __unstableUseBlockElement
    __unstableUseBlockRef useIsDimensionsSupportValid`,
  ],
  [
    packages.controls,
    pageControls,
    `ButtonGroup CustomSelectControl DuotonePicker DuotoneSwatch Flex FlexItem GradientPicker
    MenuItem Panel Placeholder Popover TabPanel __experimentalApplyValueToSides
    __experimentalBorderBoxControl __experimentalBoxControl __experimentalIsDefinedBorder
    __experimentalNumberControl __experimentalParseQuantityAndUnitFromRawValue
    __experimentalToggleGroupControl __experimentalToggleGroupControlOption
    __experimentalToggleGroupControlOptionIcon __experimentalToolsPanel
    __experimentalToolsPanelItem __experimentalUnitControl __unstableUseAutocompleteProps`,
  ],
])('in a web page, plug-ins find more', (onPhone, inPage, more) => {
  // The names of the package are read live, so a name added there must be offered by the web
  // page's variant too. Both parts are sorted again after joining, because two sorted lists in a
  // row are not one sorted list: `ButtonGroup` would come after `withSpokenMessages`. A name found
  // in both parts would count twice and fail, so an extra that moves into the shared package has
  // to leave the text in its row.
  expect(Object.keys(inPage).sort()).toEqual([...Object.keys(onPhone), ...listed(more)].sort());
  // The variant can bind a shared name to a value of its own, so the check made on the package
  // says nothing about the values here.
  expect(Object.values<unknown>(inPage)).not.toContain(undefined);
});

// Follows the locked objects from the outside to the inside: first what a plug-in sees without
// unlocking, then the names within, and last that the providers inside are the public ones.
test('what the packages keep from plug-ins can be unlocked', () => {
  const { blockEditor, editor } = packages;
  // Looking at the object directly must show nothing; the names appear only through `unlock`.
  // Should one of them become an ordinary property, it would be open to every plug-in, and this
  // line would fail.
  expect(blockEditor.privateApis).toEqual({});
  // The type of the locked object does not tell what it holds, so `any` lets the lines below read
  // a member by its name. The compiler therefore does not check that name; the list that follows
  // does.
  const unlocked = unlock<any>(blockEditor.privateApis);
  // The list has 13 names and must match exactly, as with the public ones: a private name that is
  // added, renamed or dropped has to be changed here as well.
  expect(Object.keys(unlocked).sort()).toEqual(
    listed(`
      ColorPanel GlobalStylesContext areGlobalStyleConfigsEqual getBlockCSSSelector
      useGlobalSetting useGlobalStyle useGlobalStylesOutput useGlobalStylesOutputWithConfig
      useGlobalStylesReset useHasColorPanel useSettingsForBlockElement
      ExperimentalBlockEditorProvider cleanEmptyObject`),
  );
  // The web page's variant keeps the same 13 names and 11 more, 24 in all. The shared ones are put
  // into the text from `unlocked`, so they need no second list, and `listed` then sorts old and
  // new together. As above, a name that moves into the shared set must be taken out of this text,
  // or it would be counted twice.
  expect(Object.keys(unlock<object>(pageBlockEditor.privateApis)).sort()).toEqual(
    listed(`
      ${Object.keys(unlocked).join(' ')} AdvancedPanel BorderPanel DimensionsPanel EffectsPanel
      FiltersPanel TypographyPanel useHasBorderPanel useHasDimensionsPanel useHasEffectsPanel
      useHasFiltersPanel useHasTypographyPanel`),
  );
  // `toBe` asks for the very same component, not one that merely looks alike. A wrapper or a copy
  // under the private name would fail, even if it behaved in the same way.
  expect(unlocked.ExperimentalBlockEditorProvider).toBe(blockEditor.BlockEditorProvider);
  // Here the whole unlocked object is compared, so it may hold this one name and no other with a
  // value, and that name must lead to the public `EditorProvider`. A second private name for this
  // package has to be added to the object on the right.
  expect(unlock(editor.privateApis)).toEqual({ ExperimentalEditorProvider: editor.EditorProvider });
});
