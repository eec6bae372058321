/*
 * Lays out the pieces from which confidant screens are put together: cards and treasures for
 * lists, the level bar, a breathing figure, talk bubbles and the full-stage event panel. The
 * pieces wrap plain look nodes in components of the confidant module, which bring the behaviour,
 * while sizes, places and node names are set here. `cardRow` and the stage sizes go into the
 * search panel, and both bubbles are built through `TalkFrame`. The bubbles and the event panel
 * start inactive and must be switched on before they show. Positions count from the centre of the
 * parent, with y growing upwards.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { PortraitCell } from "#core/look/PortraitCell";
import { Seal } from "#core/look/Seal";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { notched } from "#look/painting";
import { fill, LEFT, RIGHT } from "#look/places";
import {
	BodyText,
	NoteText,
	SceneText,
	ValueText,
	WindowTitle,
} from "#look/texts";
import { ConfidantAniCtl } from "#modules/confidant/ConfidantAniCtl";
import { ConfidantAppearEventPanel } from "#modules/confidant/ConfidantAppearEventPanel";
import { CARD_STEP, ConfidantCard } from "#modules/confidant/ConfidantCard";
import { ConfidantTalkPanel } from "#modules/confidant/ConfidantTalkPanel";
import { ConfidantFmousItem } from "#modules/confidant/gifts/ConfidantFmousItem";
import { TreasureList } from "#modules/confidant/gifts/TreasureList";
import { DearBar } from "#modules/confidant/info/DearBar";

/** The painted part of a household screen, and the ground that fills it. */
export const STAGE = [1000, 660] as const;
/** What the picture's frame takes of it. */
const FRAME = 6;
/**
 * The area within the picture's frame, 994 by 654, so the frame takes 3 on each side. Things that
 * stand on its lower edge get y = (own height - 654) / 2: the wife in `EventPanel`, 616 high, sits
 * at -19, and the scrim of 300 at -177. A changed height must go into that sum too, or the thing
 * floats or sinks.
 */
export const INSIDE = [STAGE[0] - FRAME, STAGE[1] - FRAME] as const;
/**
 * Larger than `INSIDE` both ways, so a centred ground overhangs it by 90 left and right and by 3
 * above and below. An `EventPanel` wider than the stage is still filled up to a `width` of 1180,
 * since its scene is 6 narrower.
 */
export const GROUND = [1174, 660] as const;

/**
 * Twelve less than the step of the row, which leaves a gap of 12 between the portraits of
 * neighbouring cards.
 */
const CARD = [CARD_STEP - 12, 240] as const;

/**
 * One element serves as the row template of every list that spreads `cardRow`. The portrait
 * reaches from 150 down to -90 and the plate from -88 down to -150, with a seam of 2 where the
 * background shows; both fit the card's half height of 158. The `selected` frame and its seal
 * start hidden and are shown together, as the seal is its child.
 */
const card = (
	<ConfidantCard size={[CARD_STEP, 316]}>
		<GeneralPortrait name="portrait" size={CARD} y={30} />
		<Frame name="plate" frame="card" size={[CARD[0], 62]} y={-119}>
			<ValueText name="name" y={13} room={164} />
			<NoteText name="note" y={-15} />
		</Frame>
		<Frame
			name="selected"
			frame="cell_selected"
			size={[CARD[0] - 4, 296]}
			active={false}
		>
			<Seal text="迎" size={[48, 48]} x={-54} y={114} />
		</Frame>
	</ConfidantCard>
);

/** What a list needs to be a row of large cards. */
export const cardRow = {
	horizontal: true,
	vertical: false,
	row: card,
} as const;

/**
 * The icon leaves 8 free on each side of the cell. The seal spans -41 to -11 across and 11 to 41
 * up, so it sticks out 3 beyond the icon's upper left corner, and its `z` of 9 lifts it above its
 * siblings.
 */
const treasure = (
	<ConfidantFmousItem size={[92, 92]}>
		<ItemCell name="icon" size={[76, 76]} />
		<Seal name="isLike" text="喜" size={[30, 30]} x={-26} y={26} z={9} />
	</ConfidantFmousItem>
);

/** Treasures to choose from, each 92 square. */
export const Treasures = (props: NodeProps & Fields<RecyclingList>) => (
	<RecyclingList
		name="treasures"
		row={treasure}
		{...props}
		with={[<TreasureList />]}
	/>
);

