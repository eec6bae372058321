import { app } from "#framework/app";

/** What an effect raises, as players read it; empty for one that the tables don't know. */
export const effectName = (type: number): string =>
	app.staticData.types.getEffectTypeName(type) ?? "";
