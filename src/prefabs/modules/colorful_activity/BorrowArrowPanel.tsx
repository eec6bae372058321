/*
 * Lays out a river scene in which the player picks one of three clouds to sail to, with facts and
 * buttons below. The scene holds the ship, the marks on the way to each cloud and the clouds
 * themselves, each with its archers, arrows and gain text. Much of it starts out of sight, as
 * inactive groups, transparent arrows or mist beyond the edge, ready for the scene to bring in.
 * The log opens over the right half of the river.
 */
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { Clip } from "#engine/Clip";
import { DataScrollList } from "#engine/DataScrollList";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton, RoundButton } from "#look/buttons";
import { SunkFact } from "#look/facts";
import { CheckBox } from "#look/fields";
import { ScrollBar } from "#look/lists";
import { FloatText } from "#look/marks";
import { Painting } from "#look/painting";
import { LEFT } from "#look/places";
import { SceneText, WindowTitle } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel } from "#look/windows";
import { Soldier } from "#modules/battle/army/Soldier";
import {
	BorrowArrowLogItem,
	BorrowArrowPanel,
} from "#modules/colorful_activity/BorrowArrowPanel";
import { BorrowArrowScene } from "#modules/colorful_activity/BorrowArrowScene";
import { CLOUD_ARROWS } from "#rules/boatRules";
import { Banner, PANEL } from "../activity/parts";

/**
 * The scene is 10 smaller each way and clips its content, which hides the mist waiting at x -740
 * and 740: a veil of 340 starts at 570, past the scene's edge at 525.
 */
const RIVER = [1060, 360] as const;
const RIVER_Y = -28;
/**
 * Positions from the middle of the scene. The index also forms the button's name, `cloud0` to
 * `cloud2`, and picks the entry of `CLOUD_ARROWS`, so reordering these moves the arrow counts
 * along the river.
 */
const CLOUDS = [
	[-350, 20],
	[-20, 80],
	[320, 64],
] as const;
/**
 * Where the ship lies and the marks start. The first mark towards the first cloud is at x 120 +
 * 0.42 * (-350 - 120) = -77.4 and y -92 + 0.42 * (20 + 92) = -44.96. Marks follow cloud by cloud,
 * four for each.
 */
const SHIP = [120, -92] as const;
/** Where marks lie on the way to a cloud, as shares of it. */
const MARKS = [0.42, 0.54, 0.66, 0.78];
/**
 * Places of the soldiers across a cloud; their group is inactive until needed.
 */
const ARCHERS = [-62, 0, 62];
/**
 * Places of the seven arrows across a cloud, 24 apart. They are turned by 180 degrees and start
 * with opacity 0.
 */
const VOLLEY = [-72, -48, -24, 0, 24, 48, 72];

/**
 * The text starts 7 from the left edge and wraps at 450, which leaves 13 at the right.
 */
const logRow = (
	<BorrowArrowLogItem size={[470, 66]}>
		<RichText
			name="text"
			fontSize={19}
			maxWidth={450}
			color={colors.body}
			x={-228}
			anchor={LEFT}
		/>
	</BorrowArrowLogItem>
);

/**
 * Wider than the three buttons to its left, as its text is longer; at x -136 it keeps their
 * spacing of 8.
 */
const small = [140, 46] as const;

/**
 * The log spans x 18 to 518 and so covers the third cloud, which is why it carries an input
 * blocker: a press on the log is not meant for the cloud beneath.
 */
