import { GoodsItem } from "#core/common/GoodsItem";
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { ScrollView } from "#engine/ScrollView";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { ListText, NoteText, PartTitle } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { VipUpgradeView } from "#modules/pay/VipUpgradeView";

const digits = (name: string, x: number) =>
	[0, 1].map((place) => (
		<Sprite name={`${name}_${place}`} size={[46, 62]} x={x + 44 * place} />
	));

export default (
	<VipUpgradeView name="vip_upgrade">
		<PopupWindow title="#2322#" size={[760, 600]} closable={false}>
			<Group name="ui_vippay" y={184}>
				<PartTitle text="VIP" x={-250} fontSize={34} />
				{digits("from", -190)}
				<Frame frame="round_next" x={-30} />
				<PartTitle text="VIP" x={80} fontSize={34} />
				{digits("to", 140)}
			</Group>
			<ScrollView name="sv_desc" size={[660, 150]} y={60}>
				<Layout
					name="content"
					direction="column"
					size={[660, 150]}
					anchor={[0.5, 1]}
					hug="height"
					gap={2}
				>
					<Group name="item" size={[640, 34]} active={false}>
						<Frame frame="section_diamond" x={-300} />
						<ListText name="text" x={-280} anchor={[0, 0.5]} />
					</Group>
				</Layout>
			</ScrollView>
			<PartTitle name="lb_reward_title" y={-44} />
			<NoteText name="lb_reward_desc" text="#5294#" y={-76} />
			<Layout
				name="reward_box"
				size={[660, 84]}
				y={-140}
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
				with={[<Align bottom={26} />]}
			/>
		</PopupWindow>
	</VipUpgradeView>
);
