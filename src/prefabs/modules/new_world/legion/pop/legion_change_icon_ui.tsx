/*
 * Lays out the window for changing the legion's flag, a grid of flag buttons above a confirm row.
 */
import { legionIcon } from "#cache/new_world/NewWorldLegionData";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Frame } from "#core/look/Frame";
import { Seal } from "#core/look/Seal";
import { Button } from "#engine/Button";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { Popup } from "#look/windows";
import { LegionChangeIconView } from "#modules/new_world/legion/LegionChangeIconView";
import { LEGION_FLAGS } from "#rules/seasonRules";

const CELL = [98, 98] as const;

/**
 * Flags count from 1, so the first cell is flag1 with legionIcon(1). Seven cells of 98 with gaps
 * of 14 take 770 of the grid's 772, so a larger cell or gap would drop one from each full row.
 */
const flags = Array.from({ length: LEGION_FLAGS }, (_, i) => (
	<Button
		name={`flag${i + 1}`}
		size={CELL}
		with={[<Frame frame="cell_empty" />]}
	>
		<Sprite path={legionIcon(i + 1)} size={[84, 84]} />
		<Seal name="inUse" text="用" size={[30, 30]} x={30} y={-30} />
		<Frame name="selected" frame="cell_selected" size={CELL} />
	</Button>
));

export default (
	<LegionChangeIconView name="legion_change_icon_ui">
		<Popup title="军团旗帜" width={860} gap={24}>
			<Layout
				name="flags"
				direction="grid"
				hug="height"
				gap={14}
				size={[772, 0]}
			>
				{flags}
			</Layout>
			<ConfirmRow name="buttons" />
		</Popup>
	</LegionChangeIconView>
);
