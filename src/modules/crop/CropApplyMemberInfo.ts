import type { Id } from "#network/protocol/RecordType";

/** Somebody who wants to join the guild. At first only his id is known. */
export class CropApplyMemberInfo {
	name = "";
	level = 0;
	prestige = 0;
	contribute = 0;
	/** Where his city lies. */
	province_id = 0;
	area_zone_index = 0;
	isLoaded = false;
	/** The details have been asked for. */
	isStartLoad = false;

	constructor(readonly acc_id: Id) {}

	load(details: Partial<CropApplyMemberInfo>): this {
		return Object.assign(this, details, { isLoaded: true });
	}
}
