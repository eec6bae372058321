/*
 * Shows a FoeCard in a popup of matching width, its fight button labelled 布阵.
 */
import { Popup } from "#look/windows";
import { BrokenFormationView } from "#modules/eight_troops/BrokenFormationView";
import { FoeCard } from "./foeCard";

export default (
	<BrokenFormationView name="broken_formation_ui">
		<Popup width={760}>
			<FoeCard action="布阵" />
		</Popup>
	</BrokenFormationView>
);
