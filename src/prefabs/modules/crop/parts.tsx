/*
 * Holds what the guild's tabs share: the board with flag, name and facts, the frame of an
 * information tab, and the technology card in a small and a large form. `guildInfo` puts a
 * landscape on the left and a board such as `guildBoard` or `affairsBoard` on the right. `Board`
 * lays out its own declaration and notice unless children are given, which then replace both.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { NameLabel } from "#core/common/NameLabel";
import type { Element, NodeProps } from "#engine/jsx-runtime";
import { RecyclingList } from "#engine/RecyclingList";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { GiltButton } from "#look/buttons";
import { Column, Fact } from "#look/facts";
import { ScrollBar } from "#look/lists";
import { Landscape } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import { ListText, NoteText, PartTitle, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, SectionTitle, TabBody, Well } from "#look/windows";
import { CropDetailView } from "#modules/crop/CropDetailView";
import { CropInfoView } from "#modules/crop/CropInfoView";
import { CropTechCard } from "#modules/crop/CropTechCard";

/**
 * Width of what stands on the board, leaving 24 on each side of its 420.
 */
const WIDTH = 372;

/**
 * Titles of the facts by node name. `Board` accepts just these keys, uses the key as the name of
 * the `Fact` and shows them in the order of its `facts` prop, not in the order given here. A new
 * fact needs its entry here first.
 */
const FACTS = {
	leader: "军团长",
	level: "军团等级",
	members: "团员人数",
	post: "我的职位",
	contribution: "我的贡献",
	coin: "今日捐银",
	gold: "今日捐元宝",
} as const;

/** A text under its title; `y` is the title's place. */
const titled = ({
	name,
	title,
	y,
	height,
}: {
	/**
	 * Goes to the text alone; the title and the well stay unnamed.
	 */
	name: string;
	title: string;
	y: number;
	/**
	 * Height of the well without the title. With y = -2 and height 84 the well is centred at -66
	 * and spans -24 to -108, 5 below the title, which is 34 high. The text is 12 lower than the
	 * well and clipped, so longer writing is cut off instead of running into the next title at
	 * -136.
	 */
	height: number;
}) => [
	<SectionTitle title={title} size={[WIDTH, 34]} y={y} />,
	<Well size={[WIDTH, height]} y={y - 22 - height / 2} />,
	<ListText
		name={name}
		size={[WIDTH - 28, height - 12]}
		overflow="clip"
		y={y - 22 - height / 2}
	/>,
];

/** The guild's board, as high as a tab. */
export const Board = ({
	facts = ["leader", "level", "members", "post", "contribution"],
	children = [
		titled({ name: "declare", title: "宣言", y: -2, height: 84 }),
		titled({ name: "board", title: "公告", y: -136, height: 120 }),
	],
	...props
}: NodeProps & { facts?: readonly (keyof typeof FACTS)[] }) => (
	<Panel size={[420, 602]} {...props} with={[<CropDetailView />]}>
		<CountryFlag name="flag" size={[44, 44]} x={-164} y={258} />
		<NameLabel
			name="name"
			font="title"
			fontSize={34}
			anchor={LEFT}
			x={-130}
			y={258}
			room={310}
		/>
		<Column name="facts" y={218}>
			{facts.map((fact) => (
				<Fact name={fact} title={FACTS[fact]} width={WIDTH} />
			))}
		</Column>
		{children}
	</Panel>
);

/**
 * Small form of `TechCard`, under the same component and with the same names for icon, name, level
 * and progress, but without `desc` and `gain`. The bar's right end, 36 + 150 = 186, meets the
 * level's right edge and that of the row.
 */
const tech = (
	<CropTechCard size={[WIDTH, 64]}>
		<Sprite name="icon" size={[56, 56]} x={-156} />
		<ListText name="name" anchor={LEFT} x={-114} y={14} />
		<ValueText name="level" fontSize={20} anchor={RIGHT} x={186} y={14} />
		<Bar name="progress" text="" size={[300, 22]} x={36} y={-17} />
	</CropTechCard>
);

/** How far the guild has come. */
export const guildBoard = (
	<Board name="board" x={445} facts={["leader", "level", "members"]}>
		<SectionTitle title="团技" size={[WIDTH, 34]} y={76} />
		<RecyclingList
			name="techs"
			size={[WIDTH + 24, 262]}
			gap={2}
			y={-78}
			row={tech}
		>
			<ScrollBar />
		</RecyclingList>
		<GiltButton name="btn_battle" text="团战" y={-250} />
	</Board>
);

/** What the guild asks of the role, and what the role has given. */
export const affairsBoard = (
	<Board name="board" x={445} facts={["post", "contribution", "coin", "gold"]}>
		{titled({ name: "board", title: "公告", y: 40, height: 190 })}
		<GiltButton name="btn_donate" text="捐献" y={-246} />
	</Board>
);

/**
 * The frame of an information tab. `board` is expected to bring its own place: it must be 420 wide
 * at x = 445 to coincide with the `none` panel, which starts hidden and tells a role without a
 * guild so. The landscape ends at x = 225, 10 before them. `seat` names a picture under
 * `images/Place`, and `writing` goes inside the landscape, so it moves with it; left out, nothing
 * is added.
 */
export const guildInfo = (
	name: string,
	picture: string,
	seat: string,
	board: Element,
	writing?: Element,
) => (
	<CropInfoView name={name}>
		<TabBody>
			<Landscape name="seat" path={picture} size={[880, 602]} x={-215}>
				<Sprite path={`images/Place/${seat}`} scale={1.05} y={-104} />
				{writing}
			</Landscape>
			{board}
			<Panel name="none" size={[420, 602]} x={445} active={false}>
				<EmptyState text="您尚未加入军团" picture="images/MenuIcon/legion" />
			</Panel>
		</TabBody>
	</CropInfoView>
);

/** 560 wide. */
export const TechCard = (props: NodeProps) => (
	<CropTechCard name="card" size={[560, 116]} {...props}>
		<Sprite name="icon" size={[98, 98]} x={-231} />
		<PartTitle name="name" anchor={LEFT} x={-166} y={36} />
		<ValueText name="level" anchor={RIGHT} x={280} y={36} />
		<NoteText name="desc" anchor={LEFT} x={-166} y={2} room={366} />
		<ValueText name="gain" fontSize={20} anchor={RIGHT} x={280} y={2} />
		<Bar name="progress" text="" size={[446, 24]} x={57} y={-34} />
	</CropTechCard>
);
