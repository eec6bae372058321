/*
 * Lays out the first lessons: the pupil at the left and a classroom with four lesson cards, a
 * switch with its price, and buttons to refresh the cards or to teach automatically. While
 * teaching runs by itself, a shield over the whole screen takes the touches and offers only the
 * stop button. Cards and shield start hidden until the view shows them.
 */
import { MONEY } from "#core/enum/goodsKinds";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { Align } from "#engine/Align";
import { InputBlocker } from "#engine/InputBlocker";
import { Toggle } from "#engine/Toggle";
import { ToggleGroup } from "#engine/ToggleGroup";
import { CinnabarButton, PatinaButton } from "#look/buttons";
import { Switch } from "#look/fields";
import { fill, LEFT } from "#look/places";
import { BodyText, PartTitle, ValueText } from "#look/texts";
import { ScreenWindow } from "#look/windows";
import {
	ChildProjectItemAttr,
	ChildRebuildAttrView,
} from "#modules/child/training/ChildRebuildAttrView";
import { Classroom, Pupil } from "../parts";

const CARD = [190, 300] as const;
/** Where the button that starts the loop stands in the classroom. */
const AUTO = { x: 91, y: -280, size: [170, 60] } as const;

/**
 * The 1.5 centres four cards: slots 0 to 3 land at x = -298.5, -99.5, 99.5 and 298.5, with 9
 * between cards 190 wide. The `on` frame is as large as the card and covers its plain frame when
 * selected.
 */
const card = (slot: number) => (
	<ChildProjectItemAttr
		name={`card${slot}`}
		size={CARD}
		x={(slot - 1.5) * 199}
		active={false}
		with={[<Frame frame="row" />, <Toggle />]}
	>
		<Frame name="on" frame="row_selected" size={CARD} />
		<PartTitle name="name" fontSize={30} y={112} room={174} />
		<ItemCell name="icon" size={[124, 124]} y={16} />
		<ValueText name="grade" y={-78} fontSize={24} />
		<ValueText name="effect" y={-114} room={170} />
	</ChildProjectItemAttr>
);

/**
 * The stop button is meant to lie where the start button was, but it hangs on the screen-wide
 * shield instead of the classroom. Hence 245 and -31 are added to `AUTO`, giving 336 and -311 from
 * the screen's centre; both have to follow if the classroom is moved. The shield stands outside
 * the window so that it blocks the window's own buttons as well.
 */
export default (
	<ChildRebuildAttrView name="ChildRebuildAttrView">
		<ScreenWindow title="开蒙" goods={MONEY}>
			<Pupil />
			<Classroom>
				<ToggleGroup y={-30}>{[0, 1, 2, 3].map(card)}</ToggleGroup>
				<Switch name="god_tog" x={-356} y={-216} />
				<BodyText name="godPrice" x={-306} y={-216} anchor={LEFT} />
				<PatinaButton
					name="btnRefresh"
					text="刷新课目"
					size={[170, 60]}
					x={-97}
					y={-280}
				/>
				<PatinaButton name="btnAutoTrain" text="自动教导" {...AUTO} />
			</Classroom>
		</ScreenWindow>
		<InputBlocker name="shield" active={false} with={[fill]}>
			<CinnabarButton
				name="btnStop"
				text="停止自动"
				size={AUTO.size}
				with={[<Align middleX={245 + AUTO.x} middleY={AUTO.y - 31} />]}
			/>
		</InputBlocker>
	</ChildRebuildAttrView>
);
