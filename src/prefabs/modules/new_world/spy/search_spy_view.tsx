/*
 * Lists the enemy spies that have been found, with a button to attack each, and has a foot for
 * starting another search. Rows come from one template, and the empty notice sits inside the
 * window so that the foot remains usable while the list is empty.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { NameLabel } from "#core/common/NameLabel";
import { Countdown } from "#core/look/Countdown";
import { RowFrame } from "#core/look/RowFrame";
import { Align } from "#engine/Align";
import { Group } from "#engine/Group";
import { RecyclingList } from "#engine/RecyclingList";
import { GiltButton, PatinaButton } from "#look/buttons";
import { EmptyList } from "#look/empty";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { ListText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { SearchSpyView } from "#modules/new_world/spy/SearchSpyView";

/**
 * The name may run from -252 to 78, which keeps it clear of the countdown centred at 140.
 */
const spy = (
	<Group size={[660, 76]} with={[<RowFrame />]}>
		<CountryFlag name="flag" size={[44, 44]} x={-288} />
		<NameLabel name="name" anchor={LEFT} x={-252} room={330} />
		<Countdown name="time" x={140} />
		<PatinaButton name="attack_btn" text="#5546#" size={[104, 48]} x={262} />
	</Group>
);

/**
 * Three rows and their gaps take 3 * 76 + 2 * 6 = 240 of the list's 244, so further rows need
 * scrolling. The searches text ends at -120 and grows leftwards, away from the button in the
 * middle.
 */
export default (
	<SearchSpyView name="search_spy_view">
		<PopupWindow size={[760, 460]}>
			<RecyclingList name="list" size={[684, 244]} y={24} gap={6} row={spy}>
				<ScrollBar />
			</RecyclingList>
			<EmptyList text="尚未发现敌方探子" picture="images/MenuIcon/search" />
			<Group name="foot" size={[684, 60]} with={[<Align bottom={42} />]}>
				<ListText name="seeks" anchor={RIGHT} x={-120} />
				<GiltButton name="search_btn" text="#80046#" />
			</Group>
		</PopupWindow>
	</SearchSpyView>
);
