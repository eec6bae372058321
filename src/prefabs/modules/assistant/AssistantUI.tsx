/*
 * Lays out the assistant's main screen: a three-column list of tasks, each with a gear and a
 * switch, and below it a note, the price of a run and the buttons for the record and for running.
 * The list gets a row template, and the tasks themselves come from elsewhere.
 */
import { RunPrice } from "#core/common/RunPrice";
import { MONEY } from "#core/enum/goodsKinds";
import { RowFrame } from "#core/look/RowFrame";
import { RecyclingList } from "#engine/RecyclingList";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton, RoundButton } from "#look/buttons";
import { Switch } from "#look/fields";
import { ScrollBar } from "#look/lists";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { Panel, ScreenWindow } from "#look/windows";
import { AssistantItem } from "#modules/assistant/AssistantItem";
import { AssistantUI } from "#modules/assistant/AssistantUI";

/**
 * The name starts at -120 and has room for 160, so it ends at 40, short of the gear centred at 76.
 */
const row = (
	<AssistantItem size={[420, 88]} with={[<RowFrame />]}>
		<Sprite name="icon" size={[64, 64]} x={-164} />
		<ValueText
			name="name"
			fontSize={24}
			room={160}
			x={-120}
			y={15}
			anchor={LEFT}
		/>
		<NoteText name="state" x={-120} y={-18} anchor={LEFT} />
		<RoundButton name="gear" x={76}>
			<Sprite path="images/MenuIcon/settings" size={[28, 28]} />
		</RoundButton>
		<Switch name="switch" x={158} />
	</AssistantItem>
);

/**
 * Three rows of 420 with two gaps of 6 take 1272 of the list's 1292, which leaves 20 for the
 * scroll bar. The list is 18 smaller than the panel in both directions, a border of 9 all round.
 * Note and price share the left edge -640.
 */
export default (
	<AssistantUI name="AssistantUI">
		<ScreenWindow title="#6801#" goods={MONEY}>
			<Panel size={[1310, 580]} y={40} />
			<RecyclingList
				name="scrollItems"
				size={[1292, 562]}
				y={40}
				columns={3}
				gap={6}
				row={row}
			>
				<ScrollBar />
			</RecyclingList>
			<NoteText
				text="开启的事务会一并办理，每次的消耗与次数和亲自办理相同。"
				fontSize={20}
				x={-640}
				y={-280}
				anchor={LEFT}
			/>
			<RunPrice name="price" x={-640} y={-310} anchor={LEFT} />
			<PatinaButton name="btnRecord" text="#13#" x={320} y={-294} />
			<GiltButton name="btnAuto" text="#7348#" x={545} y={-294} />
		</ScreenWindow>
	</AssistantUI>
);
