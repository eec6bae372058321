/*
 * Builds the channel page: a list of ships on the left, the same sea as a painting with boats on
 * the right, a status bar above it and a log below. List rows, boats and log lines are separate
 * pieces, defined apart from the page or passed to the view as a template. SeaTradeChannelView
 * wraps them all, so it can keep the list, the boats and the log in step.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { NameLabel } from "#core/common/NameLabel";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { PickList } from "#core/look/PickList";
import { RowFrame } from "#core/look/RowFrame";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { ScrollBar, ScrollColumn } from "#look/lists";
import { Painting } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, PartTitle, SceneName, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, TabBody } from "#look/windows";
import { SeaTradeChannelView } from "#modules/sea_trade/SeaTradeChannelView";
import { SeaTradeShip, ShipItem } from "#modules/sea_trade/ships";

/** None lies on another one's name. */
const PLACES = [
	[-24, -84],
	[96, 44],
	[-132, 52],
	[212, -92],
	[-338, 40],
	[316, 50],
	[-248, -84],
	[128, -216],
	[-120, -222],
	[-352, -208],
] as const;

/**
 * Two lines of text per ship: flag, name and time above, level and protection below. Both
 * countdowns are anchored at their right end, x 146, so their changing width grows towards the
 * middle.
 */
const row = (
	<ShipItem size={[316, 70]} with={[<RowFrame />]}>
		<CountryFlag name="flag" x={-132} y={15} />
		<NameLabel name="name" x={-110} y={15} anchor={LEFT} room={160} />
		<Countdown name="time" x={146} y={15} anchor={RIGHT} color={colors.body} />
		<NoteText name="level" x={-144} y={-17} anchor={LEFT} />
		<Countdown
			name="protection"
			fontSize={18}
			x={146}
			y={-17}
			anchor={RIGHT}
			color={colors.link}
		/>
	</ShipItem>
);

/**
 * One boat for each place, ten in all, so the painting can hold no more than that at once. The
 * boats have no names of their own and differ only by their order in PLACES. The ring comes first
 * so that it lies under the boat.
 */
const ships = PLACES.map(([x, y]) => (
	<SeaTradeShip size={[140, 124]} x={x} y={y}>
		<EffectNode name="select" path="effect/ui/foot_ring" loop y={-26} />
		<Sprite name="boat" size={[120, 100]} y={10} />
		<SceneName name="name" fontSize={18} room={140} y={-46} />
	</SeaTradeShip>
));

/**
 * Places count from the ships group inside the painting: the first boat stands at x 175 + 20 - 24
 * = 171 and y 60 + 54 - 84 = 30. The highest boats reach y 228, just under the status bar, which
 * starts at 237. The empty state starts hidden, but noLog starts visible on the same spot as the
 * log. A log line is at most 900 wide, within the column's 920.
 */
export default (
	<SeaTradeChannelView
		name="SeaTradeChannelUI"
		_logPrefab={<RichText fontSize={20} color={colors.body} maxWidth={900} />}
	>
		<TabBody>
			<Panel size={[340, 602]} x={-485} />
			<PickList name="list" size={[338, 476]} x={-485} y={53} gap={4} row={row}>
				<ScrollBar />
			</PickList>
			<EmptyState
				name="empty"
				text="暂无商船出海"
				x={-485}
				y={53}
				active={false}
			/>
			<NoteText text="#2853#" fontSize={20} x={-628} y={-208} anchor={LEFT} />
			<ValueText name="speedup_num" x={-526} y={-208} anchor={LEFT} />
			<NoteText text="#2854#" fontSize={20} x={-464} y={-208} anchor={LEFT} />
			<ValueText name="pirate_num" x={-362} y={-208} anchor={LEFT} />
			<PatinaButton
				name="btn_speed_up"
				text="#6999#"
				size={[150, 56]}
				x={-567}
				y={-256}
			/>
			<GiltButton
				name="btn_pirate"
				text="#7000#"
				size={[150, 56]}
				x={-403}
				y={-256}
			/>
			<Painting
				name="sea"
				path="images/modules/estate/channel"
				size={[960, 482]}
				x={175}
				y={60}
			>
				<Group name="ships" x={20} y={54}>
					{ships}
				</Group>
			</Painting>
			<Frame name="status" frame="card" size={[560, 50]} x={175} y={262}>
				<PartTitle text="#6998#" x={-262} anchor={LEFT} />
				<NoteText text="#2890#" fontSize={20} x={-170} anchor={LEFT} />
				<Countdown name="end_time" x={-70} anchor={LEFT} />
				<NoteText text="#2879#" fontSize={20} x={64} anchor={LEFT} />
				<Countdown name="protect_time" x={164} anchor={LEFT} />
			</Frame>
			<Panel size={[960, 110]} x={175} y={-246} />
			<NoteText
				name="noLog"
				text="新的航海日志会记在这里"
				fontSize={20}
				x={175}
				y={-246}
			/>
			<ScrollColumn
				name="log"
				size={[940, 98]}
				x={175}
				y={-246}
				width={920}
				align="left"
				gap={6}
				padding={4}
			/>
		</TabBody>
	</SeaTradeChannelView>
);
