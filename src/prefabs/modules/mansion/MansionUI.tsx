/*
 * Builds the mansion: a painted estate with grazing horses, four buildings and the controls around
 * them. Horses, buildings and locks are children of the painting, so they keep their places on it
 * when `Cover` fits it to the screen. The controls are siblings of the painting and hold to the
 * screen's edges instead. Each building has a `Building` button and a `Lock` sign at the same
 * coordinates, so that one can replace the other. The root blocks input from reaching what lies
 * beneath.
 */
import { ClearOfNotch } from "#core/look/ClearOfNotch";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Cover } from "#engine/Cover";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { RoundButton } from "#look/buttons";
import { PartTitle, SceneText, WindowTitle } from "#look/texts";
import { Medal } from "#look/things";
import { GrazingHorse, type Playlist } from "#modules/mansion/GrazingHorse";
import { MansionUI } from "#modules/mansion/MansionUI";
import { Bubble } from "../confidant/parts";

/**
 * Names are paired with animation codes by position, so both lists must keep the same order. The
 * playlists below use only these names.
 */
const [GRAZE, LOOK_UP, STAND, SWISH, BOW] = [
	"cc",
	"tt",
	"dj",
	"sw",
	"dt",
] as const;

// biome-ignore format: a horse a line
const HORSES: readonly (readonly [breed: number, x: number, y: number, side: number, Playlist])[] = [
	[1, -492, -130, 1, [[2, GRAZE], [1, LOOK_UP], [2, STAND], [1, SWISH], [3, STAND], [1, BOW]]],
	[1, -222, -150, -1, [[2, STAND], [1, SWISH], [2, STAND], [1, BOW], [1, GRAZE], [1, LOOK_UP]]],
	[2, -350, -202, 1, [[1, GRAZE], [1, LOOK_UP], [4, STAND], [1, SWISH], [2, STAND], [1, SWISH], [1, BOW]]],
	[2, -530, -225, 1, [[4, STAND], [1, SWISH], [2, STAND], [1, SWISH]]],
	[2, -250, -255, -1, [[1, STAND], [1, SWISH], [2, STAND], [1, BOW], [3, GRAZE], [1, LOOK_UP]]],
	[3, -410, -285, 1, [[4, STAND], [1, SWISH], [2, STAND], [1, BOW], [3, GRAZE], [1, LOOK_UP]]],
];

/** Where a building's name stands: before the corner of its platform. */
const NAME = { x: 36, y: -88 } as const;

/** The area of a building on the painting, with its name; it lies on the middle of the ground. */
const Building = ({
	text,
	children,
	...props
}: NodeProps & { text: string }) => (
	<Button size={[270, 230]} {...props}>
		<Frame name="plate" frame="card" size={[136, 46]} {...NAME}>
			<PartTitle text={text} fontSize={28} />
			{children}
		</Frame>
	</Button>
);

/** Tells when the building at this place opens, where its name will stand. */
const Lock = ({
	text,
	until = "",
	x = 0,
	y = 0,
	...props
}: NodeProps & { text: string; until?: string }) => (
	<Frame
		frame="card_quiet"
		size={[160, 68]}
		x={x + NAME.x}
		y={y + NAME.y}
		{...props}
	>
		<PartTitle text={text} fontSize={24} color={colors.quiet} y={14} />
		<Sprite path="images/MenuIcon/locked" size={[22, 22]} x={-56} y={-15} />
		<SceneText name="until" text={until} fontSize={18} x={12} y={-15} />
	</Frame>
);

/**
 * The horses are listed from the highest y to the lowest, -130 to -285, so a nearer horse is drawn
 * over one farther off; a new horse belongs at its place in that order. A side of -1 mirrors the
 * horse through its x scale, and breed 2 becomes `xtmj2`. When a building moves, its lock must get
 * the same x and y: both signs add the same offset, so the stable's plate and lock stand at -354,
 * -88. The wife's and school's nodes start hidden, both button and lock, while the other two pairs
 * start visible.
 */
export default (
	<MansionUI name="MansionUI" with={[<InputBlocker />]}>
		<Sprite
			name="mainBg"
			path="images/modules/mansion/estate"
			size={[1334, 750]}
			with={[<Cover />]}
		>
			{HORSES.map(([breed, x, y, side, playlist], i) => (
				<GrazingHorse
					name={`horse${i + 1}`}
					breed={`xtmj${breed}`}
					playlist={playlist}
					x={x}
					y={y}
					scale={[side, 1]}
				/>
			))}
			<Building name="btnHorse" text="马厩" x={-390}>
				<RedPoint name="redPoint" x={64} y={19} />
			</Building>
			<Lock name="horseLock" text="马厩" x={-390} />
			<Building name="btnWife" text="内宅" y={50} active={false} />
			<Lock
				name="wifeLock"
				text="内宅"
				until="成婚后开放"
				y={50}
				active={false}
			/>
			<Building name="btnConfidant" text="红颜阁" x={370} y={10} />
			<Lock name="confidantLock" text="红颜阁" x={370} y={10} />
			<Building
				name="btnSchool"
				text="#3337#"
				x={380}
				y={-220}
				active={false}
			/>
			<Lock
				name="schoolLock"
				text="#3337#"
				until="得子后开放"
				x={380}
				y={-220}
				active={false}
			/>
		</Sprite>
		<Frame
			frame="scrim_top"
			size={[8, 120]}
			with={[<Align left={0} right={0} top={0} />]}
		/>
		<RoundButton
			name="btnBack"
			frame="round_back"
			with={[<Align left={18} top={8} />, <ClearOfNotch />]}
		/>
		<WindowTitle
			text="府邸"
			with={[<Align left={80} top={8} />, <ClearOfNotch />]}
		/>
		<Group
			size={[150, 58]}
			with={[<Align right={20} top={12} />, <ClearOfNotch />]}
		>
			<Medal
				name="btnChat"
				hue="blue"
				picture="images/MenuIcon/chat"
				text="聊天"
				size={[58, 58]}
				x={-42}
			/>
			<Medal
				name="btnDesc"
				hue="ochre"
				picture="images/MenuIcon/scroll"
				text="说明"
				size={[58, 58]}
				x={42}
			/>
		</Group>
		<Bubble x={160} y={60} />
	</MansionUI>
);
