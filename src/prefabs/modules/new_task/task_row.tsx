/*
 * One row of the task list, with the task's name, limit and rewards at the left and its state at
 * the right.
 */
import { Frame } from "#core/look/Frame";
import { Seal } from "#core/look/Seal";
import { GiltButton, PatinaButton } from "#look/buttons";
import { GoodsCells } from "#look/goods";
import { LEFT } from "#look/places";
import { ListText, NoteText } from "#look/texts";
import { TaskRow } from "#modules/new_task/TaskRow";

const BUTTON = [116, 48] as const;

/**
 * Both buttons and the seal share x 268 and none starts inactive, so they overlap unless all but
 * one are hidden.
 */
export default (
	<TaskRow size={[684, 80]} with={[<Frame frame="row" size={[684, 80]} />]}>
		<ListText name="name" x={-322} anchor={LEFT} fontSize={22} />
		<NoteText name="limit" x={-322} y={-18} anchor={LEFT} fontSize={17} />
		<GoodsCells name="rewards" side={64} size={[210, 64]} x={70} />
		<PatinaButton name="btnGo" text="前往" size={BUTTON} x={268} />
		<GiltButton name="btnDraw" text="领取" size={BUTTON} x={268} />
		<Seal name="drawn" text="已领" stamped size={[52, 52]} x={268} />
	</TaskRow>
);
