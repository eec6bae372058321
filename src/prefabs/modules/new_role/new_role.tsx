/*
 * Builds the screen on which a new player picks a country, in three full-size layers under one
 * view. The opening with its verses is the layer that starts active; the map and the country panel
 * are built inactive. Countries are known by number as well as by name: 1 is shu, 2 is wu and 3 is
 * wei. The map's buttons carry these numbers, and the panel's picture lists are ordered by them.
 */
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Clip } from "#engine/Clip";
import { Cover } from "#engine/Cover";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton, RoundButton } from "#look/buttons";
import { fill } from "#look/places";
import { WIDEST } from "#look/scenery";
import { BodyText, SceneText, WindowTitle } from "#look/texts";
import { CountryArea } from "#modules/new_role/CountryArea";
import { CountryPanel } from "#modules/new_role/CountryPanel";
import { NewRoleView } from "#modules/new_role/NewRoleView";
import { RealmMap } from "#modules/new_role/RealmMap";
import { RoleAdviser } from "#modules/new_role/RoleAdviser";
import { RoleOpening } from "#modules/new_role/RoleOpening";
import { SpeechBubble } from "#modules/new_role/SpeechBubble";
import countryShow from "./country_show";

/**
 * Turns a bare picture name into its path, so art("map") gives ui/new_role/map.
 */
const art = (name: string) => `ui/new_role/${name}`;
/**
 * Takes the country's word, not its number. Inside Area the prop called name hides this function,
 * so it can't be called there.
 */
const name = (country: string) => `ui/guide/name_${country}`;
/**
 * Shared by the painted map and each land picture. They must stay the same size, or the lands no
 * longer lie over their places on the map.
 */
const MAP = [1100, 600] as const;

/**
 * Takes "with" out of the props so that a caller's components are added after fill. Were it left
 * in the spread, round_country's input blocker and fill could not both be kept. The empty default
 * serves callers that pass none.
 */
const WholeScreen = ({ with: more = [], children, ...props }: NodeProps) => (
	<Group {...props} with={[fill, ...more]}>
		{children}
	</Group>
);

/** A picture behind everything. */
const Ground = ({ picture }: { picture: string }) => (
	<Sprite
		path={art(picture)}
		size={WIDEST}
		with={[<Cover />, <InputBlocker />]}
	/>
);

/**
 * Country is taken out to build the path and isn't passed on; position and scale go through to the
 * effect.
 */
const Flag = ({ country, ...props }: NodeProps & { country: string }) => (
	<EffectNode loop path={art(`flag_${country}`)} {...props} />
);

interface AreaProps {
	/**
	 * Also picks the artwork land_ and flag_, so it has to be shu, wu or wei.
	 */
	name: string;
	/** What the button hands over: the country's number. */
	country: string;
	/** Middle and size of what can be touched. */
	x: number;
	y: number;
	size: readonly [number, number];
	/** Where the banner stands, so that it hides no city. */
	flag: readonly [number, number];
}

/**
 * The land picture is as large as the whole map but hangs under a small touch area, so it is moved
 * back by the area's own offset. For shu the area sits at -247, -112 and the picture at 247, 112,
 * which brings it to 0, 0 on the map. The flag gets no such correction: its 12, -62 counts from
 * the area's middle and comes out at -235, -174.
 */
const Area = ({ name, country, x, y, size, flag }: AreaProps) => (
	<CountryArea
		name={name}
		x={x}
		y={y}
		size={size}
		with={[<Button data={country} />]}
	>
		<Sprite name="land" path={art(`land_${name}`)} size={MAP} x={-x} y={-y} />
		<Flag name="flag" country={name} x={flag[0]} y={flag[1]} />
	</CountryArea>
);

/**
 * Portrait and name are left blank here. Five heads of 118 with four gaps of 8 take 622 of the 680
 * wide card.
 */
const Head = () => (
	<Button size={[118, 148]}>
		<Sprite name="head_icon" size={[112, 112]} y={16} />
		<Sprite name="frame" size={[118, 148]} />
		<SceneText name="name_txt" y={-51} fontSize={19} />
	</Button>
);

/** Points from a bubble to whoever speaks at its left. */
const ToSpeaker = ({ width }: { width: number }) => (
	<Frame frame="tooltip_pointer" angle={-90} x={-width / 2 - 5} />
);

/**
 * Starts with a fill of 0, so nothing shows until the fill is raised; it then appears from the top
 * down. The first verse stands rightmost, as columns of Chinese are read.
 */
const Verse = ({ number, x }: { number: number; x: number }) => (
	<Sprite
		path={art(`verse_${number}`)}
		size={[130, 470]}
		x={x}
		fillFrom="top"
		fill={0}
	/>
);

