/*
 * Shows a horizontal list of skin cards in a popup, with an activation button below that starts
 * out not ready. One card layout serves as the row of a recycling list.
 */
import { colors } from "#core/look/colors";
import { RowFrame } from "#core/look/RowFrame";
import { RecyclingList } from "#engine/RecyclingList";
import { GiltButton } from "#look/buttons";
import { GiltTag } from "#look/marks";
import { NoteText, ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import { GeneralSkinUI } from "#modules/general/soldiers/GeneralSkinUI";
import { RateColumn, SoldierPicture } from "../com/soldiers";

/**
 * The active tag, the owned note and the not-owned note all sit at y -188, so showing more than
 * one of them on a card makes them overlap.
 */
const skinCard = (
	<RowFrame size={[240, 420]}>
		<NoteText name="base" y={186} fontSize={20} room={220} />
		<SoldierPicture side={136} y={98} />
		<ValueText name="nameLb" y={10} room={220} />
		<RateColumn y={-88} size={[208, 162]} />
		<GiltTag name="activeSp" text="已激活" size={[84, 26]} y={-188} />
		<NoteText name="gotNode" text="已拥有" y={-188} color={colors.gain} />
		<NoteText name="noNode" text="未获得" y={-188} />
	</RowFrame>
);

/**
 * The list is as wide as four cards with their gaps and padding: 4 * 240 + 3 * 8 + 2 * 1 = 986. A
 * new card width needs a new list width, or a card is cut at the edge.
 */
export default (
	<GeneralSkinUI name="GeneralSkinListUI">
		<Popup title="#6980#" width={1062}>
			<RecyclingList
				name="listSv"
				size={[986, 424]}
				horizontal
				vertical={false}
				gap={8}
				padding={1}
				row={skinCard}
			/>
			<GiltButton name="activeBtn" text="#6985#" isReady={false} />
		</Popup>
	</GeneralSkinUI>
);
