/*
 * Assembles the controls that lie over the map: shared menu bars, the bars of this mode, a small
 * map and a row of medals. The bars are built as constants first and then placed in one body
 * group. The small map is the exception, handed over as the _mapBarPfb template instead of being a
 * child. The war bar starts inactive, so the first layout shows without it. Nodes are told apart
 * by name, and many names come from an index, which ties the order of the arrays to the rows.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { NameLabel } from "#core/common/NameLabel";
import { NewWorldCfg } from "#core/config/NewWorldCfg";
import { Countdown } from "#core/look/Countdown";
import { Frame } from "#core/look/Frame";
import { PICTURE_NOTCH } from "#core/look/frames";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Clip } from "#engine/Clip";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { Bar } from "#look/bars";
import { PatinaButton } from "#look/buttons";
import { CheckBox } from "#look/fields";
import { fill, LEFT, RIGHT } from "#look/places";
import { Clouds } from "#look/scenery";
import { NoteText, ValueText } from "#look/texts";
import { NewWorldLeftBar } from "#modules/new_world/NewWorldLeftBar";
import { NewWorldLeftTopBar } from "#modules/new_world/NewWorldLeftTopBar";
import { NewWorldMenuView } from "#modules/new_world/NewWorldMenuView";
import { SmallMapView } from "#modules/new_world/SmallMapView";
import leftBottomBar from "../menu/leftBottomBar";
import { TopBar } from "../menu/leftTopBar";
import { hudGround, MenuMedal } from "../menu/parts";
import rightTopBar from "../menu/right_top_bar_ui";
import rightBottomBar from "../menu/rightBottomBar";

/**
 * A caption's index gives its row the name item0 to item5, so moving an entry changes which row a
 * name refers to. The last row has an empty caption but keeps its value node.
 */
const CAPTIONS = ["#11090#", "#11091#", "#11092#", "#11093#", "#11094#", ""];
/**
 * Indexes of the rows whose value is a countdown. Their node is still called lb1, as in the plain
 * rows, so its kind depends on the row.
 */
const CLOCKS = [1, 5];
const left = { anchor: LEFT } as const;

/**
 * Index 0 is falsy, so the first row alone gets a Button and can be pressed. Captions and values
 * sit at -93 and 93, the two edges of a row 186 wide. Six rows of 32 take 192 and the padding adds
 * at most 28, so the medals at -240 start below the card. The handle's scale of -1 mirrors it
 * sideways.
 */
const leftBar = (
	<NewWorldLeftBar name="leftBar" with={[<Align left={8} top={176} />]}>
		<Layout
			name="layout"
			direction="column"
			hug="both"
			anchor={[0, 1]}
			padding={[14, 8, 14, 8]}
			with={[<Frame frame="card" />]}
		>
			{CAPTIONS.map((caption, i) => (
				<Group name={`item${i}`} size={[186, 32]} with={i ? [] : [<Button />]}>
					<NoteText
						name="lb0"
						text={caption}
						{...left}
						x={-93}
						color="#d9c193"
					/>
					{CLOCKS.includes(i) ? (
						<Countdown name="lb1" anchor={RIGHT} x={93} />
					) : (
						<ValueText name="lb1" fontSize={20} anchor={RIGHT} x={93} />
					)}
				</Group>
			))}
		</Layout>
		<Button name="btn" size={[64, 64]} x={228} y={-104}>
			<Frame name="sign" frame="handle" scale={[-1, 1]} />
		</Button>
		<Layout name="ways" hug="both" anchor={[0, 1]} y={-240}>
			<MenuMedal
				name="areaBtn"
				hue="green"
				sign="states"
				text="区域"
				face={62}
			/>
			<MenuMedal
				name="resourceBtn"
				hue="ochre"
				sign="mine"
				text="资源"
				face={62}
			/>
		</Layout>
	</NewWorldLeftBar>
);

const small = { size: [76, 36] } as const;
/**
 * Heights of the three lines in the war bar, 42 apart. The middle one is also the card's middle:
 * its top is at -8 and half of 136 is 68, giving -76.
 */
const ROWS = [-34, -76, -118] as const;

/**
 * The three captions take their line from their index, so their order must match the score, city
 * and crop nodes beside them. cropNode0 and cropNode1 share the third line and start at the same
 * x, so they are alternatives for one place. The children of cropNode0 set no y because the group
 * already stands at that height.
 */
