import { app } from "#framework/app";
import { StepEffects } from "./StepEffects";

/** What exclusive weapons give at each rank and level. */
export class ExclusiveWeaponAttrsJson extends StepEffects {
	protected get steps() {
		return app.staticData.exclusiveWeaponStruct;
	}
}
