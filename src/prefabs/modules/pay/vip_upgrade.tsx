/*
 * Lays out the VIP upgrade window under VipUpgradeView: the old and new level at the top, a
 * scrolling grid of descriptions, a row of rewards and two buttons. The levels are drawn with
 * digit sprites that have no picture here. One description and one reward are present as inactive
 * nodes inside their layouts, which set the places of what is shown.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { ConfirmSide } from "#core/look/ConfirmSide";
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Layout } from "#engine/Layout";
import { ScrollView } from "#engine/ScrollView";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Stand } from "#look/facts";
import { ScrollBar } from "#look/lists";
import { Arrow } from "#look/marks";
import { LEFT } from "#look/places";
import { ListText, NoteText, PartTitle } from "#look/texts";
import { PopupWindow, Well } from "#look/windows";
import { VipUpgradeView } from "#modules/pay/VipUpgradeView";

/**
 * Makes two sprites named with the suffixes _0 and _1, left to right. They are 46 wide but only 28
 * apart, so their boxes overlap by 18: digits("from", -134) places from_0 at -134 and from_1 at
 * -106.
 */
const digits = (name: string, x: number) =>
	[0, 1].map((place) => (
		<Sprite name={`${name}_${place}`} size={[46, 62]} x={x + 28 * place} />
	));

/**
 * The right half of the level line is the left half moved by 300, so move label and digits
 * together. Two wells of 339 and the gap of 6 fill the 684 of the grid; its anchor at the top
 * makes it grow downwards as its height follows the content. ConfirmSide refers to btn_close by
 * name, so a new name must be changed in both places.
 */
export default (
	<VipUpgradeView name="vip_upgrade">
		<PopupWindow title="#2322#" size={[760, 600]} closable={false}>
			<Stand name="ui_vippay" cloth="gold" size={[684, 100]} y={168}>
				<PartTitle text="VIP" x={-196} fontSize={34} outline={3} />
				{digits("from", -134)}
				<Arrow />
				<PartTitle text="VIP" x={104} fontSize={34} outline={3} />
				{digits("to", 166)}
			</Stand>
			<ScrollView name="sv_desc" size={[684, 138]} y={43}>
				<Layout
					name="content"
					direction="grid"
					columns={2}
					size={[684, 138]}
					anchor={[0.5, 1]}
					hug="height"
					gap={6}
				>
					<Well name="item" size={[339, 42]} active={false}>
						<Frame frame="section_diamond" x={-148} />
						<ListText name="text" x={-128} anchor={LEFT} room={290} />
					</Well>
				</Layout>
				<ScrollBar />
			</ScrollView>
			<PartTitle name="lb_reward_title" y={-52} />
			<NoteText name="lb_reward_desc" text="#5294#" y={-82} />
			<Layout
				name="reward_box"
				size={[660, 84]}
				y={-144}
				align="center"
				gap={14}
			>
				<GoodsItem name="reward_item" size={[84, 84]} active={false} />
			</Layout>
			<PatinaButton
				name="btn_close"
				text="#8#"
				x={-140}
				with={[<Align bottom={26} />]}
			/>
			<GiltButton
				name="btn_pay"
				text="#5295#"
				x={140}
				with={[<Align bottom={26} />, <ConfirmSide beside="btn_close" />]}
			/>
		</PopupWindow>
	</VipUpgradeView>
);
