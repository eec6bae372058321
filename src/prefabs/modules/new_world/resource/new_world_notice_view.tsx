/*
 * Lists the events of the player's lands, each with a button to its battle report, and offers a
 * way on to occupying land when there are none.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { RowFrame } from "#core/look/RowFrame";
import { Group } from "#engine/Group";
import { RecyclingList } from "#engine/RecyclingList";
import { PatinaButton } from "#look/buttons";
import { EmptyPopup } from "#look/empty";
import { ScrollBar } from "#look/lists";
import { LEFT } from "#look/places";
import { BodyText, NoteText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { NewWorldNoticeView } from "#modules/new_world/resource/NewWorldNoticeView";

/**
 * The text may run from -254 to 196, which leaves 18 before the report button's left edge at 214.
 */
const notice = (
	<Group size={[660, 72]} with={[<RowFrame />]}>
		<CountryFlag name="flag" size={[44, 44]} x={-290} />
		<BodyText name="text" anchor={LEFT} x={-254} y={13} room={450} />
		<NoteText name="time" anchor={LEFT} x={-254} y={-16} />
		<PatinaButton name="report" text="战报" size={[100, 44]} x={264} />
	</Group>
);

/**
 * The list height fits six rows exactly: 6 * 72 + 5 * 6 = 462. EmptyPopup stands beside the
 * window, not inside it, so the two can be shown separately.
 */
export default (
	<NewWorldNoticeView name="new_world_notice_view">
		<PopupWindow size={[760, 580]}>
			<RecyclingList
				name="scroll"
				size={[684, 462]}
				y={-26}
				gap={6}
				row={notice}
			>
				<ScrollBar />
			</RecyclingList>
		</PopupWindow>
		<EmptyPopup
			text="暂无动态"
			picture="images/MenuIcon/notice"
			lead="去占领"
		/>
	</NewWorldNoticeView>
);
