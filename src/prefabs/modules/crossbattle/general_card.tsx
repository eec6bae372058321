import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { colors } from "#core/look/colors";
import type { NodeProps } from "#engine/jsx-runtime";
import { Facts } from "#look/facts";
import { LEFT, RIGHT } from "#look/places";
import { PartTitle, ValueText } from "#look/texts";
import { RaidGeneralCard } from "#modules/crossbattle/RaidGeneralCard";
import { SoldierPicture } from "../general/com/soldiers";

/** A general's portrait, and all about him beside it. */
export const GeneralCard = (props: NodeProps) => (
	<RaidGeneralCard name="card" size={[684, 400]} {...props}>
		<GeneralPortrait name="portrait" size={[290, 400]} x={-197} />
		<PartTitle name="name" x={-34} y={178} anchor={LEFT} />
		<ValueText name="level" x={276} y={178} anchor={RIGHT} />
		<SoldierPicture name="soldier" side={54} x={315} y={176} />
		<Facts rows={8} cell={[376, 38]} color={colors.title} x={154} y={-28} />
	</RaidGeneralCard>
);
