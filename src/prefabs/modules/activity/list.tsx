/*
 * Builds the nodes of an activity that shows a banner over a list of rewards. `listParts` puts
 * them together and takes the row as a template, by default `rewardRow`, which in turn hands its
 * own cell templates to the `GoodsCells` for requirements and rewards. Texts and goods are mostly
 * left open, and the nodes carry names instead.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { GoodsItem } from "#core/common/GoodsItem";
import { colors } from "#core/look/colors";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { Group } from "#engine/Group";
import type { Element } from "#engine/jsx-runtime";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";
import { Bar } from "#look/bars";
import { GiltButton } from "#look/buttons";
import { GoodsCells } from "#look/goods";
import { ScrollBar } from "#look/lists";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel } from "#look/windows";
import { CommonActivityRewardItemView } from "#modules/activity/CommonActivityRewardItemView";
import { RewardCell } from "#modules/activity/RewardCell";
import { Banner } from "./parts";

/**
 * The name stands outside the cell, from 48 to 166, while the cell ends at 38. The gap and the
 * last padding of 128 in `rewardRow` make room for just that, so change them together with `room`.
 */
const rewardCell = (
	<RewardCell size={[76, 76]}>
		<ValueText name="name" fontSize={20} room={118} anchor={LEFT} x={48} />
	</RewardCell>
);

/**
 * The text hangs by its lower right corner, just inside that of the cell, so longer amounts grow
 * to the left.
 */
const requirementCell = (
	<GoodsItem size={[84, 84]}>
		<RichText
			name="need"
			fontSize={17}
			outline={2.5}
			anchor={[1, 0]}
			x={38}
			y={-40}
			z={5}
		/>
	</GoodsItem>
);

/**
 * The nodes on the left overlap around -380, as do the four in `operation`; the layout does not
 * choose between them. Three rewards with their names take 3 × (76 + 128) = 612, more than the
 * view's 560, so they scroll sideways.
 */
const rewardRow = (
	<CommonActivityRewardItemView size={[1024, 96]} with={[<RowFrame />]}>
		<ValueText name="title" fontSize={24} align="center" x={-380} />
		<Bar name="progress" size={[190, 14]} x={-380} y={-22} />
		<GeneralHead name="generalIcon" size={[76, 76]} x={-440}>
			<ValueText name="name" fontSize={24} anchor={LEFT} x={52} />
		</GeneralHead>
		<GoodsCells
			name="requires"
			cell={requirementCell}
			size={[250, 84]}
			x={-380}
			gap={10}
			align="center"
		/>
		<ScrollView
			name="rewards"
			size={[560, 88]}
			x={46}
			horizontal
			vertical={false}
		>
			<GoodsCells
				name="content"
				cell={rewardCell}
				size={[0, 88]}
				gap={128}
				padding={[4, 0, 128, 0]}
				hug="width"
			/>
		</ScrollView>
		<Group name="operation" x={420}>
			<GiltButton name="btn" size={[140, 52]} />
			<NoteText name="ing" text="未达成" fontSize={22} />
			<Seal name="got" size={[66, 66]} text="已领" stamped />
			<RichText name="limit" fontSize={18} color={colors.quiet} />
		</Group>
	</CommonActivityRewardItemView>
);

/** A banner over a list: the nodes of a `CommonActivityPartBase`. */
export function listParts(row: Element = rewardRow, columns = 1) {
	// The outer headings stand over the row's title and `operation`, so move them together. The
	// list is held by its lower edge at -232 and reaches up to 198, just below the header, which
	// ends at 200. A row of 1024 fills the 1054 of the list, so more `columns` need a narrower
	// `row`.
	return [
		<Banner />,
		<Panel name="reward" size={[1060, 480]} y={-90}>
			<Group name="header" size={[1024, 34]} y={217}>
				{[-380, -30, 420].map((x) => (
					<NoteText x={x} fontSize={20} />
				))}
			</Group>
			<RecyclingList
				name="body"
				row={row}
				columns={columns}
				gap={6}
				size={[1054, 430]}
				anchor={[0.5, 0]}
				y={-232}
			>
				<ScrollBar />
			</RecyclingList>
			<EmptyState name="empty" text="暂无活动内容" active={false} />
		</Panel>,
	];
}
