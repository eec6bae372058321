/*
 * Lays out one stage in the supremacy screen's list, with its number on a seal, its name and its
 * state at the right end.
 */
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { RowFrame } from "#core/look/RowFrame";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { SupremacyStageItem } from "#modules/supremacy/SupremacyStageItem";

/**
 * "progress" ends at x 114 and the "over" mark covers 85 to 111, so the two would overlap if shown
 * together.
 */
export default (
	<SupremacyStageItem name="stage_item" size={[256, 70]}>
		<RowFrame name="ground" size={[256, 70]} />
		<Frame frame="seal" x={-98} />
		<NoteText name="number" x={-98} fontSize={20} color={colors.onPainting} />
		<ValueText name="name" anchor={LEFT} x={-66} />
		<NoteText name="progress" anchor={RIGHT} x={114} />
		<Frame name="over" frame="check_on" size={[26, 26]} x={98} />
		<RedPoint name="red_point" x={116} y={24} active={false} />
	</SupremacyStageItem>
);
