import { NameLabel } from "#core/common/NameLabel";
import { ItemCell } from "#core/look/ItemCell";
import type { NodeProps } from "#engine/jsx-runtime";
import { ListText, NoteText } from "#look/texts";
import { DropFlagItem } from "#modules/crossbattle/DropFlagItem";

/** A war flag. */
export const Flag = ({ children, ...props }: NodeProps) => (
	<DropFlagItem size={[150, 130]} {...props}>
		<ItemCell name="flag_icon" size={[84, 84]} y={20} />
		<ListText name="flag_name" y={-42} room={150} />
		{children}
	</DropFlagItem>
);

/** A war flag with its owner. */
export default (
	<Flag size={[180, 176]} anchor={[0.5, 0.62]}>
		<NoteText name="server_name" y={-68} room={176} />
		<NameLabel name="member_name" y={-92} fontSize={20} room={180} />
	</Flag>
);
