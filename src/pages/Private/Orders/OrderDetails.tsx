/*
 * Lays out one order as a column: its products, the agent, the address and contact, the support
 * options and, if the order allows it, a button to cancel. The order comes in whole and is only
 * read here; cancelling is left to the caller through onCancel. Rows of plain text go through
 * Fact, which drops itself when its value is empty, so the column can list them without checking
 * each one. ProductOrder draws a product with its picture, texts, redeem code and price.
 */
import { StyleSheet, View } from 'react-native';
import { groupPhoneNumber, type UserOrder, type UserOrderItem } from 'tavro_library';
import { CopyButton } from '../../../components/CopyButton/CopyButton';
import { SupportOptions } from '../../../components/SupportOptions/SupportOptions';
import { HTMLParser } from '../../../components/UI/HTMLParser/HTMLParser';
import { ImageParser } from '../../../components/UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { scale, useTheme } from '../../../theme';
import { CardAction } from './CardAction';
import { OrderPrice } from './OrderPrice';
import { Rule } from './Rule';

interface OrderDetailsProps {
  /**
   * Decides by canBeCancelled whether the cancel button is there at all, while onCancel only
   * decides whether it can be pressed.
   */
  order: UserOrder;
  /** Nothing while the order is being called off. */
  onCancel: (() => void) | undefined;
}

/** What an order holds, who brings it where, and who helps with it. */
export function OrderDetails({ order, onCancel }: OrderDetailsProps) {
  const { t } = useTranslation();
  const { primary } = useTheme().theme;
  // A missing tabSocial becomes an empty list, so the length check further down holds and no
  // support options are drawn. The products are keyed by id and position together, since the same
  // id may occur twice in an order.
  const { items, contactName, contactNumber, tabSocial = [] } = order;
  // If both parts come out empty, only the space between them is left. Trimming turns that into an
  // empty string, which makes Fact leave the row out; without it a label would stand above a blank
  // line.
  const contact = `${contactName} ${groupPhoneNumber(contactNumber)}`.trim();
  return (
    <View style={styles.details}>
      {items.map((item, position) => (
        <ProductOrder key={`${item.id}-${position}`} product={item} />
      ))}
      {(order.agentName || order.agentContact) && <Rule />}
      <Fact label="myOrders.agent.delivery.name" value={order.agentName} />
      <Fact label="myOrders.agent.delivery.contact" value={groupPhoneNumber(order.agentContact)} />
      <Rule />
      <Fact label="myOrders.address.delivery" value={order.address} />
      <Fact label="myOrders.delivery.type" value={order.deliveryType} />
      <Fact label="myOrders.contact.information" value={contact} />
      <Fact label="myOrders.additional.information" value={order.additionalInfo} />
      <Label>{t('myOrders.contact.support')}</Label>
      {tabSocial.length > 0 && <SupportOptions options={tabSocial} />}
      {order.canBeCancelled && (
        <CardAction
          title={t('myOrders.cancel.order')}
          color={primary.orange}
          disabled={!onCancel}
          onPress={onCancel}
        />
      )}
    </View>
  );
}

/**
 * The picture's box keeps its width even without an image, so the texts of all products start at
 * the same edge. The box is hidden from screen readers, as the title beside it names the product.
 */
function ProductOrder({ product }: { product: UserOrderItem }) {
  const { title: titleColor, detailLabel } = useTheme().theme.product;
  // Subtitle and redeem code are drawn only when they hold text. The price isn't checked:
  // dutyFreeAmount is spread into OrderPrice as its props, so its field names have to match the
  // ones there.
  const { title, subTitle, image, price, redeemCode } = product;
  return (
    <View style={styles.row}>
      <View aria-hidden style={styles.picture}>
        {/* A delivery has none. */}
        {image && <ImageParser renditions={image} aspectRatio={5 / 6} resizeMode="contain" />}
      </View>
      <View style={styles.texts}>
        <Typography type={TypographyType.P1} numberOfLines={2} align="left" color={titleColor}>
          {title}
        </Typography>
        {subTitle ? (
          <Typography type={TypographyType.P2} numberOfLines={2} align="left" color={titleColor}>
            {subTitle}
          </Typography>
        ) : null}
        <HTMLParser
          html={product.description}
          customRenderers={{
            // Paragraphs of the description take the card's own typography. The limit of two lines
            // counts for each paragraph, not for the description as a whole. The key has to be
            // passed on, because the paragraphs end up as siblings in a list.
            p: (_, children, __, { key }) => (
              <Typography
                key={key}
                type={TypographyType.P2}
                numberOfLines={2}
                align="left"
                color={detailLabel}
              >
                {children}
              </Typography>
            ),
          }}
        />
        {redeemCode ? (
          <View style={styles.code}>
            <Typography type={TypographyType.P1} bold align="left" style={{ flexShrink: 1 }}>
              {redeemCode}
            </Typography>
            <CopyButton textToCopy={redeemCode} />
          </View>
        ) : null}
        <OrderPrice {...price.dutyFreeAmount} />
      </View>
    </View>
  );
}

/** Left out where nothing is known. */
function Fact({ label, value }: { label: string; value: string }) {
  // Called before the value is looked at, since hooks must run in the same order on every render.
  const { t } = useTranslation();
  return value ? (
    <View style={styles.fact}>
      <Label>{t(label)}</Label>
      <Typography type={TypographyType.P1} numberOfLines={2} align="left">
        {value}
      </Typography>
    </View>
  ) : null;
}

/**
 * The muted caption used above each fact and, by itself, above the support options.
 */
function Label({ children }: { children: string }) {
  const { detailLabel } = useTheme().theme.product;
  return (
    <Typography type={TypographyType.P2} numberOfLines={2} align="left" color={detailLabel}>
      {children}
    </Typography>
  );
}

/**
 * The texts take the width that the picture leaves, and wrap inside it. In the code row the text
 * may shrink, so a long redeem code gives way to the copy button instead of pushing it out.
 */
const styles = StyleSheet.create({
  details: { gap: scale(16) },
  row: { flexDirection: 'row', gap: scale(12) },
  picture: { width: scale(57), height: scale(57) },
  texts: { flex: 1, gap: scale(4) },
  code: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  fact: { width: '85%', gap: scale(2) },
});
