/*
 * Lays out the main window of the ancient city in three columns: a list to pick from, the scene of
 * the picked place, and its rewards and counts. With gaps of 10 they run from -655 to 655: the
 * list ends at -355, the scene spans -345 to 295 and the side panel starts at 305. The side panel
 * is a bare backdrop; what seems to lie in it are siblings that come after it and repeat its x, so
 * moving the column means changing SIDE, not the panel alone.
 */
import { MONEY } from "#core/enum/goodsKinds";
import { colors } from "#core/look/colors";
import { PickList } from "#core/look/PickList";
import { RedPoint } from "#core/look/RedPoint";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import type { NodeProps } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton, RoundButton } from "#look/buttons";
import { GoodsCells } from "#look/goods";
import { Landscape } from "#look/painting";
import { LEFT } from "#look/places";
import { ListText, NoteText, PartTitle, SceneText } from "#look/texts";
import { Panel, ScreenWindow, SectionTitle, Well } from "#look/windows";
import { AncientCityHead } from "#modules/ancient_city/AncientCityHead";
import { AncientCityRow } from "#modules/ancient_city/AncientCityRow";
import { AncientCityView } from "#modules/ancient_city/AncientCityView";
import { rewardCell } from "./parts";

/** The middle of the panel at the right. */
const SIDE = 480;

/**
 * Five rows fill the list without scrolling: 5 * 125 + 4 * 8 is 657 of its 660. The three labels
 * start at the row's middle, right of the picture.
 */
const row = (
	<AncientCityRow size={[300, 125]} with={[<RowFrame />]}>
		<Sprite name="picture" scale={0.26} x={-78} />
		<PartTitle name="name" fontSize={30} anchor={LEFT} y={34} />
		<NoteText name="level" anchor={LEFT} y={-4} />
		<ListText name="best" fontSize={18} anchor={LEFT} y={-34} />
		<RedPoint name="point" x={132} y={46} />
	</AncientCityRow>
);

/**
 * The props come before hug and gap, so a caller can replace the cell, the size or the place but
 * not those two. The width starts at 0 and grows with the cells: three take 3 * 84 + 2 * 20 = 292,
 * while four would take 396 and overrun the 350 wide panel.
 */
const Rewards = (props: NodeProps) => (
	<GoodsCells
		cell={rewardCell(84)}
		size={[0, 84]}
		x={SIDE}
		{...props}
		hug="width"
		gap={20}
	/>
);

/**
 * Meant for the head well, where x counts from the well's centre: its left edge is at -159, so the
 * text starts 15 inside.
 */
const Count = (props: NodeProps) => (
	<RichText
		fontSize={20}
		color={colors.body}
		anchor={LEFT}
		x={-144}
		{...props}
	/>
);

/**
 * The button btn_first and the seal reading 已领 (claimed) lie on the same spot as two states of one
 * reward, so they shouldn't show together.
 */
export default (
	<AncientCityView name="ancient_city_main">
		<ScreenWindow title="古城探秘" goods={MONEY}>
			<PickList name="list" row={row} gap={8} size={[300, 660]} x={-505} />
			<Landscape name="scene" path="" size={[640, 660]} x={-25}>
				<Sprite name="place" anchor={[0.5, 0]} y={-210} />
				<SceneText name="name" font="title" fontSize={64} spacing={8} y={260} />
			</Landscape>
			<PatinaButton name="btn_sweep" x={-145} y={-276} />
			<PatinaButton name="btn_one_key" x={95} y={-276} />
			<Panel size={[350, 660]} x={SIDE} />
			<SectionTitle title="#50912#" size={[318, 34]} x={SIDE} y={298} />
			<Rewards name="treasure" y={226} />
			<SectionTitle title="首通奖励" size={[318, 34]} x={SIDE} y={122} />
			<Rewards name="first" y={50} />
			<PatinaButton
				name="btn_first"
				text="#999#"
				size={[140, 44]}
				x={SIDE}
				y={-60}
			/>
			<Seal name="drawn" text="已领" stamped size={[64, 64]} x={SIDE} y={-62} />
			<Well
				name="head"
				size={[318, 96]}
				x={SIDE}
				y={-168}
				with={[<AncientCityHead />]}
			>
				<Count name="today" y={20} />
				<Count name="merchants" y={-20} />
				<RoundButton
					name="btn_add"
					frame="round_plus"
					size={[40, 40]}
					x={124}
					y={20}
				/>
			</Well>
			<GiltButton name="btn_explore" text="#4764#" x={SIDE} y={-276} />
		</ScreenWindow>
	</AncientCityView>
);