const warBar = (
	<NewWorldLeftTopBar
		name="warLeftTopBar"
		active={false}
		with={[<Align left={0} top={0} />]}
	>
		<Frame frame="card" size={[600, 136]} anchor={[0, 1]} x={58} y={-8} />
		<Button name="playerIcon" size={[104, 104]} x={58} y={-56}>
			<Sprite name="icon" size={[82, 82]} round />
			<Frame frame="lord_ring" />
			<Sprite
				name="exp_bar"
				path="ui/common/lord_exp"
				size={[96, 96]}
				fillFrom="circle"
			/>
		</Button>
		<CountryFlag name="countrySp" x={131} y={ROWS[0]} />
		<NameLabel name="nameLb" room={120} {...left} x={152} y={ROWS[0]} />
		<NoteText name="levelLb" {...left} x={274} y={ROWS[0]} room={86} />
		<NoteText text="#11085#" {...left} x={116} y={ROWS[1]} />
		<Bar name="pg" metal="green" text="" size={[160, 24]} x={276} y={ROWS[1]} />
		<CheckBox name="tog" text="#1140#" size={[160, 44]} x={196} y={ROWS[2]} />
		{["#11083#", "#11084#", "#11086#"].map((text, i) => (
			<NoteText text={text} {...left} x={376} y={ROWS[i]} />
		))}
		<ValueText name="scoreLb" {...left} x={458} y={ROWS[0]} />
		<PatinaButton
			name="checkBtn"
			text="#5341#"
			{...small}
			x={606}
			y={ROWS[0]}
		/>
		<ValueText name="cityLb" {...left} x={458} y={ROWS[1]} />
		<PatinaButton name="goBtn" text="#11087#" {...small} x={606} y={ROWS[1]} />
		<Group name="cropNode0" y={ROWS[2]}>
			<ValueText name="name" {...left} x={458} />
			<PatinaButton name="gatherBtn" text="#11088#" {...small} x={606} />
		</Group>
		<NoteText name="cropNode1" text="#11174#" {...left} x={458} y={ROWS[2]} />
		<MenuMedal
			name="nizhanNode"
			hue="cinnabar"
			sign="flame"
			textName="lb"
			x={708}
			y={-56}
		/>
	</NewWorldLeftTopBar>
);

/**
 * The small map's size comes from the shared config; at scale 0.69 a frame of 288 by 218 covers
 * about 417 by 316 of it.
 */
const { SMALL_MAP_WIDTH, SMALL_MAP_HEIGHT } = NewWorldCfg;

/**
 * The clip lies on the scaled sprite, so its notch is divided by 0.69 to come out at PICTURE_NOTCH
 * on screen and match the frame; the scale and this divisor must change together. The flag is a
 * child of the map and shrinks with it, from 150 wide to 103.5.
 */
const mapBar = (
	<SmallMapView
		name="mapBar"
		size={[288, 218]}
		with={[
			<Frame frame="card" />,
			<InputBlocker />,
			<Align right={70} top={8} />,
		]}
	>
		<Sprite
			name="map"
			path="images/NewWorld/season_map"
			size={[SMALL_MAP_WIDTH, SMALL_MAP_HEIGHT]}
			scale={0.69}
			with={[<Clip notch={PICTURE_NOTCH / 0.69} />]}
		>
			<Frame name="flag" frame="cell_selected" size={[150, 86]} z={1000} />
		</Sprite>
		<Frame frame="picture_frame" size={[288, 218]} />
		<MenuMedal
			name="rank_btn"
			hue="purple"
			sign="ranking"
			text="排行"
			x={-186}
			y={62}
		/>
	</SmallMapView>
);

/**
 * Places a medal on the row 150 above the bottom edge. The offsets passed below go from 8 to 248
 * in steps of 80, so a further medal would follow at 328.
 */
const corner = (right: number) => [<Align right={right} bottom={150} />];

/**
 * The clouds stand outside the body and stay when the body is hidden. The eye toggle is inside it,
 * so switching off the whole body would take away the control that brings it back.
 */
export default (
	<NewWorldMenuView name="new_world_menu_ui" _mapBarPfb={mapBar}>
		<Group name="body">
			{hudGround}
			<TopBar hasTasks={false} />
			{warBar}
			{leftBar}
			{leftBottomBar}
			{rightBottomBar}
			<Group name="rightTopBar" with={[fill]}>
				{rightTopBar}
			</Group>
			<MenuMedal
				name="descBtn"
				hue="blue"
				sign="books"
				text="说明"
				with={corner(8)}
			/>
			<MenuMedal
				name="saveBtn"
				hue="green"
				sign="troops"
				text="存阵"
				with={corner(88)}
			/>
			<MenuMedal
				name="report_btn"
				hue="ochre"
				sign="scroll"
				text="战报"
				with={corner(168)}
			/>
			<MenuMedal
				name="retreat_btn"
				hue="cinnabar"
				sign="return"
				text="撤退"
				with={corner(248)}
			/>
			<Toggle
				name="eyeTog"
				isOn
				size={[64, 64]}
				with={[<Align right={2} top={0} />]}
			>
				<Frame frame="round" />
				<Sprite name="on" path="images/MenuIcon/hide" size={[28, 28]} />
				<Sprite name="off" path="images/MenuIcon/eyelashes" size={[28, 28]} />
			</Toggle>
		</Group>
		<Clouds />
	</NewWorldMenuView>
);
