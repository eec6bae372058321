/*
 * Lays out the pop-up for posting a legion's recruitment notice, as a stack with a gap of 12. The
 * texts and the price line hold no content here; LegionRecruitView wraps the tree, and names such
 * as rt_tip identify the nodes to fill.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { colors } from "#core/look/colors";
import { RichText } from "#engine/RichText";
import { GiltButton } from "#look/buttons";
import { Landscape } from "#look/painting";
import { Popup } from "#look/windows";
import { LegionRecruitView } from "#modules/new_world/legion/LegionRecruitView";

/**
 * The tip wraps at 564, the width of the picture above it, so a change to one width calls for the
 * same change to the other.
 */
export default (
	<LegionRecruitView name="legion_recruit_ui">
		<Popup title="招募公告" gap={12}>
			<Landscape path="images/battle_bg/zc224" size={[564, 170]} />
			<RichText
				name="rt_tip"
				fontSize={22}
				color={colors.body}
				maxWidth={564}
			/>
			<RichText name="rt_left" fontSize={20} color={colors.quiet} />
			<GoodsLine name="price" />
			<GiltButton name="btn_send" text="发布" />
		</Popup>
	</LegionRecruitView>
);