/**
 * Place 0 in the panel's three lists is blank so that each country's number is its index: 3 leads
 * to head_3, lord_3 and the name of wei. Keep that order, though the areas below are written shu,
 * wei, wu. The random button carries "0", which belongs to no country. Each ToSpeaker needs the
 * width of its bubble, since 640 puts the pointer at -325, just past the left edge.
 */
export default (
	<NewRoleView name="new_role" _nameDialog={countryShow}>
		<WholeScreen name="next_view" active={false}>
			<Ground picture="desk" />
			<RealmMap name="map_node">
				<Group name="map_bg" size={[MAP[0], 668]}>
					<Group name="silk" with={[<Clip />, fill]}>
						<Sprite path={art("map")} size={MAP} />
						<Sprite path={art("brocade")} size={[MAP[0], 34]} y={317} />
						<Sprite path={art("brocade")} size={[MAP[0], 34]} y={-317} />
					</Group>
					<Sprite
						path={art("rod")}
						size={[44, 720]}
						with={[<Align left={-22} />]}
					/>
					<Sprite
						path={art("rod")}
						size={[44, 720]}
						with={[<Align right={-22} />]}
					/>
					<Sprite name="title" path={art("board")} size={[380, 92]} y={315}>
						<WindowTitle text="三分天下" fontSize={40} spacing={10} y={4} />
					</Sprite>
				</Group>
				<Area
					name="shu"
					country="1"
					x={-247}
					y={-112}
					size={[280, 250]}
					flag={[12, -62]}
				/>
				<Area
					name="wei"
					country="3"
					x={-20}
					y={142}
					size={[640, 256]}
					flag={[-150, -40]}
				/>
				<Area
					name="wu"
					country="2"
					x={150}
					y={-135}
					size={[430, 280]}
					flag={[-90, -35]}
				/>
			</RealmMap>
			<Sprite
				name="yun_node"
				path={art("clouds")}
				size={[640, 260]}
				y={40}
				active={false}
			/>
			<RoleAdviser
				name="npc_node"
				anchor={[0, 0]}
				size={[420, 462]}
				with={[<Align bottom={0} />]}
			>
				<EffectNode
					name="teacher"
					path="images/Guide/guideTeacher"
					order="reverse"
					scale={1.05}
					x={210}
					y={231}
				/>
			</RoleAdviser>
			<SpeechBubble
				name="npc_say_node"
				isSlow
				fadeTime={0.3}
				size={[640, 104]}
				x={10}
				active={false}
				with={[<Frame frame="tooltip" />, <Align bottom={26} />]}
			>
				<ToSpeaker width={640} />
				<BodyText name="say" fontSize={24} />
			</SpeechBubble>
			<PatinaButton
				name="rand_cuntory"
				text="随机择国"
				active={false}
				with={[<Align bottom={34} middleX={0} />]}
				data="0"
			/>
		</WholeScreen>
		<WholeScreen name="round_country" active={false} with={[<InputBlocker />]}>
			<Group name="rand_cuntory_mc" active={false}>
				<Flag country="shu" x={-190} y={-60} scale={1.2} />
				<Flag country="wei" x={-40} y={-60} scale={1.2} />
				<Flag country="wu" x={110} y={-60} scale={1.2} />
			</Group>
			<CountryPanel
				name="country_select"
				_headFrames={["", art("head_1"), art("head_2"), art("head_3")]}
				_lords={["", art("lord_1"), art("lord_2"), art("lord_3")]}
				_names={["", name("shu"), name("wu"), name("wei")]}
				with={[fill]}
			>
				<Frame frame="dim" opacity={100} with={[fill]} />
				<Sprite
					name="zhugong"
					size={[560, 680]}
					with={[<Align bottom={0} />]}
				/>
				<Group name="general_list">
					<Frame frame="card" size={[680, 200]} />
					<Layout gap={8} align="center">
						<Head />
						<Head />
						<Head />
						<Head />
						<Head />
					</Layout>
				</Group>
				<SpeechBubble
					name="say_bg"
					size={[560, 90]}
					x={200}
					y={190}
					active={false}
					with={[<Frame frame="tooltip" />]}
				>
					<ToSpeaker width={560} />
					<BodyText name="say" />
				</SpeechBubble>
				<Sprite name="name" size={[236, 126]} x={200} y={302} />
				<GiltButton name="select" text="选择此国" x={200} y={-180} />
				<RoundButton
					name="close_btn"
					frame="round_back"
					with={[<Align top={24} left={28} />]}
				/>
			</CountryPanel>
		</WholeScreen>
		<RoleOpening name="first_view" with={[fill]}>
			<Ground picture="dusk" />
			<Group name="verses" x={330}>
				<Verse number={1} x={170} />
				<Verse number={2} x={0} />
				<Verse number={3} x={-170} />
			</Group>
		</RoleOpening>
	</NewRoleView>
);
