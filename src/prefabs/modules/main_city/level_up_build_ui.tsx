/*
 * Builds the window for upgrading a building. The left half shows the picture with up to six
 * function buttons on it; the right column holds the description, the step from one level to the
 * next, and a lower block. That block has three variants in the same place: detailed conditions,
 * basic conditions and gains. The upgrade button and its price come after the window, so they lie
 * over it.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { Children } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { LongPress } from "#engine/LongPress";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Arrow } from "#look/marks";
import { notched } from "#look/painting";
import { LEFT } from "#look/places";
import { ListText, NoteText, SceneText, ValueText } from "#look/texts";
import { PopupWindow, SectionTitle, Well } from "#look/windows";
import { BuildingFunctions } from "#modules/main_city/BuildingFunctions";
import { BuildLevelUpView } from "#modules/main_city/BuildLevelUpView";
import { LevelConditions } from "#modules/main_city/LevelConditions";

/**
 * Centred on x -222, the picture spans -422 to -22, which leaves 38 to the edge of the 920 wide
 * window.
 */
const PICTURE = [400, 400] as const;
/** Width and middle of the column beside the picture. */
const WIDTH = 420;
/**
 * With a width of 420 the column spans 2 to 422, again 38 from the window's edge and 24 from the
 * picture.
 */
const X = 212;
/**
 * Counts from the column's own middle. Nodes placed directly in the window must add `X`, as `desc`
 * does: 212 - 210 = 2.
 */
const EDGE = -WIDTH / 2;

/**
 * One condition with its check box. The tick lies exactly over the empty box, so showing or hiding
 * the tick alone switches the state.
 */
const Condition = ({
	name,
	tick = "tick",
	room = 370,
	children,
}: {
	name: string;
	/**
	 * The node name of the tick. It differs between the lists, so it has to stay in step with the
	 * code that looks it up.
	 */
	tick?: string;
	/**
	 * The text starts at -174, so 370 ends at 196, inside the column's edge at 210. A row with a
	 * button needs less: 286 ends at 112, and the 88 wide button at x 166 begins at 122.
	 */
	room?: number;
	children?: Children;
}) => (
	<Group name={name} size={[WIDTH, 42]}>
		<Frame frame="check" size={[26, 26]} x={EDGE + 14} />
		<Frame name={tick} frame="check_on" size={[26, 26]} x={EDGE + 14} />
		<ListText name="text" room={room} anchor={LEFT} x={EDGE + 36} />
		{children}
	</Group>
);

/**
 * The title and rows are shared by both lists, so they stay in line when one replaces the other.
 * Two rows of 42 fill the height of 84; a third would need more room.
 */
const conditionList = (rows: Children) => [
	<SectionTitle title="#18008#" size={[WIDTH, 34]} y={42} />,
	<Layout name="rows" direction="column" size={[WIDTH, 84]} y={-18}>
		{rows}
	</Layout>,
];

/**
 * `conditions`, `basics` and `gains` overlap around y -40, so only one of them can be readable at
 * a time. Six function buttons of 66 take 396 of the picture's 400, which leaves no room for a
 * seventh.
 */
export default (
	<BuildLevelUpView name="level_up_build_ui">
		<PopupWindow size={[920, 520]}>
			<Group name="stage" size={PICTURE} x={-222} y={-24}>
				<Sprite name="picture" with={[notched]} />
				<Frame frame="scrim_bottom" size={[388, 130]} y={-129} />
				<Frame frame="picture_frame" size={PICTURE} />
				<PatinaButton
					name="time_open_btn"
					size={[116, 40]}
					text="#50924#"
					x={128}
					y={166}
					active={false}
				/>
			</Group>
			<Layout
				name="functions"
				size={[PICTURE[0], 96]}
				x={-222}
				y={-166}
				align="center"
				with={[<BuildingFunctions />]}
			>
				{[1, 2, 3, 4, 5, 6].map((place) => (
					<Button name={`func_btn_${place}`} size={[66, 96]}>
						<Sprite name="picture" size={[62, 62]} y={12} />
						<SceneText name="text" fontSize={18} room={78} y={-32} />
					</Button>
				))}
			</Layout>

			<RichText
				name="desc"
				anchor={[0, 1]}
				x={X + EDGE}
				y={178}
				fontSize={20}
				maxWidth={WIDTH}
			/>
			<Well name="growth" size={[WIDTH, 84]} x={X} y={70}>
				<Layout name="levels" hug="both" gap={16} y={14}>
					<ValueText name="level" fontSize={28} />
					<Arrow />
					<ValueText name="next" fontSize={28} color={colors.gain} />
				</Layout>
				<NoteText name="time" y={-22} />
			</Well>
			<LevelConditions name="conditions" x={X} y={-40} active={false}>
				{conditionList([
					<Condition name="campaign" tick="check_task_icon" room={286}>
						<PatinaButton
							name="to_campaign_btn"
							size={[88, 40]}
							text="#18137#"
							x={166}
						/>
					</Condition>,
					<Condition name="building" tick="check_mark_icon" />,
				])}
			</LevelConditions>
			<Group name="basics" x={X} y={-40}>
				{conditionList([<Condition name="city" />, <Condition name="queue" />])}
			</Group>
			<Well name="gains" size={[WIDTH, 116]} x={X} y={-38}>
				<RichText
					name="desc2"
					anchor={LEFT}
					x={EDGE + 18}
					fontSize={20}
					color={colors.quiet}
					lineHeight={32}
					maxWidth={WIDTH - 36}
				/>
			</Well>
		</PopupWindow>
		<GiltButton
			name="level_up_btn"
			text="#2#"
			size={[240, 60]}
			x={X}
			y={-192}
			with={[<LongPress />]}
		>
			<GoodsLine name="price" explains={false} y={54} />
		</GiltButton>
	</BuildLevelUpView>
);
