/** What readers ask about the role that plays. */
export interface TableRole {
	readonly level: number;
	/** `COUNTRY_TYPE` of the role. */
	readonly countryId: number;
	readonly prestigeInfo?: { readonly exp: number } | null;
	readonly supremacy: {
		/** The server plays by the second set of skill tables. */
		readonly isSupremacySkill: boolean;
		isClosed(): boolean;
	};
	readonly general: {
		/** Generals that the role has, and those that wait to be taken in, by id. */
		readonly generalList: ReadonlyMap<number, unknown>;
		readonly recruitList: ReadonlyMap<number, unknown>;
	};
	readonly equipment: {
		readonly flagsBagList: ReadonlyMap<number, unknown>;
		/** Stacks of casting materials by item id. */
		readonly castItemList: ReadonlyMap<
			number,
			{ readonly leftNum: number; readonly expireTime: number }
		>;
	};
	readonly activity: { getActivityInfo(type: number): object | null };
	readonly campaign: { isPassInstance(id: number): boolean };
	readonly crops: { readonly hasCrop: boolean };
	readonly newWorld: { readonly hasLegion: boolean };
}
