/*
 * Lays out the popup for lowering a seal: the present and the next seal on either side of a loss
 * arrow, the goods returned, and a confirm row marked as dangerous. The countdown is centred below
 * the arrow, in the gap of 180 between the two cells.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Countdown } from "#core/look/Countdown";
import { Stand } from "#look/facts";
import { LossArrow } from "#look/marks";
import { NoteText } from "#look/texts";
import { Popup, Well } from "#look/windows";
import { GeneralSealDemotionPopView } from "#modules/general/seal/GeneralSealDemotionPopView";
import { SealCell } from "../seal/parts";

export default (
	<GeneralSealDemotionPopView name="GeneralSealDemotionPopUI">
		<Popup title="#11005#">
			<Stand cloth="silver" size={[564, 230]}>
				<SealCell name="now" side={120} x={-150} y={20} />
				<LossArrow scale={1.8} y={20} />
				<SealCell name="next" side={120} x={150} y={20} />
				<Countdown name="pause" outline={3} y={-30} />
			</Stand>
			<Well name="refund" size={[564, 60]}>
				<NoteText text="返还" fontSize={20} x={-240} />
				<GoodsLine name="goods" named x={20} />
			</Well>
			<ConfirmRow name="buttons" danger />
		</Popup>
	</GeneralSealDemotionPopView>
);
