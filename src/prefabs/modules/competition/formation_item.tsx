import { GeneralHead } from "#core/common/GeneralHead";
import type { NodeProps } from "#engine/jsx-runtime";
import { ListText } from "#look/texts";
import { Well } from "#look/windows";
import { FormationItem } from "#modules/competition/FormationItem";

/** A slot of a formation's grid. */
export const FormationSlot = (
	props: NodeProps & { alwaysShowBg?: boolean },
) => (
	<FormationItem size={[120, 126]} {...props}>
		<Well name="bg" size={[120, 126]}>
			<GeneralHead name="icon" size={[84, 84]} y={14}>
				<ListText name="name" room={112} y={-58} />
			</GeneralHead>
		</Well>
	</FormationItem>
);
