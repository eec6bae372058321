/*
 * Provides a formation row and the titled list that uses it as its template. The row only fixes
 * places; its picture, name and level are left to be filled in by node name.
 */
import { RowFrame } from "#core/look/RowFrame";
import type { NodeProps } from "#engine/jsx-runtime";
import { RecyclingList } from "#engine/RecyclingList";
import { Sprite } from "#engine/Sprite";
import { ScrollBar } from "#look/lists";
import { GiltTag } from "#look/marks";
import { LEFT } from "#look/places";
import { NoteText, PartTitle, ValueText } from "#look/texts";
import { Panel } from "#look/windows";
import { GeneralFormationItem } from "#modules/general/formation/GeneralFormationItem";

/**
 * With the list's gap of 4 the step is 68, so eight rows take 540 of its 548. The level shares its
 * line with the tag, whose left edge is at 76 - 27 = 49, so it has 89 from its start at -40.
 */
export const formationRow = (
	<GeneralFormationItem size={[226, 64]} with={[<RowFrame />]}>
		<Sprite name="sp" size={[58, 58]} x={-78} />
		<ValueText name="name" x={-40} y={13} anchor={LEFT} room={140} />
		<NoteText name="level" x={-40} y={-15} anchor={LEFT} />
		<GiltTag name="default" text="默认" size={[54, 24]} x={76} y={-15} />
	</GeneralFormationItem>
);

/** The role's formations, 250 × 602; the list is its "listNode". */
export const FormationList = (props: NodeProps) => (
	<Panel name="formationListNode" size={[250, 602]} {...props}>
		<PartTitle text="#1340#" x={-105} y={276} anchor={LEFT} />
		<RecyclingList
			name="listNode"
			size={[248, 548]}
			y={-19}
			gap={4}
			padding={1}
			row={formationRow}
		>
			<ScrollBar />
		</RecyclingList>
	</Panel>
);
