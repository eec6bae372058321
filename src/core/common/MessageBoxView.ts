import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PopView } from "#core/view/PopView";
import type { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { langById } from "#static_data/lang";
import { MessageBoxOption } from "#utils/MessageBoxOption";
import { StringUtil } from "#utils/StringUtil";

/** A question, and what follows the answer. */
export class MessageBoxView extends PopView {
	protected option = new MessageBoxOption();

	override init(option: Partial<MessageBoxOption>): void {
		this.option = new MessageBoxOption(option.content, option);
		this.write();
		this.buttons.onConfirm(() => this.confirm()).onCancel(() => this.cancel());
	}

	/** The text that the box shows. */
	get contentStr(): string {
		return this.content.text;
	}

	get btnConfirm(): Button {
		return this.buttons.confirm;
	}

	/** A box is found by its text, or as itself where two have the same. */
	override matches(box: unknown): boolean {
		return box === this || box === this.contentStr;
	}

	get buttons(): ConfirmRow {
		return this.node.part("bg/body/buttons", ConfirmRow);
	}

	private get content(): RichText {
		return this.node.part("bg/body/layout/content", RichText);
	}

	protected write(): void {
		const { content, tick, check, title, confirmLabel, cancelLabel, tips } =
			this.option;
		const { node } = this;
		this.setContent(content);
		if (tick) this.schedule(() => this.setContent(tick()), 1);
		if (check) this.schedule(check, 1);
		if (title) node.part("bg/title", Label).text = langById(title);
		if (confirmLabel) this.buttons.confirmText = confirmLabel;
		if (cancelLabel) this.buttons.cancelText = cancelLabel;
		const tipsLine = node.part("bg/body/layout/tips", RichText);
		tipsLine.text = tips ?? "";
		tipsLine.node.active = Boolean(tips);
		this.tickRow.active = this.mayBeSilenced;
		this.buttons.single = this.option.noCancel;
	}

	private setContent(text: string): void {
		this.content.text = StringUtil.localise(text);
	}

	private get tickRow() {
		return this.node.need("bg/body/tip_toggle");
	}

	/** From a certain level on, players may ask not to be asked again. */
	private get mayBeSilenced(): boolean {
		const { consumeTip } = this.option;
		if (consumeTip <= ConsumeTipEnum.WITHOUT) return false;
		if (!app.staticData.isLoaded) return false;
		const limit =
			app.staticData.defaultSetting.getLevelLimitByIdent(consumeTip);
		return limit <= app.role.level;
	}

	private confirm(): void {
		const { success, consumeTip } = this.option;
		const isSilenced = this.tickRow.active
			? this.node.part("bg/body/tip_toggle", Toggle).isOn
			: undefined;
		success?.();
		if (isSilenced !== undefined)
			app.role.tipSetting.setResult(consumeTip, isSilenced);
		this.close();
	}

	private cancel(): void {
		this.option.fail?.();
		this.close();
	}

	/** Boxes of one id may lie over each other; this one goes, unless the answer has closed it with all others. */
	private close(): void {
		if (!this.isValid) return;
		app.ui.hide(this.viewModule, this);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.MESSAGE_BOX_VIEW]: MessageBoxView;
	}
}
