/*
 * Lays out the search screen of the confidants as two pages over one ground. `searchPage` shows
 * the persons of a place with the buttons for searching, and `tongQuePage`, which starts inactive,
 * shows a gallery with arrows and a way back. Both pages take their cards from `cardRow`, and the
 * place, the counts and the description button above them belong to neither page, so they stay
 * when the pages change places.
 */
import { PayButton } from "#core/common/PayButton";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton, RoundButton } from "#look/buttons";
import { notched } from "#look/painting";
import { LEFT } from "#look/places";
import { NoteText, PartTitle, SceneText } from "#look/texts";
import { CARD_STEP } from "#modules/confidant/ConfidantCard";
import { AutoSearch } from "#modules/confidant/search/AutoSearch";
import { ConfidantSearchPanel } from "#modules/confidant/search/ConfidantSearchPanel";
import { cardRow, GROUND, INSIDE, STAGE } from "./parts";

/**
 * Centre of the persons, of the notice that replaces them in a deserted place, and of the
 * gallery's arrows. The gallery itself hangs 30 lower.
 */
const CARDS_Y = 52;
/**
 * Shared by three buttons of the lower bar; at x = -383 the first begins 17 from the left edge of
 * a bar 970 wide.
 */
const BUTTON = [170, 56] as const;
/**
 * Both counts start 17 from the left edge of their card, 250 wide. It holds no `y`, which each
 * text adds for its own line.
 */
const COUNT = {
	x: -108,
	anchor: LEFT,
	fontSize: 20,
	color: colors.quiet,
} as const;

/**
 * The persons list and the `deserted` notice share one spot and neither is hidden here, so showing
 * the right one is left to the components. `btnWait` sits right above `btnSearch` at the same x,
 * with the countdown inside it. The gallery is exactly four card steps wide, so that it shows
 * whole cards.
 */
export const searchPanel = (
	<ConfidantSearchPanel name="search" size={STAGE} with={[<AutoSearch />]}>
		<Group size={INSIDE} with={[notched]}>
			<Sprite name="ground" size={GROUND} />
		</Group>
		<Frame frame="card" size={[220, 76]} x={-375} y={278}>
			<NoteText text="#7600#" y={20} />
			<PartTitle name="place" y={-12} fontSize={32} />
		</Frame>
		<Frame frame="card" size={[250, 76]} x={250} y={278}>
			<RichText name="talksLeft" {...COUNT} y={15} />
			<RichText name="searchesLeft" {...COUNT} y={-15} />
		</Frame>
		<PatinaButton name="btnDesc" text="说明" size={[100, 44]} x={435} y={278} />
		<Group name="searchPage">
			<RecyclingList
				name="persons"
				size={[960, 316]}
				y={CARDS_Y}
				{...cardRow}
			/>
			<Frame name="deserted" frame="toast" size={[640, 64]} y={CARDS_Y}>
				<SceneText text="此地已无人可访，去别处寻访吧" fontSize={24} />
			</Frame>
			<SceneText text="#3388#" y={-150} fontSize={22} />
			<Frame frame="card" size={[970, 124]} y={-254}>
				<PatinaButton
					name="btnTongQue"
					text="#3631#"
					size={BUTTON}
					x={-383}
					y={-16}
				/>
				<PatinaButton name="btnAuto" size={BUTTON} x={-40} y={-16} />
				<PayButton
					name="btnAdvanced"
					text="#3385#"
					kind="patina"
					size={BUTTON}
					x={156}
					y={-16}
				/>
				<GiltButton name="btnSearch" text="#3384#" x={368} y={-16} />
				<Button
					name="btnWait"
					size={[200, 40]}
					x={368}
					y={37}
					with={[<Frame frame="chip" />]}
				>
					<NoteText text="冷却" x={-68} />
					<Countdown name="wait" x={6} />
					<Frame frame="plus" x={78} />
				</Button>
			</Frame>
		</Group>
		<Group name="tongQuePage" active={false}>
			<RecyclingList
				name="gallery"
				size={[4 * CARD_STEP, 316]}
				y={CARDS_Y - 30}
				{...cardRow}
			/>
			<RoundButton name="toLeft" frame="round_back" x={-430} y={CARDS_Y} />
			<RoundButton name="toRight" frame="round_next" x={430} y={CARDS_Y} />
			<Frame frame="card" size={[970, 104]} y={-264}>
				<PatinaButton name="btnBack" text="#6262#" size={[140, 56]} x={-398} />
				<NoteText text="#80165#" x={60} fontSize={22} color={colors.body} />
			</Frame>
		</Group>
	</ConfidantSearchPanel>
);
