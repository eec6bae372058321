import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { GiltTag } from "#look/marks";
import { CountText } from "#look/texts";
import { RoleAvatarItemView } from "#modules/role_attr/RoleAvatarItemView";

const SIZE = [120, 120] as const;

const Tag = (props: { name: string; text: string }) => (
	<GiltTag size={[84, 26]} y={-46} active={false} {...props} />
);

export default (
	<RoleAvatarItemView size={SIZE} with={[<Button />, <Frame frame="well" />]}>
		<Sprite name="picture" size={[112, 112]} />
		<Frame name="rim" size={SIZE} />
		<Frame name="selected" frame="cell_selected" size={SIZE} active={false} />
		<Tag name="in_use" text="使用中" />
		<Tag name="got" text="已拥有" />
		<Group name="price" y={-46}>
			<Frame frame="chip" size={[108, 28]} />
			<Sprite path="images/common/icon/res_2" size={[24, 24]} x={-34} />
			<CountText name="cost" x={10} />
		</Group>
	</RoleAvatarItemView>
);
