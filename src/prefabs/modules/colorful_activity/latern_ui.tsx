import { colors } from "#core/look/colors";
import { Group } from "#engine/Group";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { ClayButton, GiltButton, PatinaButton } from "#look/buttons";
import { LEFT } from "#look/places";
import { PartTitle, SceneText, WindowTitle } from "#look/texts";
import { Panel } from "#look/windows";
import { RewardCell } from "#modules/activity/RewardCell";
import { LaternView } from "#modules/colorful_activity/LaternView";
import { PANEL } from "../activity/parts";

const Lantern = ({
	name,
	title,
	x,
}: {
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
		<RewardCell name="reward" size={[84, 84]} y={92} active={false} />
		<Panel size={[320, 210]} y={-196} />
		<PartTitle text={title} fontSize={30} y={-122} />
		<RichText name="free_count" fontSize={20} color={colors.body} y={-162} />
		<RichText name="latern_count" fontSize={20} color={colors.body} y={-192} />
		<GiltButton name="btn" text="许愿" y={-254} active={false} />
		<Bar name="progress" text="" size={[270, 24]} y={-250} active={false} />
	</Group>
);

export default (
	<LaternView size={PANEL}>
		<Sprite path="ui/activity/lanterns_426" size={PANEL} />
		<WindowTitle
			name="name"
			fontSize={46}
			outline={3}
			anchor={LEFT}
			x={-500}
			y={286}
		/>
		<SceneText name="title" y={286} x={90} />
		<PatinaButton
			name="desc_btn"
			text="说明"
			size={[100, 40]}
			x={456}
			y={286}
		/>
		<Lantern name="normal" title="普通许愿" x={-310} />
		<Lantern name="high" title="高级许愿" x={310} />
		<ClayButton name="help_btn" text="求助" y={-254} />
	</LaternView>
);
