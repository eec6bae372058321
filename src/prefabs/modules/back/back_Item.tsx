/*
 * Lays out one task row for the returning player's window: name and progress on the left, rewards
 * in the middle and the claim on the right.
 */
import { colors } from "#core/look/colors";
import { RowFrame } from "#core/look/RowFrame";
import { RichText } from "#engine/RichText";
import { GiltButton } from "#look/buttons";
import { GoodsCells } from "#look/goods";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { Back_Item } from "#modules/back/Back_Item";

/**
 * The claim button and the "already claimed" note share x 188, so show just one of them. Two
 * reward cells of 64 fit into 140 with 12 between them.
 */
export default (
	<Back_Item name="back_Item" size={[506, 80]} with={[<RowFrame />]}>
		<ValueText name="name" x={-238} y={15} anchor={LEFT} room={212} />
		<RichText
			name="progress"
			fontSize={20}
			color={colors.body}
			x={-238}
			y={-16}
			anchor={LEFT}
		/>
		<GoodsCells name="rewards" side={64} size={[140, 64]} x={52} />
		<GiltButton name="getBtn" text="#7257#" size={[108, 48]} x={188} />
		<NoteText name="alreadyGet" text="已领取" fontSize={22} x={188} />
	</Back_Item>
);
