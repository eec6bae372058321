/*
 * Lays out the popup for exchanging goods: what is given on the left, an arrow with the rate under
 * it, what is gained on the right. Below are the field for the count and the buttons to confirm.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { ConfirmRow } from "#core/look/ConfirmRow";
import type { NodeProps } from "#engine/jsx-runtime";
import { PatinaButton } from "#look/buttons";
import { Stand } from "#look/facts";
import { NumberField } from "#look/fields";
import { Arrow } from "#look/marks";
import { SceneText, ValueText } from "#look/texts";
import { Popup, Well } from "#look/windows";
import { MilitaryBook_Exchange } from "#modules/military_book/MilitaryBook_Exchange";

/**
 * Props come last, so a caller's values win over the size and y given here.
 */
const Side = (props: NodeProps) => (
	<GoodsItem size={[120, 120]} y={36} {...props}>
		<ValueText name="name" outline={3} y={-82} />
		<SceneText name="held" y={-114} />
	</GoodsItem>
);

/**
 * `btnLess` and `btnMore` each lie 188 from the middle of the picker, which is at -62; move the
 * three together.
 */
export default (
	<MilitaryBook_Exchange name="MilitaryBook_Exchange">
		<Popup title="#60008#" width={760}>
			<Stand cloth="goods" size={[684, 240]}>
				<Side name="cost" x={-160} />
				<PatinaButton
					name="btnChoose"
					text="更换"
					size={[84, 40]}
					x={-280}
					y={36}
				/>
				<Arrow scale={1.8} y={36} />
				<SceneText name="scale" fontSize={24} y={-14} />
				<Side name="gain" x={160} />
			</Stand>
			<Well name="count" size={[684, 64]}>
				<PatinaButton name="btnLess" text="-10" size={[84, 40]} x={-250} />
				<NumberField name="picker" size={[260, 48]} x={-62} />
				<PatinaButton name="btnMore" text="+10" size={[84, 40]} x={126} />
				<PatinaButton name="btnMax" text="#1079#" size={[100, 40]} x={242} />
			</Well>
			<ConfirmRow name="buttons" />
		</Popup>
	</MilitaryBook_Exchange>
);
