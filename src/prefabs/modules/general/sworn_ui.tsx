import { ShortList } from "#core/look/ShortList";
import { ScrollBar } from "#look/lists";
import { Popup } from "#look/windows";
import { GeneralSwornLogic } from "#modules/general/legacy/GeneralSwornLogic";
import { swornRow } from "./com/swornRow";

export default (
	<GeneralSwornLogic name="sworn_ui">
		<Popup title="#6275#" width={576}>
			<ShortList
				name="list"
				size={[500, 0]}
				step={122}
				mostRows={4}
				gap={6}
				row={swornRow}
			>
				<ScrollBar />
			</ShortList>
		</Popup>
	</GeneralSwornLogic>
);
