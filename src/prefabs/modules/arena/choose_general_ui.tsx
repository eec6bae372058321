/*
 * Lays out the overlay for picking the general who fights in the arena: a grid of heads on the
 * left, and the details of the selected one with the confirm button on the right.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { Frame } from "#core/look/Frame";
import { GiltButton } from "#look/buttons";
import { SunkFact } from "#look/facts";
import { PatinaTag } from "#look/marks";
import { fill } from "#look/places";
import { ListText } from "#look/texts";
import { Panel, PopupWindow } from "#look/windows";
import {
	ArenaChooseGeneralView,
	ArenaGeneralItemView,
	ArenaSelectedGeneralInfoView,
} from "#modules/arena/ArenaChooseGeneralView";
import { Records } from "../contest/parts";

/**
 * The selection frame repeats the head's size and offset, so move them together. The name is
 * placed from the head's centre: 12 - 63 = -51 in the cell, just inside its lower edge at -64. Six
 * cells of 108 take 648 of the list's 694, and the rest is left for gaps and the scroll bar.
 */
const row = (
	<ArenaGeneralItemView size={[108, 128]}>
		<GeneralHead name="head" size={[88, 88]} y={12}>
			<ListText name="name" y={-63} room={104} />
		</GeneralHead>
		<Frame name="selected" frame="cell_selected" size={[88, 88]} y={12} />
		<PatinaTag name="inFormation" text="阵" x={26} y={-18} />
	</ArenaGeneralItemView>
);

/** Put it into the root of a screen; its `init` shows it. */
export default (
	<ArenaChooseGeneralView name="choose_general_ui" active={false} with={[fill]}>
		<PopupWindow title="选择武将" size={[1040, 620]}>
			<Panel size={[714, 500]} x={-125} y={-26} />
			<Records size={[694, 484]} x={-121} y={-26} columns={6} row={row} />
			<ArenaSelectedGeneralInfoView name="general_info" x={364}>
				<GeneralPortrait name="avatar" size={[220, 290]} y={79} />
				<SunkFact name="general" title="武将" size={[220, 40]} y={-94} />
				<SunkFact name="level" title="等级" size={[220, 40]} y={-138} />
				<SunkFact name="power" size={[220, 40]} y={-182} />
			</ArenaSelectedGeneralInfoView>
			<GiltButton name="confirm" text="#8#" x={364} y={-244} />
		</PopupWindow>
	</ArenaChooseGeneralView>
);
