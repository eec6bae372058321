/*
 * Presents one troop on a card with picture, name, kind and description.
 */
import { Group } from "#engine/Group";
import { LEFT, RIGHT } from "#look/places";
import { BodyText, NoteText, PartTitle } from "#look/texts";
import { Popup } from "#look/windows";
import { CommadSoldierDescHelpPopView } from "#modules/command/troops/helpPopViews";
import { SoldierPicture } from "../../general/com/soldiers";

/**
 * The description hangs from its upper left corner at y 30 and grows downwards, which keeps it
 * below the name. It has 115 units before it reaches the card's lower edge at -85.
 */
export default (
	<CommadSoldierDescHelpPopView name="CommandSoldierDescHelpPopUI">
		<Popup title="#80146#">
			<Group name="card" size={[564, 170]}>
				<SoldierPicture side={160} x={-200} />
				<PartTitle name="name" fontSize={30} x={-100} y={60} anchor={LEFT} />
				<NoteText name="kind" fontSize={20} x={278} y={60} anchor={RIGHT} />
				<BodyText
					name="desc"
					overflow="grow"
					size={[380, 0]}
					x={-100}
					y={30}
					anchor={[0, 1]}
				/>
			</Group>
		</Popup>
	</CommadSoldierDescHelpPopView>
);
