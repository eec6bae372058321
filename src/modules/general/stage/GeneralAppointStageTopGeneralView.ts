import { GeneralHead } from "#core/common/GeneralHead";
import { app } from "#framework/app";

/** One of the five generals who set the stage's attributes. */
export class GeneralAppointStageTopGeneralView extends GeneralHead {
	init(id: number): void {
		const { general } = app.role;
		this.show(general.getGeneralById(id) ?? general.recruitList.get(id));
	}
}
