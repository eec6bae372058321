import { app } from "#framework/app";
import { RulesActivityView } from "./RulesActivityView";

/** Rewards for the gold that is spent. */
export class ConsumeActivityView extends RulesActivityView {
	/** Not every server tells of what is spent unasked. */
	protected override load(): void {
		this.ask();
	}

	protected override get standing(): string {
		const spent = app.role.activity.getActivityStatusInfo(this._activityType);
		return spent ? `已消费${spent.status_info}元宝` : "";
	}
}
