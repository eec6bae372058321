/*
 * One row in the list of spending questions. It shows the question and a toggle, stores a change
 * in the role's tip setting and then reports it through the callback that came with the question.
 */
import type { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";

export interface SpendingQuestion {
	readonly kind: ConsumeTipEnum;
	readonly text: string;
	readonly onChange: () => void;
}

/** A question about spending, and whether the game shall ask it. */
export class SettingConsumeItem extends ListItem<SpendingQuestion> {
	private question!: SpendingQuestion;

	override setData(question: SpendingQuestion): void {
		this.question = question;
		this.node.part("name", Label).text = question.text;
		const toggle = this.node.part("toggle", Toggle);
		// What is stored is the silence, not the question: true there shows as a toggle that is
		// off.
		toggle.isOn = !app.role.tipSetting.getResult(question.kind);
		toggle.onToggle((changed) => this.onToggleChange(changed));
	}

	onToggleChange({ isOn }: Toggle): void {
		app.role.tipSetting.setResult(this.question.kind, !isOn);
		// Called after storing, because the callback may read the stored results again.
		this.question.onChange();
	}
}
