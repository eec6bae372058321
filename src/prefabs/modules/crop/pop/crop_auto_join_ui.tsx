/*
 * Asks for the lowest level and contribution at which applicants join without approval, as two
 * like rows above the confirm buttons.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Group } from "#engine/Group";
import { NumberField } from "#look/fields";
import { LEFT } from "#look/places";
import { BodyText, NoteText } from "#look/texts";
import { Popup } from "#look/windows";
import { CropAutoJoinView } from "#modules/crop/CropAutoJoinView";

/**
 * The given name goes to the group, while the field inside is called `number` in both rows, so a
 * field is told apart by its parent. `max` and `step` are gathered in `range` and passed on to the
 * field.
 */
const Least = ({
	name,
	title,
	...range
}: {
	name: string;
	title: string;
	max: number;
	step: number;
}) => (
	<Group name={name} size={[480, 52]}>
		<BodyText text={title} anchor={LEFT} x={-240} />
		<NumberField name="number" size={[280, 46]} x={100} {...range} />
	</Group>
);

export default (
	<CropAutoJoinView name="crop_auto_join_ui">
		<Popup title="自动批准">
			<NoteText text="达到以下条件的申请人将直接入团" fontSize={20} />
			<Least name="level" title="最低等级" max={999} step={10} />
			<Least
				name="contribution"
				title="最低贡献"
				max={999_999_999}
				step={1000}
			/>
			<ConfirmRow name="buttons" />
		</Popup>
	</CropAutoJoinView>
);
