import { Image, View } from 'react-native';
import { ButtonStyleEnum } from 'tavro_library';
import { ForbiddenIcon } from '../../../../assets';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { circle, createStyles, scale, useStyles } from '../../../../theme';

interface ServiceManagementEmptyComponentProps {
  onAddNumbers: () => void;
  onAddCountries: () => void;
}

/** A list with nothing on it, and the ways to change that. */
export function ServiceManagementEmptyComponent({
  onAddNumbers,
  onAddCountries,
}: ServiceManagementEmptyComponentProps) {
  const { t } = useTranslation();
  const { column, badge, picture, text, button } = useStyles(styles);
  return (
    <View style={column}>
      <View style={badge}>
        <Image source={ForbiddenIcon} resizeMode="contain" style={picture} />
      </View>
      <Typography type={TypographyType.P1} style={text}>
        {t('manage.account.serviceManagement.list.empty')}
      </Typography>
      <Button
        title={t('manage.account.serviceManagement.list.addNumber')}
        variant={ButtonStyleEnum.Tertiary}
        onPress={onAddNumbers}
        style={button}
      />
      <Button
        title={t('manage.account.serviceManagement.list.addCountry')}
        variant={ButtonStyleEnum.Tertiary}
        onPress={onAddCountries}
        style={button}
      />
    </View>
  );
}

const styles = createStyles(({ serviceManaging }) => ({
  column: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  badge: {
    ...circle(72),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: serviceManaging.manageList.emptyIconContainerBackground,
  },
  picture: { width: scale(24), height: scale(24), tintColor: serviceManaging.actionDescription },
  text: { marginTop: scale(16), marginBottom: scale(12) },
  button: { width: '70%' },
}));
