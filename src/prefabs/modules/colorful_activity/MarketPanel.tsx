/*
 * Lays out a market with pages of goods and two buttons to turn them. The page and the card are
 * handed to `MarketPanel` as props, and the page view itself starts empty, so the panel builds the
 * pages from these two patterns. The tip box for contents starts inactive.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { Layout } from "#engine/Layout";
import { PageView } from "#engine/PageView";
import { RichText } from "#engine/RichText";
import { GiltButton, RoundButton } from "#look/buttons";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { TipsBox } from "#look/tips";
import { Panel } from "#look/windows";
import { MarketItem } from "#modules/colorful_activity/MarketItem";
import { MarketPanel } from "#modules/colorful_activity/MarketPanel";
import { Banner, PANEL, Tag } from "../activity/parts";

/**
 * Name of the value's node and the title beside it. The index sets the line: y is 66, 30 and -6.
 */
const FACTS = [
	["total", "全服剩余"],
	["limit", "个人限购"],
	["needs", "购买条件"],
] as const;

/**
 * Titles start at x -32 and values end at 154, with room for 106, so a long value stays clear of
 * its title.
 */
const item = (
	<MarketItem size={[338, 202]} with={[<Frame frame="card" />]}>
		<ItemCell name="icon" size={[110, 110]} x={-98} y={30} />
		<Tag name="discount" x={-126} y={80} />
		{FACTS.flatMap(([name, title], line) => [
			<NoteText text={title} anchor={LEFT} x={-32} y={66 - 36 * line} />,
			<ValueText
				name={name}
				fontSize={20}
				room={106}
				anchor={RIGHT}
				x={154}
				y={66 - 36 * line}
			/>,
		])}
		<GoodsLine
			name="price"
			fontSize={24}
			explains={false}
			anchor={LEFT}
			x={-152}
			y={-50}
		/>
		<NoteText name="oldPrice" anchor={LEFT} x={-150} y={-80} />
		<GiltButton name="btn_buy" text="#5923#" size={[140, 52]} x={84} y={-60} />
	</MarketItem>
);

/**
 * Holds six cards: three across take 3 * 338 + 2 * 8 = 1030 of 1044, and two rows take 2 * 202 + 8
 * = 412 of 416. The padding uses what is left.
 */
const page = (
	<Layout
		size={[1044, 416]}
		direction="grid"
		columns={3}
		gap={8}
		padding={[7, 2, 0, 0]}
	/>
);

export default (
	<MarketPanel size={PANEL} page={page} item={item}>
		<Banner picture="ui/activity/banner_61" />
		<Panel size={[1060, 480]} y={-90} />
		<PageView name="pages" size={[1044, 416]} y={-66} />
		<RoundButton
			name="btnLeft"
			frame="round_back"
			size={[42, 42]}
			x={-90}
			y={-300}
		/>
		<ValueText name="page" y={-300} />
		<RoundButton
			name="btnRight"
			frame="round_next"
			size={[42, 42]}
			x={90}
			y={-300}
		/>
		<TipsBox name="contents" active={false}>
			<RichText
				name="lines"
				fontSize={22}
				lineHeight={38}
				color={colors.body}
			/>
		</TipsBox>
	</MarketPanel>
);
