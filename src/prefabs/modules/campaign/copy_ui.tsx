/*
 * Builds a paged grid for choosing a campaign inside a popup, with arrows and a page number below.
 * The cells are made once, as many as CopyView counts for a page, so turning a page means filling
 * the same cells anew and not creating others.
 */
import { Frame } from "#core/look/Frame";
import { Seal } from "#core/look/Seal";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { RoundButton } from "#look/buttons";
import { LEFT } from "#look/places";
import { CountText, SceneText, ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import { CopyItem } from "#modules/campaign/CopyItem";
import { CopyView, PAGE_COUNT } from "#modules/campaign/CopyView";

/**
 * Five columns and three rows fill the grid exactly: 5 * 184 + 4 * 10 = 960 and 3 * 144 + 2 * 10 =
 * 452. A new size here needs a new grid size.
 */
const CELL = [184, 144] as const;

/**
 * Every cell bears the same name, so cells can be told apart by their order only.
 */
const cell = () => (
	<CopyItem
		name="copy_item"
		size={CELL}
		with={[<Frame frame="row" />, <Button />]}
	>
		<Frame name="selected" frame="row_selected" size={CELL} />
		<Sprite
			name="locked"
			path="images/MenuIcon/padlock"
			size={[40, 40]}
			opacity={60}
		/>
		<Group name="campaign">
			<Sprite name="icon" y={12} scale={0.8} />
			<SceneText name="copy_name_1" y={-52} fontSize={22} room={168} />
			<CountText name="copy_name_2" x={-82} y={54} anchor={LEFT} />
			<Seal name="hard" text="难" size={[30, 30]} x={68} y={48} />
		</Group>
	</CopyItem>
);

export default (
	<CopyView name="copy_ui">
		<Popup title="#4#" width={1036} gap={12}>
			<Layout name="grid_layout" direction="grid" size={[960, 452]} gap={10}>
				{Array.from({ length: PAGE_COUNT }, cell)}
			</Layout>
			<Group size={[240, 46]}>
				<RoundButton name="left_arrow" frame="round_back" x={-84} />
				<ValueText name="page" />
				<RoundButton name="right_arrow" frame="round_next" x={84} />
			</Group>
		</Popup>
	</CopyView>
);
