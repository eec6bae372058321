/*
 * Builds the avatar cell in two heights from one function: the default export is just the face,
 * and offeredAvatar adds a strip for the price.
 */
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { GiltTag } from "#look/marks";
import { CountText } from "#look/texts";
import { RoleAvatarItemView } from "#modules/role_attr/RoleAvatarItemView";

const SIZE = [120, 120] as const;

/**
 * Hidden unless the caller passes active, since the props are spread last.
 */
const Tag = (props: { name: string; text: string; y: number }) => (
	<GiltTag size={[84, 26]} active={false} {...props} />
);

/** An avatar, with room below the face for its price. */
const avatarAbove = (room: number) => {
	// Moves the face up by half the added room, so its top meets the top of the cell.
	const y = room / 2;
	// The middle of the strip for any room: with 32 the cell ends at -76 and the face at -44,
	// which gives -60.
	const below = -SIZE[1] / 2;
	return (
		<RoleAvatarItemView size={[SIZE[0], SIZE[1] + room]} with={[<Button />]}>
			<Frame frame="well" size={SIZE} y={y} />
			<Sprite name="picture" size={[112, 112]} y={y} />
			<Frame name="rim" size={SIZE} y={y} />
			<Frame
				name="selected"
				frame="cell_selected"
				size={SIZE}
				y={y}
				active={false}
			/>
			<CountText name="initial" text="初始" y={y - 44} />
			<Tag name="in_use" text="使用中" y={y - 46} />
			<Tag name="got" text="已拥有" y={below} />
			<Group name="price" y={below}>
				<Frame frame="chip" size={[108, 28]} />
				<Sprite path="images/common/icon/res_2" size={[24, 24]} x={-34} />
				<CountText name="cost" x={10} />
			</Group>
		</RoleAvatarItemView>
	);
};

/**
 * Without room, the got tag and the price are centred on the lower edge of the face.
 */
export default avatarAbove(0);
/**
 * The strip of 32 holds the price chip of 28 clear of the face.
 */
export const offeredAvatar = avatarAbove(32);
