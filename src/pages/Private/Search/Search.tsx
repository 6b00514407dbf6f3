/*
 * Searches as the user types and shows the hits as cards. The typed text, the hits and the paging
 * all live in useHostedSearch: the input writes the query there, and Results receives what comes
 * back. Results picks one of three faces: an error with a reload, a note that nothing was found,
 * or the list. Without an available search, only the back button and the title remain.
 */
import { FlatList, View } from 'react-native';
import { useSession } from 'tavro_library';
import { SearchIcon } from '../../../assets';
import { Input } from '../../../components/UI/Controls/Input/Input';
import { InputIcon } from '../../../components/UI/Controls/Input/InputIcon';
import { useListEnd } from '../../../components/UI/EnvelopeList/useListEnd';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { HeaderButton, HeaderButtonEnum } from '../../../components/UI/Header/HeaderButton';
import { HeaderTitle } from '../../../components/UI/Header/HeaderTitle';
import { ALL_EDGES, SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useBackButton } from '../../../navigation';
import { isRightToLeft } from '../../../platform/direction';
import type { SearchHit } from '../../../platform/hostedSearch';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { useHostedSearch } from './useHostedSearch';

/** Finds what there is to buy and to know while one types. */
export function Search({ customBack }: { customBack?: () => void }) {
  const { t, i18n } = useTranslation();
  const { session } = useSession();
  const { lowerBack, title, field } = useStyles(styles);
  // The rest after the query goes to Results as a bundle, so the input's props stay out of it.
  const { isAvailable, query, setQuery, ...results } = useHostedSearch(i18n.language);
  // One handler serves the header's button and useBackButton, so both ways out do the same.
  const goBack = () => customBack?.();
  useBackButton(goBack);
  // A signed-in user has a header above this page, so the top inset is left out and the back
  // button gets no extra space. Otherwise the page keeps clear of all edges itself and lowers the
  // button by scale(20).
  const isBelowHeader = session.isUserAuthenticated;
  // Built once and given to one side of the input only, depending on the reading direction.
  const icon = <InputIcon source={SearchIcon} />;
  return (
    <SafeArea insets={isBelowHeader ? ['left', 'right', 'bottom'] : ALL_EDGES}>
      <View style={!isBelowHeader && lowerBack}>
        <HeaderButton type={HeaderButtonEnum.Back} action={goBack} />
      </View>
      <View style={title}>
        <HeaderTitle
          title={t('searchPage.header.title')}
          subtitle={t('searchPage.header.subtitle')}
        />
      </View>
      {isAvailable && (
        <>
          <View style={field}>
            <Input
              name="search"
              placeholder={t('searchPage.input.placeHolder')}
              // Where the text begins; the field's own ends don't turn, for the sake of numbers.
              {...(isRightToLeft() ? { rightElement: icon } : { leftElement: icon })}
              value={query}
              onChange={({ value }) => setQuery(value)}
            />
          </View>
          <Results {...results} />
        </>
      )}
    </SafeArea>
  );
}

/**
 * Derived from the hook's return type, so a change there shows up here as a type error.
 */
type ResultsProps = Pick<
  ReturnType<typeof useHostedSearch>,
  'found' | 'hasFailed' | 'reload' | 'loadMore'
>;

function Results({ found, hasFailed, reload, loadMore }: ResultsProps) {
  const { t } = useTranslation();
  const { empty, hits } = useStyles(styles);
  // Must stay above the early returns, because hooks have to run on each render.
  const listEnd = useListEnd(loadMore);
  // Anything else would be read as an answer to what was typed.
  if (hasFailed) return <ErrorSection onReload={reload} />;
  // Only an answer with a total of 0 counts as empty. Before the first answer found is undefined,
  // which is not 0, so the user sees a blank list rather than a claim that nothing matches.
  if (found?.total === 0)
    return (
      <Typography type={TypographyType.P1} role="status" style={empty}>
        {t('searchPage.list.empty')}
      </Typography>
    );
  return (
    <FlatList
      {...listEnd}
      data={found?.hits}
      keyExtractor={({ objectID }) => objectID}
      renderItem={({ item }) => <Hit hit={item} />}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      maxToRenderPerBatch={5}
      windowSize={5}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={hits}
    />
  );
}

/**
 * Cuts long texts off, the name after two lines and the description after five, which bounds the
 * height of a card.
 */
function Hit({ hit: { name, description } }: { hit: SearchHit }) {
  const { card } = useStyles(styles);
  return (
    <View style={card}>
      <Typography {...line} weight="Medium" uppercase numberOfLines={2}>
        {name}
      </Typography>
      <Typography {...line} weight="Regular" numberOfLines={5}>
        {description}
      </Typography>
    </View>
  );
}

/**
 * Shared by both texts of a card, which differ in weight and case. Without as const, align would
 * widen to string and no longer fit the prop's type.
 */
const line = { size: scale(14), lineHeight: scale(18), align: 'left' } as const;

/**
 * The shadow colour gets 55 appended as its alpha, about a third of full strength (85 of 255).
 * This works only while the theme gives that colour as six hex digits; a named colour or one with
 * its own alpha would make the value invalid.
 */
const styles = createStyles(({ card, shop }) => ({
  lowerBack: { paddingTop: scale(20) },
  title: { marginTop: scale(10) },
  field: { paddingHorizontal: scale(20), paddingBottom: scale(10) },
  empty: { marginVertical: scale(50), marginHorizontal: scale(20) },
  hits: { gap: scale(12), paddingVertical: scale(10), paddingHorizontal: scale(20) },
  card: {
    gap: scale(6),
    padding: scale(16),
    borderRadius: scale(12),
    backgroundColor: card.raised,
    boxShadow: `0 ${scale(1)}px ${scale(6)}px ${shop.product.shadow}55`,
  },
}));
