import type { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { Component } from "#engine/Component";
import { DataScrollList } from "#engine/DataScrollList";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { SettingConsumeItem } from "./SettingConsumeItem";
import { SPENDING_QUESTIONS } from "./spendingQuestions";

/** Which spending the game asks about first: all of it, or kind by kind. */
export class SettingConsumeView extends Component {
	override onLoad(): void {
		const isEarly = !this.kinds.length;
		this.node.need("early").active = isEarly;
		this.node.need("header").active = !isEarly;
		this.header.onToggle((toggle) => this.onToggleChange(toggle));
	}

	/** The boxes that ask may have been told otherwise meanwhile. */
	override onEnable(): void {
		this.draw();
	}

	onToggleChange({ isOn }: Toggle): void {
		for (const kind of this.kinds) app.role.tipSetting.setResult(kind, !isOn);
		this.draw();
	}

	private get header(): Toggle {
		return this.node.part("header/toggle", Toggle);
	}

	/** As in the boxes themselves, a new player is always asked. */
	private get kinds(): ConsumeTipEnum[] {
		const { defaultSetting } = app.staticData;
		return SPENDING_QUESTIONS.map(([kind]) => kind).filter(
			(kind) => defaultSetting.getLevelLimitByIdent(kind) <= app.role.level,
		);
	}

	private draw(): void {
		const { kinds } = this;
		const onChange = () => this.drawHeader();
		this.node
			.part("list", DataScrollList)
			.of(SettingConsumeItem)
			.setData(
				SPENDING_QUESTIONS.filter(([kind]) => kinds.includes(kind)).map(
					([kind, text]) => ({ kind, text, onChange }),
				),
			);
		this.drawHeader();
	}

	private drawHeader(): void {
		const { tipSetting } = app.role;
		this.header.isOn = this.kinds.every((kind) => !tipSetting.getResult(kind));
	}
}
