/*
 * Lays out two lanterns for wishing side by side, with a button to ask for help between them. Both
 * come from `Lantern` and have the same inner names, so the view can treat them alike and tell
 * them apart by their group, `normal` or `high`.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { colors } from "#core/look/colors";
import { Group } from "#engine/Group";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { GiltButton, PatinaButton } from "#look/buttons";
import { LEFT } from "#look/places";
import { NoteText, PartTitle, SceneText, WindowTitle } from "#look/texts";
import { Panel } from "#look/windows";
import { LaternView } from "#modules/colorful_activity/LaternView";
import { PANEL } from "../activity/parts";

/**
 * Reward and sign share one place, as do the wish button and the progress with its hint; the
 * inactive ones wait for the view to switch them. The hint hangs from its top edge and grows
 * downwards.
 */
const Lantern = ({
	name,
	title,
	x,
}: {
	/**
	 * Also picks the picture: `high` gives `ui/activity/lantern_high_unlit`.
	 */
	name: string;
	title: string;
	x: number;
}) => (
	<Group name={name} x={x}>
		<Sprite
			name="lantern"
			path={`ui/activity/lantern_${name}_unlit`}
			size={[320, 320]}
			y={90}
		/>
		<WindowTitle name="sign" text="愿" fontSize={84} y={92} />
		<GoodsItem name="reward" size={[84, 84]} y={92} active={false} />
		<Panel size={[320, 210]} y={-196} />
		<PartTitle text={title} fontSize={30} y={-122} />
		<RichText name="free_count" fontSize={20} color={colors.body} y={-162} />
		<RichText name="latern_count" fontSize={20} color={colors.body} y={-192} />
		<GiltButton name="btn" text="许愿" y={-254} active={false} />
		<Bar name="progress" text="" size={[270, 24]} y={-226} active={false} />
		<NoteText
			name="hint"
			overflow="grow"
			size={[280, 0]}
			anchor={[0.5, 1]}
			y={-244}
			align="center"
		/>
	</Group>
);

export default (
	<LaternView size={PANEL}>
		<Sprite path="ui/activity/lanterns_426" size={PANEL} />
		<WindowTitle
			name="name"
			fontSize={40}
			outline={3}
			anchor={LEFT}
			x={-464}
			y={300}
		/>
		<SceneText name="title" y={300} x={90} />
		<PatinaButton
			name="desc_btn"
			text="说明"
			size={[100, 40]}
			x={414}
			y={300}
		/>
		<Lantern name="normal" title="普通许愿" x={-310} />
		<Lantern name="high" title="高级许愿" x={310} />
		<GiltButton name="help_btn" text="求助" y={-254} />
	</LaternView>
);
