import type { Listen } from "#cache/Cache";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { cellSeconds, EARNED_CELLS } from "#rules/storeRules";

/** Keeps the number of warehouse cells, and the time online that counts for the next one. */
export function watchCells(on: Listen): void {
	on(P.S_2_C_ADD_WAREHOUSE_NUM, ({ ret }) => {
		if (ret === ServerRetEnum.SUCCESS) addCell();
	});
	on(P.S_2_C_UNBIND_WAREHOUSE_CELL, ({ next_id }) => {
		const { warehouseCellInfo } = app.role;
		if (warehouseCellInfo) warehouseCellInfo.id = next_id;
		addCell();
	});
	on(P.S_2_C_ACCELERATE_WAREHOUSE_CELL, () => {
		const { role } = app;
		const needed = neededSeconds();
		if (role.warehouseCellInfo) role.warehouseCellInfo.online_second = needed;
		// Far above what any cell takes.
		role.onlineSecond = clock.serverUTCTime - needed;
	});
}

/** Seconds online that the next cell still takes; below 0 once it is earned. */
export const secondsToNextCell = (): number =>
	neededSeconds() - app.role.onlineSecond;

const neededSeconds = () => cellSeconds(app.role.warehouseCellInfo?.id ?? 0);

function addCell(): void {
	const { role } = app;
	role.warehouseNum++;
	if (role.warehouseNum < EARNED_CELLS) role.onlineSecond = 0;
}
