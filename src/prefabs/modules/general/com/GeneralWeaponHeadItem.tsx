/*
 * Builds a weapon tile: a general's head with its name, and three overlays that start inactive
 * until something switches them on.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { Frame } from "#core/look/Frame";
import { Seal } from "#core/look/Seal";
import { NoteText } from "#look/texts";
import { GeneralWeaponHeadItem } from "#modules/general/weapon/GeneralWeaponHeadItem";

/**
 * Shared by the head and its selection frame, which also need the same y of 12 to coincide.
 */
const HEAD = [84, 84] as const;

export default (
	<GeneralWeaponHeadItem size={[100, 116]}>
		<GeneralHead name="head" size={HEAD} y={12}>
			<NoteText name="name" room={98} y={-60} />
		</GeneralHead>
		<Frame
			name="selected"
			frame="cell_selected"
			size={HEAD}
			y={12}
			active={false}
		/>
		<Seal
			name="weapon"
			text="武"
			size={[28, 28]}
			x={26}
			y={-14}
			active={false}
		/>
		<Seal
			name="chosen"
			text="愿"
			size={[32, 32]}
			x={30}
			y={42}
			active={false}
		/>
	</GeneralWeaponHeadItem>
);
