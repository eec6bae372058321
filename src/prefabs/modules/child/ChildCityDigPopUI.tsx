/*
 * Lays out the treasure-hunting window, with the site and its facts at the left, the shared
 * `Diggings` at the right and three ways to dig along the bottom.
 */
import { PayButton } from "#core/common/PayButton";
import { colors } from "#core/look/colors";
import { Group } from "#engine/Group";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Facts } from "#look/facts";
import { Landscape } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { ChildCityDigPopView } from "#modules/child/dig/ChildCityDigPopView";
import { Diggings } from "./digParts";

/**
 * Label and count meet around `x`, with 4 free on each side, so a longer count grows rightwards
 * without moving the label. `name` goes to the count alone.
 */
const Left = ({ name, x }: { name: string; x: number }) => (
	<Group x={x} y={-208}>
		<NoteText text="剩余次数" x={-4} anchor={RIGHT} />
		<ValueText name={name} x={4} anchor={LEFT} />
	</Group>
);

/**
 * Each `Left` repeats the x of the button below it, so the two have to be moved together; the
 * middle button has no count.
 */
export default (
	<ChildCityDigPopView name="ChildCityDigPopUI">
		<PopupWindow title="城中寻宝" size={[1060, 640]}>
			<Landscape name="site" path="" size={[320, 328]} x={-332} y={70} />
			<Facts rows={2} cell={[320, 38]} x={-332} y={-142} color={colors.title} />
			<Diggings x={178} y={26} />
			<PatinaButton name="btn2" text="黄金寻宝" x={-280} y={-256} />
			<Left name="lbGoldTime" x={-280} />
			<PayButton name="btn1" kind="patina" text="强行寻宝" y={-256} />
			<GiltButton name="btn0" text="寻宝" x={280} y={-256} />
			<Left name="lbFreeTime" x={280} />
		</PopupWindow>
	</ChildCityDigPopView>
);
