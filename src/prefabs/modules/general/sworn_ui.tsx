import { ShortList } from "#core/look/ShortList";
import { ScrollBar } from "#look/lists";
import { Popup } from "#look/windows";
import { GeneralSwornLogic } from "#modules/general/legacy/GeneralSwornLogic";
import { swornRow } from "./com/swornRow";

export default (
	<GeneralSwornLogic name="sworn_ui">
		<Popup title="#6275#" width={746}>
			<ShortList
				name="list"
				size={[670, 0]}
				columns={2}
				step={166}
				mostRows={3}
				gap={6}
				row={swornRow}
			>
				<ScrollBar />
			</ShortList>
		</Popup>
	</GeneralSwornLogic>
);
