import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { Group } from "#engine/Group";
import { GiltButton } from "#look/buttons";
import { ListText } from "#look/texts";
import { SectionTitle, Well } from "#look/windows";
import { RewardRow } from "../tower/parts";

/** A foe's portrait, a line about him, his rewards and the way to the fight; for a `Popup` 760 wide. */
export const FoeCard = ({ action }: { action: string }) => (
	<Group name="foe" size={[684, 340]}>
		<GeneralPortrait name="head" size={[250, 340]} x={-217} />
		<Well size={[414, 76]} x={135} y={132} />
		<ListText
			name="about"
			size={[390, 68]}
			overflow="shrink"
			align="left"
			x={135}
			y={132}
		/>
		<SectionTitle title="获胜奖励" size={[414, 34]} x={135} y={66} />
		<RewardRow x={135} y={-2} />
		<GiltButton name="btn_attack" text={action} x={135} y={-136} />
	</Group>
);
