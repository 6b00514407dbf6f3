/*
 * Shows the division of an allowance without changing it, and hands over the number of the line
 * whose circle is pressed. The heights are worked out anew from the allowance on each render and
 * passed as plain numbers.
 */
import type { SharedAllowance } from 'tavro_library';
import { PILL_HEIGHT } from '../../../../components/UI/Capsule/Capsule';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { useTranslation } from '../../../../texts';
import { getLineName } from './lineLook';
import { pointRoom } from './pillPoints';
import { PillCircle, ReservedPill } from './ReservedPill';
import { resolveUserValues } from './reservedPill';

interface ReservedInfoPillProps {
  allowanceData: SharedAllowance;
  /** Gets a line's number. */
  handleUserSelection: (msisdn: string) => void;
}

/** How an allowance is divided; a circle opens the change of the part below it. */
export function ReservedInfoPill({ allowanceData, handleUserSelection }: ReservedInfoPillProps) {
  const { t } = useTranslation();
  // ReservedPill draws a circle only from the second sharing line on, so four lines get three
  // circles, and each belongs to the band that begins there.
  return (
    <ReservedPill
      allowanceData={allowanceData}
      boundaries={resolveUserValues(allowanceData, PILL_HEIGHT)}
      renderCircle={({ data }) => (
        <Touchable
          label={t('accessibility.share.change', { name: getLineName(data) })}
          onPress={() => handleUserSelection(data.msisdn)}
          style={pointRoom}
        >
          <PillCircle />
        </Touchable>
      )}
    />
  );
}
