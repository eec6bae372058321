/*
 * Builds the popup for choosing a general for a post: a grid of avatars with a confirm row below.
 * A second popup beside it holds the text for when no general fits, with a lead to the recruiting
 * tab.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { BoundList } from "#engine/BoundList";
import { EmptyPopup } from "#look/empty";
import { ScrollBar } from "#look/lists";
import { ListText, NoteText } from "#look/texts";
import { Popup } from "#look/windows";
import { GeneralAppointStageChooseGeneralAvatarView } from "#modules/general/stage/GeneralAppointStageChooseGeneralAvatarView";
import { GeneralAppointStageChooseGeneralView } from "#modules/general/stage/GeneralAppointStageChooseGeneralView";

/**
 * Row template for the list. Six columns of 112 take 672 of the list's 696, so 24 are left for
 * gaps and the scroll bar; a wider avatar means fewer columns.
 */
const avatar = (
	<GeneralAppointStageChooseGeneralAvatarView size={[112, 150]}>
		<GeneralHead name="head" size={[92, 92]} y={26}>
			<ListText name="name" y={-62} room={108} />
			<NoteText name="grade" y={-85} />
		</GeneralHead>
	</GeneralAppointStageChooseGeneralAvatarView>
);

export default (
	<GeneralAppointStageChooseGeneralView name="choose_point_general_ui">
		<Popup title="#7464#" width={760}>
			<BoundList name="list" size={[696, 450]} columns={6} row={avatar}>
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
