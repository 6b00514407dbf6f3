/*
 * Turns one translated sentence into text with two pressable links. The addresses are picked from
 * the library's configs by the current language, wrapped in Link elements and handed to Trans,
 * which puts them in place of the numbered tags in the sentence.
 */
import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Trans } from 'react-i18next';
import { getConfigs, type LanguageEnum } from 'tavro_library';
import { useTranslation } from '../../../texts';
import { ColorsV2 } from '../../../theme';
import { linkTo } from '../../UI/linkTo';
import { TypographyTypeV2, TypographyV2, TypographyWeight } from '../Typography/Typography';

/** A line of legal text with links to the terms and to the privacy policy, in this order. */
export function TermsOfServiceText({ i18nKey }: { i18nKey: string }) {
  const { t, i18n } = useTranslation();
  const language = i18n.language as LanguageEnum;
  const { termsAndConditionsLink, privacyPolicyLink } = getConfigs();
  // The order is a contract with the translations: index 0 fills <0> and index 1 fills <1>. A
  // language that a config lacks gives undefined, and its link is still drawn.
  const addresses = [termsAndConditionsLink?.[language], privacyPolicyLink?.[language]];
  return (
    <TypographyV2 type={TypographyTypeV2.BodyM} weight={TypographyWeight.Regular}>
      <Trans
        t={t}
        i18nKey={i18nKey}
        components={addresses.map((address, position) => (
          <Link key={position} address={address} />
        ))}
      />
    </TypographyV2>
  );
}

/**
 * Trans supplies the children, which are the words between the tags.
 */
const Link = ({ address, children }: { address: string | undefined; children?: ReactNode }) => (
  <TypographyV2
    type={TypographyTypeV2.BodyM}
    weight={TypographyWeight.Bold}
    {...linkTo(address)}
    style={styles.link}
  >
    {children}
  </TypographyV2>
);

const styles = StyleSheet.create({
  link: { color: ColorsV2.orange[500], textDecorationLine: 'underline' },
});