/** The dear level and its bar, 460 wide. */
export const Dear = (props: NodeProps) => (
	<DearBar name="dear" {...props}>
		<SceneText name="level" x={-160} anchor={RIGHT} fontSize={24} />
		<Bar
			name="expProgressBar"
			metal="cinnabar"
			text=""
			size={[380, 24]}
			x={40}
		/>
		<Flash name="lvUpAni" x={-192} y={20} />
	</DearBar>
);

/** A beauty of the terrace, who breathes. */
export const Figure = (props: NodeProps) => (
	<ConfidantAniCtl name="beautySke" {...props}>
		<EffectNode name="figure" />
	</ConfidantAniCtl>
);

/**
 * Readonly, so that tuples declared `as const` can be passed without a copy.
 */
type Size = readonly [width: number, height: number];

/**
 * Common shell of both bubbles. `active` and `size` stand before the spread, so a caller may
 * override the hidden start, but `with` stands after it, so the tooltip frame and the button that
 * makes the whole bubble clickable stay whatever is passed. The hint wraps 30 short of each side:
 * at 560 in a bubble 620 wide, at 154 in one 214 wide. It is a sibling of the `talk` group that
 * callers pass as children, so either can be hidden without the other.
 */
const TalkFrame = ({
	children,
	size,
	...props
}: NodeProps & { size: Size }) => (
	<ConfidantTalkPanel
		active={false}
		size={size}
		{...props}
		with={[<Frame frame="tooltip" />, <Button />]}
	>
		{children}
		<RichText
			name="hint"
			fontSize={24}
			color={colors.title}
			maxWidth={size[0] - 60}
		/>
		<Frame
			frame="plate_arrow"
			angle={180}
			scale={0.7}
			with={[<Align right={14} bottom={10} />]}
		/>
	</ConfidantTalkPanel>
);

/** The talk bubble; hidden until somebody speaks. */
export const Bubble = ({
	size = [620, 147],
	...props
}: NodeProps & { size?: Size }) => (
	<TalkFrame name="bubble" size={size} {...props}>
		<Group name="talk" with={[fill]}>
			<PortraitCell name="icon" size={[112, 112]} x={74 - size[0] / 2} />
			<ValueText
				name="name"
				fontSize={24}
				anchor={LEFT}
				with={[<Align left={148} top={16} />]}
			/>
			<BodyText
				name="words"
				size={[size[0] - 180, 30]}
				overflow="grow"
				align="left"
				with={[<Align left={148} top={54} />]}
			/>
		</Group>
	</TalkFrame>
);

/** The bubble of her whose figure stands on the stage: between the buttons and her arm. */
export const OwnBubble = () => (
	<TalkFrame name="ownBubble" size={[214, 147]} x={-378} y={-36}>
		<Group name="talk" with={[fill]}>
			<PortraitCell
				name="icon"
				size={[44, 44]}
				with={[<Align left={16} top={12} />]}
			/>
			<ValueText
				name="name"
				anchor={LEFT}
				with={[<Align left={70} top={19} />]}
			/>
			<BodyText
				name="words"
				size={[182, 30]}
				overflow="grow"
				align="left"
				with={[<Align left={16} top={64} />]}
			/>
		</Group>
	</TalkFrame>
);

/** The texts of a great day stand left of the wife. */
const beside = (y: number) => ({ x: -470, y });

/** Wedding, pregnancy and birth, over the whole stage. */
export const EventPanel = ({
	width = STAGE[0],
	...props
}: NodeProps & { width?: number }) => (
	<ConfidantAppearEventPanel
		name="event"
		size={[width, STAGE[1]]}
		active={false}
		{...props}
		with={[<Button />]}
	>
		<Group name="scene" size={[width - FRAME, INSIDE[1]]} with={[notched]}>
			<Sprite name="picture" size={GROUND} />
			<Sprite name="wife" size={[462, 616]} y={(616 - INSIDE[1]) / 2} />
			<Frame
				frame="scrim_bottom"
				size={[width - FRAME, 300]}
				y={150 - INSIDE[1] / 2}
			/>
			<Frame
				frame="scrim_bottom"
				size={[width - FRAME, 190]}
				y={95 - INSIDE[1] / 2}
			/>
		</Group>
		<Frame frame="picture_frame" size={[width, STAGE[1]]} />
		<WindowTitle name="title" fontSize={44} anchor={LEFT} {...beside(-234)} />
		<SceneText name="line" fontSize={22} anchor={LEFT} {...beside(-274)} />
		<NoteText text="点击继续" anchor={LEFT} {...beside(-304)} />
	</ConfidantAppearEventPanel>
);
