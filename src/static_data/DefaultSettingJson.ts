import { CommonConfig } from "#core/config/CommonConfig";
import { TableReader } from "./TableReader";
import type { DefaultSettingsRow } from "./Tables";

/** From which level on players may switch off a question. */
export class DefaultSettingJson extends TableReader<DefaultSettingsRow> {
	/** `consumeTip` is a `ConsumeTipEnum`. */
	getLevelLimitByIdent(consumeTip: number): number {
		return this.getItemById(consumeTip)?.level ?? CommonConfig.CLOSE_LEVEL;
	}
}
