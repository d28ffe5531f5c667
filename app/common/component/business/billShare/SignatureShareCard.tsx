import { img } from '@/common/resources/images';
import type { Id, Maybe } from '@/core/api/types';
import type { Operand } from '@/core/num';
import { billPeriod } from './billPeriod';
import { CardFigures, ShareCard } from './ShareCard';

interface SignatureShareCardProps {
  buyerName: string;
  amount?: Operand;
  startDate?: Maybe<Id>;
  endDate?: Maybe<Id>;
}

const ORANGE = '#FF7000';

/** The card that asks a buyer to sign for his credit, to be drawn by `drawPicture`. */
export const SignatureShareCard = ({
  buyerName,
  amount = 0,
  startDate,
  endDate,
}: SignatureShareCardProps) => (
  <ShareCard
    lineColors={['#FF83EA', '#FF8F1F']}
    color={ORANGE}
    icon={img.iconShareSign}
    buyerName={buyerName}
    buttonTitle="确认签字"
  >
    <CardFigures amount={amount} color={ORANGE} period={billPeriod(startDate, endDate)} />
  </ShareCard>
);
