/*
 * Draws one task of the pass as a row: its text and progress at the left, rewards in the middle,
 * buttons at the right.
 */
import { RowFrame } from "#core/look/RowFrame";
import { EffectNode } from "#engine/EffectNode";
import { Bar } from "#look/bars";
import { GiltButton, PatinaButton } from "#look/buttons";
import { GoodsCells } from "#look/goods";
import { LEFT } from "#look/places";
import { ListText, NoteText, ValueText } from "#look/texts";
import { EmperorEdictTaskItem } from "#modules/emperor_edict/EmperorEdictTaskItem";

/**
 * At this width the refresh button ends at 326 and the next one starts at 338.
 */
const BUTTON = [128, 48] as const;

/**
 * Go, finish, claim and the claimed note all sit at x 402, one for each state of the task, so no
 * two of them may show together.
 */
export default (
	<EmperorEdictTaskItem
		name="emperor_edict_task_item"
		size={[968, 76]}
		with={[<RowFrame />]}
	>
		<ValueText name="describe" x={-460} y={14} anchor={LEFT} room={400} />
		<Bar name="progress" size={[300, 14]} x={-310} y={-17} />
		<ListText name="label_progress" x={-148} y={-16} anchor={LEFT} />
		<GoodsCells name="reward_list" side={64} size={[220, 64]} x={80} gap={10} />
		<PatinaButton name="btn_refresh" text="更换" size={BUTTON} x={262} />
		<PatinaButton name="btn_goto" text="#7253#" size={BUTTON} x={402} />
		<PatinaButton
			name="btn_one_key_finish"
			text="#7268#"
			size={BUTTON}
			x={402}
		/>
		<GiltButton name="btn_get" text="#7257#" size={BUTTON} x={402}>
			<EffectNode
				path="effect/ui/vitality_get"
				scale={[2.2, 0.8]}
				speed={0.8}
				loop
			/>
		</GiltButton>
		<NoteText name="sp_geted" text="已领取" fontSize={22} x={402} />
	</EmperorEdictTaskItem>
);
