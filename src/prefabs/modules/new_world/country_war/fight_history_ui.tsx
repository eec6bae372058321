/*
 * Lays out the history of fights in a country war as a list of rich text lines, with a notice for
 * an empty history and a refresh button.
 */
import { colors } from "#core/look/colors";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { GiltButton } from "#look/buttons";
import { EmptyColumn } from "#look/empty";
import { ScrollBar } from "#look/lists";
import { LEFT } from "#look/places";
import { Popup } from "#look/windows";
import {
	FightHistoryView,
	ROW_GAP,
	ROW_HEIGHT,
} from "#modules/new_world/country_war/FightHistoryView";

/**
 * The whole row is a button. Its height, like the list's gap, comes from FightHistoryView, so both
 * are changed there and not here. The text may take 720 of the 760, leaving 20 at either side.
 */
const line = (
	<Button size={[760, ROW_HEIGHT]} with={[<RowFrame />]}>
		<RichText
			name="line"
			fontSize={20}
			color={colors.body}
			anchor={LEFT}
			x={-360}
			maxWidth={720}
		/>
	</Button>
);

export default (
	<FightHistoryView name="fight_history_ui">
		<Popup title="#18138#" width={860}>
			<RecyclingList
				name="scroll_view"
				size={[784, 0]}
				gap={ROW_GAP}
				row={line}
			>
				<ScrollBar />
			</RecyclingList>
			<EmptyColumn text="本场国战尚未交锋" picture="images/MenuIcon/battle" />
			<GiltButton name="refresh_btn" />
		</Popup>
	</FightHistoryView>
);
