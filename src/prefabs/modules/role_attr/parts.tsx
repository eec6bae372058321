import type { NodeProps } from "#engine/jsx-runtime";
import { RoundButton } from "#look/buttons";
import { ValueText } from "#look/texts";
import { LordPoints } from "#modules/role_attr/LordPoints";

export const Points = (props: NodeProps) => (
	<LordPoints name="points" {...props}>
		<ValueText name="count" x={-20} />
		<RoundButton name="btn_add" frame="round_plus" x={60} />
	</LordPoints>
);
