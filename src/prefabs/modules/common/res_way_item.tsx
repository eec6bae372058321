/*
 * A row for one way to get a resource, which `res_way_ui` uses as its list template. Its height of
 * 64 is part of that list's step.
 */
import { ResWayItem } from "#core/common/ResWayItem";
import { RowFrame } from "#core/look/RowFrame";
import { Sprite } from "#engine/Sprite";
import { PatinaButton } from "#look/buttons";
import { LEFT } from "#look/places";
import { ValueText } from "#look/texts";

export default (
	<ResWayItem size={[540, 64]} with={[<RowFrame />]}>
		<Sprite name="icon" size={[44, 44]} x={-232} />
		<ValueText name="name" anchor={LEFT} x={-194} />
		<PatinaButton name="go_btn" text="#5335#" size={[100, 40]} x={202} />
	</ResWayItem>
);
