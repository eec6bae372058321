/*
 * Applies the server's messages about the appointment stage to the general cache. The entry
 * message sets the stage and collects the ids of those who sit on it; the later ones exchange a
 * general's record and patch the matching position in place. Until an entry has come there is no
 * stage, and position changes are dropped, while generals are still exchanged.
 */
import type { Listen } from "#cache/Cache";
import type { General } from "#cache/General";
import { GeneralAppointStageEnum } from "#core/enum/GeneralEnum";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { GeneralRecord } from "./GeneralData";

export type Stage = ReceivedRecord<
	typeof P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY
>;
export type StagePosition = Stage["inherit_cell"][number];

/** Keeps the appointment stage, and who sits on it. */
export function watchStage(cache: General, on: Listen): void {
	const change = (
		type: number,
		pos: number,
		values: Partial<StagePosition>,
	) => {
		const position = cache.stage?.inherit_cell.find(
			(one) => one.type === type && one.pos === pos,
		);
		if (position) Object.assign(position, values);
	};
	const replace = (former: number, next: GeneralRecord) => {
		cache.changeGeneral(former, next.id);
		cache.addGeneral(next);
		cache.updatePower(next.id);
	};

	on(P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY, (stage) => {
		cache.stage = stage;
		cache.inheritCellGenerals.clear();
		// An empty position has the id 0, which must not get into the set.
		for (const { general_id } of stage.inherit_cell)
			if (general_id) cache.inheritCellGenerals.add(general_id);
	});
	on(P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UP, (answer) => {
		const { inherit_cell: position, general_info } = answer;
		replace(position.old_general_id, general_info);
		cache.inheritCellGenerals.add(general_info.id);
		// The answer's own position is copied over the stored one, so general_id and
		// old_general_id change with it.
		change(position.type, position.pos, position);
	});
	on(P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN, (answer) => {
		const { pos_type, pos, old_general_id, cd_time } = answer;
		// First, since his next form would take over the mark.
		cache.inheritCellGenerals.delete(old_general_id);
		replace(old_general_id, answer.general_info);
		// The 0 empties the position, in the same form in which the entry message reports it.
		change(pos_type, pos, { general_id: 0, old_general_id, cd_time });
	});
	on(P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_CD, ({ pos_type, pos, cd_time }) =>
		change(pos_type, pos, { cd_time }),
	);
	on(P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE, ({ ret, level }) => {
		// Any other result takes over the level.
		if (ret === GeneralAppointStageEnum.ITEM_NOT_ENOUGH) return;
		if (cache.stage) cache.stage.stage_lvl = level;
		app.role.pointLevel = level;
	});
}