export default (
	<BorrowArrowPanel name="BorrowArrowPanel" size={PANEL}>
		<Banner picture="ui/activity/banner_67" />
		<Painting path="ui/daily/river" size={RIVER} y={RIVER_Y} />
		<BorrowArrowScene
			name="scene"
			size={[1050, 350]}
			y={RIVER_Y}
			with={[<Clip />]}
		>
			<Group name="drifts">
				{[-60, 40].map((y) => (
					<Sprite
						path="ui/scenery/mist"
						size={[420, 240]}
						x={-740}
						y={y}
						opacity={90}
					/>
				))}
			</Group>
			<Group name="marks">
				{CLOUDS.flatMap(([x, y]) =>
					MARKS.map((share) => (
						<Sprite
							path="ui/daily/ripple"
							size={[34, 16]}
							x={SHIP[0] + share * (x - SHIP[0])}
							y={SHIP[1] + share * (y - SHIP[1])}
						/>
					)),
				)}
			</Group>
			<Sprite name="ship" size={[230, 170]} x={SHIP[0]} y={SHIP[1]} />
			<Group name="veils">
				{[-740, 740].map((x) => (
					<Sprite path="ui/scenery/mist" size={[340, 190]} x={x} />
				))}
			</Group>
			<Group name="clouds">
				{CLOUDS.map(([x, y], i) => (
					<Button name={`cloud${i}`} size={[280, 160]} x={x} y={y}>
						<Sprite name="mist" path="ui/scenery/mist" size={[280, 160]} />
						<Sprite name="marker" size={[100, 74]} opacity={160} />
						<Group name="archers" y={-34} active={false}>
							{ARCHERS.map((at) => (
								<Soldier x={at} scale={0.7} />
							))}
						</Group>
						<SceneText
							name="divined"
							text={`+${CLOUD_ARROWS[i]}`}
							fontSize={28}
							y={54}
						/>
						<Group name="volley">
							{VOLLEY.map((at) => (
								<Sprite
									path="ui/hunting/arrow"
									size={[12, 54]}
									x={at}
									angle={180}
									opacity={0}
								/>
							))}
						</Group>
						<FloatText name="gain" fontSize={40} />
					</Button>
				))}
			</Group>
		</BorrowArrowScene>
		<SceneText text="点击云雾出航" x={-506} y={-182} anchor={LEFT} />
		<Frame name="closed" frame="dim" size={[1054, 354]} y={RIVER_Y}>
			<WindowTitle text="出航已结束，仍可兑换" />
		</Frame>
		<Panel
			name="log"
			size={[500, 336]}
			x={268}
			y={RIVER_Y}
			active={false}
			with={[<InputBlocker />]}
		>
			<DataScrollList name="list" size={[494, 320]} row={logRow}>
				<ScrollBar />
			</DataScrollList>
			<EmptyState name="empty" text="新的出航会记在这里" />
		</Panel>
		<Layout name="facts" size={[1060, 44]} gap={8} y={-238}>
			<SunkFact name="level" title="草船" size={[270, 44]} />
			<SunkFact name="arrows" title="箭矢" size={[250, 44]} />
			<SunkFact name="points" title="积分" size={[230, 44]} />
			<SunkFact name="times" title="出航次数" size={[230, 44]} />
		</Layout>
		<RoundButton name="btnAddTimes" frame="round_plus" x={505} y={-238} />
		<PatinaButton
			name="btnNotice"
			text="规则"
			size={[100, 46]}
			x={-480}
			y={-298}
		/>
		<PatinaButton
			name="btnRank"
			text="排行"
			size={[100, 46]}
			x={-372}
			y={-298}
		/>
		<PatinaButton
			name="btnLog"
			text="日志"
			size={[100, 46]}
			x={-264}
			y={-298}
		/>
		<PatinaButton
			name="btnShop"
			text="积分兑换"
			size={small}
			x={-136}
			y={-298}
		/>
		<CheckBox name="skip" text="跳过动画" size={[140, 46]} x={70} y={-298} />
		<PatinaButton
			name="btnDivine"
			text="占卜"
			size={[140, 56]}
			x={242}
			y={-298}
		/>
		<GiltButton
			name="btnAuto"
			text="自动出航"
			size={[200, 56]}
			x={428}
			y={-298}
		/>
	</BorrowArrowPanel>
);
