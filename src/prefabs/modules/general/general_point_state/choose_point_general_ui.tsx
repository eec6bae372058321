import { GeneralHead } from "#core/common/GeneralHead";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { BoundList } from "#engine/BoundList";
import { EmptyPopup } from "#look/empty";
import { ScrollBar } from "#look/lists";
import { ListText } from "#look/texts";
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
			<ConfirmRow name="buttons" confirmText="#1696#" single />
		</Popup>
		<EmptyPopup
			text="没有适合此席位的武将"
			picture="images/MenuIcon/generals"
			lead="去招募"
			tab={MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT}
		/>
	</GeneralAppointStageChooseGeneralView>
);
