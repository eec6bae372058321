import { GoodsItem } from "#core/common/GoodsItem";
import { EffectNode } from "#engine/EffectNode";
import { Layout } from "#engine/Layout";
import { GiltButton } from "#look/buttons";
import { BodyText } from "#look/texts";
import { PopupWindow, Well } from "#look/windows";
import { PatrolTalkView } from "#modules/patrol/PatrolTalkView";

const goods = <GoodsItem size={[76, 76]} />;

export default (
	<PatrolTalkView name="patrol_talk_view" _itemPfb={goods}>
		<PopupWindow size={[680, 400]}>
			<Well size={[170, 230]} x={-220} y={0} />
			<EffectNode name="person" loop sample={5} scale={1.7} x={-220} y={0} />
			<BodyText
				name="content"
				size={[380, 100]}
				anchor={[0, 1]}
				x={-104}
				y={112}
				overflow="grow"
				lineHeight={34}
			/>
			<Layout
				name="rewards"
				size={[180, 80]}
				anchor={[0, 0.5]}
				x={-104}
				y={-72}
				gap={12}
			/>
			<GiltButton
				name="take_btn"
				text="收下"
				x={196}
				y={-72}
				size={[160, 56]}
			/>
		</PopupWindow>
	</PatrolTalkView>
);
