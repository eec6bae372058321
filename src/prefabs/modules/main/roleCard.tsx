import { NameLabel } from "#core/common/NameLabel";
import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { GiltTag } from "#look/marks";
import { LEFT, RIGHT } from "#look/places";
import { RiverView } from "#look/scenery";
import { NoteText, ValueText } from "#look/texts";
import { RoleRow } from "#modules/main/RoleRow";

export const CARD = [236, 362] as const;
const FACE = [112, 112] as const;
const TOP = 104;
/** Nobody tells a role's own face before it has logged in; so the chosen one and the others get one each. */
const FACES = {
	chosen: "images/General/head_lord",
	other: "images/General/head_young_lord",
} as const;

/** Picture, flag and name of a role; its values stand below. */
export const roleFace = [
	<Frame frame="row" size={CARD} />,
	<Frame name="selected" frame="row_selected" size={CARD} active={false} />,
	<Sprite name="ui_figure1" path={FACES.other} size={FACE} y={TOP} />,
	<Sprite
		name="ui_figure2"
		path={FACES.chosen}
		size={FACE}
		y={TOP}
		active={false}
	/>,
	<Frame frame="cell_rim_1" size={FACE} y={TOP} />,
	<Sprite name="country" size={[40, 40]} x={-86} y={148} />,
	<GiltTag
		name="is_default"
		text="默认"
		size={[52, 26]}
		x={82}
		y={156}
		active={false}
	/>,
	<NameLabel name="role_name" fontSize={24} y={24} room={CARD[0] - 24} />,
];

/** Where the cards stand: before the scene of the log-in, which leans so that they hide its sun wholly or not at all. */
export const roleRow = (lean: number) => [
	<RiverView name="scene" size={[564, 398]} lean={lean} y={30} />,
	<RoleRow name="roles" size={CARD} y={30}>
		<Layout name="content" size={CARD} anchor={[0, 1]} gap={16} hug="width" />
	</RoleRow>,
];

interface ValueProps {
	readonly label?: string;
	readonly labelName?: string;
	readonly name: string;
	readonly y: number;
}

/** A value with its name before it. */
export const RoleValue = ({
	label = "",
	labelName = "",
	name,
	y,
}: ValueProps) => (
	<Group y={y}>
		<NoteText name={labelName} text={label} anchor={LEFT} x={-94} />
		<ValueText name={name} fontSize={20} anchor={RIGHT} x={94} />
	</Group>
);
