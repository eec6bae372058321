import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { colors } from "#core/look/colors";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { Facts } from "#look/facts";
import { LEFT, RIGHT } from "#look/places";
import { PartTitle, ValueText } from "#look/texts";
import { RaidGeneralCard } from "#modules/crossbattle/RaidGeneralCard";

/** A general's portrait, and all about him beside it. */
export const GeneralCard = (props: NodeProps) => (
	<RaidGeneralCard name="card" size={[684, 400]} {...props}>
		<GeneralPortrait name="portrait" size={[290, 400]} x={-197} />
		<PartTitle name="name" x={-34} y={178} anchor={LEFT} />
		<ValueText name="level" x={276} y={178} anchor={RIGHT} />
		<Sprite name="soldier" size={[56, 56]} x={312} y={174} />
		<Facts rows={8} cell={[376, 38]} color={colors.title} x={154} y={-28} />
	</RaidGeneralCard>
);
