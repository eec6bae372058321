import { app } from "#framework/app";
import { StepEffects } from "./StepEffects";

/** What soul seals give at each rank and level. */
export class SoulSealAttrsJson extends StepEffects {
	protected get steps() {
		return app.staticData.soulSealStruct;
	}
}
