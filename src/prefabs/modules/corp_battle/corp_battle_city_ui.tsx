/*
 * Shows the corps battle window: a scrolling list of areas on the left and the signed-up members
 * on the right. The rows share one template, and `CorpBattleCityView` wraps the whole.
 */
import { Frame } from "#core/look/Frame";
import { RecyclingList } from "#engine/RecyclingList";
import { Sprite } from "#engine/Sprite";
import { ScrollBar } from "#look/lists";
import { Landscape } from "#look/painting";
import { LEFT } from "#look/places";
import { ValueText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { CorpBattleCityView } from "#modules/corp_battle/CorpBattleCityView";
import { SignedUpPanel } from "./signedUp";

/**
 * At 520 wide it leaves 12 on each side of the list, 544 wide.
 */
const entry = (
	<Landscape path="" size={[520, 232]}>
		<Frame frame="card" size={[490, 104]} y={-50} />
		<Sprite name="icon" size={[84, 84]} x={-190} y={-50} />
		<Sprite name="name" anchor={LEFT} x={-138} y={-30} />
		<ValueText name="title" anchor={LEFT} x={-130} y={-74} />
		<Sprite name="state" x={180} y={-50} />
	</Landscape>
);

/**
 * The list ends at x = 54 and the panel begins at 62; widening either needs a shift of the other.
 */
export default (
	<CorpBattleCityView name="corp_battle_city_ui">
		<PopupWindow title="军团战" size={[1040, 600]}>
			<RecyclingList
				name="areas"
				size={[544, 480]}
				x={-218}
				y={-26}
				gap={10}
				padding={3}
				row={entry}
			>
				<ScrollBar />
			</RecyclingList>
			<SignedUpPanel size={[420, 480]} x={272} y={-26} />
		</PopupWindow>
	</CorpBattleCityView>
);
