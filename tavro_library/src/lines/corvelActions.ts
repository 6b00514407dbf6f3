import { fetchCatalogueProducts } from '../catalogue/contentCalls';
import type { LineProduct } from '../foundation/calls/account';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { CorvelActionsType, ProductActionEnum } from '../foundation/values/lineServices';

/** The call control in full, and the two barrings that it also comes as. */
export const CORVEL_PRODUCT = 'SRV1110006741';
export const VOICE_BARRING_PRODUCT = 'SRV1110006554';
export const SMS_BARRING_PRODUCT = 'SRV1110006555';

/** A row of an open action: a switch, or a text that unfolds. */
export interface CorvelAction {
  id: ProductActionEnum;
  text: string;
  description?: string;
  /** The barring is on, or the text unfolded. */
  isActive: boolean;
  productId?: string;
  /** What the barring service calls it; the switch for all has none. */
  payloadId?: 'voice' | 'sms';
  /** The product on the line, empty while it has none. */
  offerInstanceId?: string;
  type: CorvelActionsType;
}

interface TextRequest {
  translate: Translate;
  language: string;
}

async function loadTexts(productIds: readonly string[], language: string) {
  const products = await requireAnswer(fetchCatalogueProducts(productIds));
  return products
    .filter(({ productId }) => productIds.includes(productId))
    .map(({ productId, content }) => ({ productId, ...(content?.[language] ?? raise()) }));
}

/** The switches of the barrings that there are texts for; the last one is for both at once. */
export async function fetchCorvelLiteActions({
  translate,
  language,
  isVoiceActive,
  isSmsActive,
}: TextRequest & {
  /** The barrings that the line has. */
  isVoiceActive?: LineProduct | undefined;
  isSmsActive?: LineProduct | undefined;
}): Promise<CorvelAction[]> {
  const texts = await loadTexts([VOICE_BARRING_PRODUCT, SMS_BARRING_PRODUCT], language);
  const switches = texts.map(({ productId, title = '' }): CorvelAction => {
    const isVoice = productId === VOICE_BARRING_PRODUCT;
    const barring = isVoice ? isVoiceActive : isSmsActive;
    return {
      id: isVoice ? ProductActionEnum.INTERNATIONAL_CALLS : ProductActionEnum.INTERNATIONAL_SMS,
      text: title,
      isActive: barring !== undefined,
      productId,
      payloadId: isVoice ? 'voice' : 'sms',
      offerInstanceId: barring?.id ?? '',
      type: CorvelActionsType.SWITCH,
    };
  });
  if (switches.length === 0) raise();
  if (switches.length !== 2) return switches;
  return [
    ...switches,
    {
      id: ProductActionEnum.BLOCK_ALL_OPTIONS,
      text: translate('manage.account.corvel.action.blockBoth'),
      isActive: switches.every(({ isActive }) => isActive),
      type: CorvelActionsType.SWITCH,
    },
  ];
}

/** What the call control does and, for who has it or waits for it, how it is managed. */
export async function fetchCorvelFullDescriptions({
  translate,
  language,
  isCorvelVoiceActive,
  wasAlreadyInProgress,
}: TextRequest & {
  /** The call control that the line has. */
  isCorvelVoiceActive?: LineProduct | undefined;
  wasAlreadyInProgress: boolean;
}): Promise<CorvelAction[]> {
  const texts = await loadTexts([CORVEL_PRODUCT], language);
  const toRow = (id: ProductActionEnum, text: string, description?: string): CorvelAction => ({
    id,
    text,
    description,
    isActive: false,
    type: CorvelActionsType.DESCRIPTION,
  });
  const rows = texts.flatMap(({ description, smallDescription }) => [
    toRow(
      ProductActionEnum.CORVEL_DESCRIPTION,
      translate('manage.account.corvel.product.description.title'),
      description,
    ),
    ...((isCorvelVoiceActive || wasAlreadyInProgress) && smallDescription
      ? [
          toRow(
            ProductActionEnum.CORVEL_MANAGE,
            translate('manage.account.corvel.product.manageDescription.title'),
            smallDescription,
          ),
        ]
      : []),
  ]);
  return rows.length > 0 ? rows : raise();
}

const { BLOCK_ALL_OPTIONS } = ProductActionEnum;

/** The rows after a press on one of them; the switch for all goes with the others. */
export function toggleCorvelAction(
  rows: readonly CorvelAction[],
  pressedId: ProductActionEnum,
): CorvelAction[] {
  if (pressedId === BLOCK_ALL_OPTIONS) {
    const isActive = !rows.some((row) => row.id === BLOCK_ALL_OPTIONS && row.isActive);
    return rows.map((row) => ({ ...row, isActive }));
  }
  const toggled = rows.map((row) =>
    row.id === pressedId ? { ...row, isActive: !row.isActive } : row,
  );
  const areAllActive = toggled.every(({ id, isActive }) => id === BLOCK_ALL_OPTIONS || isActive);
  return toggled.map((row) =>
    row.id === BLOCK_ALL_OPTIONS ? { ...row, isActive: areAllActive } : row,
  );
}
