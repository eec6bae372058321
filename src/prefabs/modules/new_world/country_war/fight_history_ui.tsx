import { colors } from "#core/look/colors";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { GiltButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { EmptyState } from "#look/things";
import { PopupWindow } from "#look/windows";
import { FightHistoryView } from "#modules/new_world/country_war/FightHistoryView";

const line = (
	<Button size={[760, 60]} with={[<RowFrame />]}>
		<RichText
			name="line"
			fontSize={20}
			color={colors.body}
			anchor={[0, 0.5]}
			x={-360}
			maxWidth={720}
		/>
	</Button>
);

export default (
	<FightHistoryView name="fight_history_ui">
		<PopupWindow title="#18138#" size={[860, 540]}>
			<RecyclingList
				name="scroll_view"
				size={[784, 326]}
				y={24}
				gap={6}
				row={line}
			>
				<ScrollBar />
			</RecyclingList>
			<EmptyState
				name="empty"
				text="本场国战尚未交锋"
				picture="images/MenuIcon/battle"
				y={24}
				active={false}
			/>
			<GiltButton name="refresh_btn" y={-200} />
		</PopupWindow>
	</FightHistoryView>
);
