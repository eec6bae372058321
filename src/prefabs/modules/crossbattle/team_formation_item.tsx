/*
 * Lays out the window for arranging troops before a battle: two mirrored grids of nine slots, with
 * the formation's name, the hints and the buttons between them.
 */
import { colors } from "#core/look/colors";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { GiltButton, PatinaButton } from "#look/buttons";
import { ListText, PartTitle } from "#look/texts";
import { TipsBox } from "#look/tips";
import { PopupWindow } from "#look/windows";
import { TeamFormation } from "#modules/crossbattle/TeamFormation";
import { fileOf, rowOf } from "#rules/battleRules";
import { FormationSlot } from "../competition/formation_item";

/**
 * Slot numbers, which rowOf and fileOf turn into grid places. Row 0 lands at 112 in the left grid
 * and at -112 in the right one, so both fronts face the middle.
 */
const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9];
/**
 * Shrinks the slots alone; the distance between them is set by STEP.
 */
const SCALE = 0.86;
/** From one slot to the next. */
const STEP = { x: 112, y: 114 } as const;

/** A grid whose front looks at the other one; `side` is -1 at the left. */
const Grid = ({ name, side }: { name: string; side: 1 | -1 }) => (
	<Group name={name} x={side * 352} y={-8}>
		{SLOTS.map((slot) => (
			<FormationSlot
				alwaysShowBg
				scale={SCALE}
				x={side * (rowOf(slot) - 1) * STEP.x}
				y={(1 - fileOf(slot)) * STEP.y}
			/>
		))}
	</Group>
);

/**
 * The box has no height of its own because the text grows with its lines. It starts hidden, and z
 * lifts it over its neighbours.
 */
const Hint = ({ name }: { name: string }) => (
	<TipsBox name={name} size={[320, 0]} y={16} z={1} active={false}>
		<ListText name="text" size={[280, 0]} overflow="grow" align="left" />
	</TipsBox>
);

/**
 * The fight and inspire buttons share one spot, so one at a time may show.
 */
export default (
	<TeamFormation name="team_formation_item" y={46}>
		<PopupWindow title="布阵" size={[1100, 520]}>
			<PartTitle name="left_team_name" x={-352} y={182} />
			<PartTitle name="right_team_name" x={352} y={182} />
			<Grid name="left_formation_parent" side={-1} />
			<Grid name="right_formation_parent" side={1} />
			<Layout hug="both" gap={16} y={110}>
				<PatinaButton name="enemy" text="敌情" size={[120, 48]} />
				<PatinaButton name="drop" text="掉落" size={[120, 48]} />
			</Layout>
			<ListText name="formation" y={36} size={[300, 56]} align="center" />
			<RichText
				name="inspire_tip"
				fontSize={18}
				maxWidth={356}
				color={colors.body}
				y={-44}
			/>
			<PatinaButton name="quick_on" text="一键上阵" y={-104} />
			<GiltButton name="fight" text="开战" y={-170} />
			<GiltButton name="inspire" text="鼓舞" y={-170} />
			<Hint name="enemy_tip" />
			<Hint name="drop_tip" />
		</PopupWindow>
	</TeamFormation>
);
