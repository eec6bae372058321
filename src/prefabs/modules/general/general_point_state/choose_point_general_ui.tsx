import { GeneralHead } from "#core/common/GeneralHead";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { BoundList } from "#engine/BoundList";
import { ScrollBar } from "#look/lists";
import { ListText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Popup } from "#look/windows";
import { GeneralAppointStageChooseGeneralAvatarView } from "#modules/general/stage/GeneralAppointStageChooseGeneralAvatarView";
import { GeneralAppointStageChooseGeneralView } from "#modules/general/stage/GeneralAppointStageChooseGeneralView";

const avatar = (
	<GeneralAppointStageChooseGeneralAvatarView size={[112, 132]}>
		<GeneralHead name="head" size={[92, 92]} y={14}>
			<ListText name="name" y={-63} room={108} />
		</GeneralHead>
	</GeneralAppointStageChooseGeneralAvatarView>
);

export default (
	<GeneralAppointStageChooseGeneralView name="choose_point_general_ui">
		<Popup title="#7464#" width={760}>
			<BoundList name="list" size={[696, 396]} columns={6} row={avatar}>
				<ScrollBar />
			</BoundList>
			<EmptyState name="empty" text="没有适合此席位的武将" size={[400, 140]} />
			<ConfirmRow name="buttons" confirmText="#1696#" single />
		</Popup>
	</GeneralAppointStageChooseGeneralView>
);
