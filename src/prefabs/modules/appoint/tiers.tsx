/*
 * Builds the three tiers of appointing from one frame, which holds the title, help, preview and
 * the buttons for one and ten draws. A tier passes its own middle part as children and attaches
 * its own component through with, placed after the spread props so that a caller can't replace it.
 * Several places hold two nodes at once, such as cost and free in a draw, and these are
 * alternatives. The explanation comes last in the frame, covers the wish stand exactly and starts
 * inactive.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsLine } from "#core/common/GoodsLine";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Bar } from "#look/bars";
import { HelpButton, PatinaButton, RoundButton } from "#look/buttons";
import { Stand, type StandProps } from "#look/facts";
import { LEFT } from "#look/places";
import { NoteText, PartTitle, ValueText } from "#look/texts";
import { Panel } from "#look/windows";
import { AppointFinal } from "#modules/appoint/AppointFinal";
import { AppointGold } from "#modules/appoint/AppointGold";
import { AppointSilver } from "#modules/appoint/AppointSilver";

/**
 * Leaves 16 on both sides of the 430 wide panel.
 */
const WIDTH = 398;
/**
 * Used for the stand and for the explanation that covers it, so the two can't drift apart.
 */
const STAND = [WIDTH, 200] as const;
/**
 * Counts from the stand's centre, not the panel's: with the stand at 118 the box lies at 138 in
 * the panel.
 */
const BOX_Y = 20;
/**
 * Counts from the panel's centre. The silver tier, which has no luck bar, puts a note in this row
 * instead.
 */
const LUCK_Y = -6;
/**
 * Lies between the preview, which ends at -112, and the costs at -174.
 */
const COUNTS_Y = -132;

/**
 * The children come after the box, and their positions count from the stand, so buttons set beside
 * the box use BOX_Y as well.
 */
const Wish = ({ cloth, children }: Pick<StandProps, "cloth" | "children">) => (
	<Stand cloth={cloth} size={STAND} y={118}>
		<ItemCell name="box" size={[110, 110]} y={BOX_Y} />
		<ValueText name="wish" fontSize={24} outline={3} room={340} y={-66} />
		<Flash name="flash" y={BOX_Y} />
		{children}
	</Stand>
);

const WishButton = () => (
	<PatinaButton name="sup" text="许愿" size={[88, 44]} x={132} y={BOX_Y} />
);

/**
 * The caption starts at -199 and the bar spans -123 to 199, so both ends meet the edges of the
 * stand above, and the caption has 76 of room.
 */
const Luck = () => (
	<Group name="luck" y={LUCK_Y}>
		<NoteText text="幸运值" fontSize={20} anchor={LEFT} x={-WIDTH / 2} />
		<Bar name="bar" text="" size={[322, 24]} x={38} />
	</Group>
);

/**
 * The buttons are 186 wide and stand at -105 and 105, which leaves 24 between them and keeps both
 * inside WIDTH.
 */
const Draw = ({ text, ...props }: NodeProps & { text: string }) => (
	<Group y={-226} {...props}>
		<GoodsLine name="cost" explains={false} fontSize={20} y={52} />
		<ValueText name="free" color={colors.gain} y={52} />
		<PatinaButton name="button" text={text} size={[186, 58]} />
	</Group>
);

/**
 * The props come last, so the final tier can set two counts side by side by giving each an x.
 */
const Count = (props: NodeProps) => (
	<RichText fontSize={20} color={colors.quiet} y={COUNTS_Y} {...props} />
);

/**
 * Four preview cells take 4 * 84 + 3 * 20 = 396 of WIDTH, so a fifth wouldn't fit. They are named
 * "0" to "3", so they can be found by index.
 */
const Tier = ({
	title,
	notice,
	children,
	...props
}: NodeProps & { title: string; notice: string }) => (
	<Panel size={[430, 542]} y={30} {...props}>
		<PartTitle text={title} fontSize={30} y={244} />
		<HelpButton name="btn_notice" size={[38, 38]} x={180} y={244} />
		{children}
		<Layout name="preview" hug="both" gap={20} y={-70}>
			{[0, 1, 2, 3].map((i) => (
				<GoodsItem name={String(i)} size={[84, 84]} />
			))}
		</Layout>
		<Draw name="one" text="委任一次" x={-105} />
		<Draw name="ten" text="委任十次" x={105} />
		<Button
			name="notice"
			size={STAND}
			y={118}
			active={false}
			with={[<Frame frame="tooltip" />]}
		>
			<RichText
				text={notice}
				fontSize={20}
				color={colors.body}
				maxWidth={WIDTH - 48}
			/>
		</Button>
	</Panel>
);

/**
 * Here the wish is changed by stepping left and right, so there are arrows in place of a wish
 * button.
 */
export const Silver = (props: NodeProps) => (
	<Tier
		name="appoint_silver"
		title="银币委任"
		notice="花费银币委任部下寻访，可获得橙玉与低阶宝石。用箭头切换想要的宝石种类。"
		{...props}
		with={[<AppointSilver />]}
	>
		<Wish cloth="silver">
			<RoundButton name="left" frame="round_back" x={-120} y={BOX_Y} />
			<RoundButton name="right" frame="round_next" x={120} y={BOX_Y} />
		</Wish>
		<NoteText text="可能获得" fontSize={20} y={LUCK_Y} />
		<Count name="free" />
	</Tier>
);

export const Gold = (props: NodeProps) => (
	<Tier
		name="appoint_gold"
		title="元宝委任"
		notice="花费元宝委任部下寻访，可获得橙玉与高阶宝石。幸运值满时，必得心愿宝石。"
		{...props}
		with={[<AppointGold />]}
	>
		<Wish cloth="gold">
			<WishButton />
		</Wish>
		<Luck />
		<Count name="free" />
	</Tier>
);

/**
 * The plain text named closed repeats the wish button's words on the same spot, and the gate line
 * lies where the wish's name goes, so this tier can also be shown locked.
 */
export const Final = (props: NodeProps) => (
	<Tier
		name="appoint_final"
		title="终极委任"
		notice="优先消耗终极委任令，可获得橙玉、将魂与专武图纸。幸运值满时，必得心愿专属武器的图纸。"
		{...props}
		with={[<AppointFinal />]}
	>
		<Wish cloth="final">
			<WishButton />
			<NoteText name="closed" text="许愿" fontSize={20} x={132} y={BOX_Y} />
			<RichText name="gate" fontSize={22} color={colors.title} y={-66} />
		</Wish>
		<Luck />
		<Count name="free" x={-105} />
		<Count name="left" x={105} />
	</Tier>
);
