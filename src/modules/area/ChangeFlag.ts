/*
 * Lets the player edit the flag's text with a live preview, checks it and sends it. The caller
 * provides the current text and the city's picture. Confirming runs the word check first and then
 * the request; the pop-up closes when the event about the own city comes in.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Seal } from "#core/look/Seal";
import { PopView } from "#core/view/PopView";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen } from "#core/view/subscriptions";
import { EditBox } from "#engine/EditBox";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";
import { isOwnCity } from "./AreaBuildItem";

/** Asks for a new text on the flag of the role's city. */
export class ChangeFlag extends PopView {
	private readonly request = new SingleRequest(this);

	override init(flagName: string, city: string): void {
		this.box.text = flagName;
		this.node.part("bg/scene/city", Sprite).path = city;
	}

	override onLoad(): void {
		const { node, box } = this;
		const preview = () => {
			node.part("bg/scene/flag", Seal).text = box.text.trim();
		};
		node.part("bg/title", Label).text = lang("area.changeFlag");
		box.onChange(preview);
		// Draws the text that init put in the box; otherwise the seal would wait for the first
		// edit.
		preview();
		node.part("bg/buttons", ConfirmRow).onConfirm(() => void this.change());
		listen(this, EventEnum.ON_CITY_INFO_CHANGE, ({ area_info }) => {
			// The event is raised for other players' cities too, so the owner is compared before
			// closing.
			if (isOwnCity(area_info) && this.request.isAnswered) this.disposeSelf();
		});
	}

	private get box(): EditBox {
		return this.node.part("bg/edit", EditBox);
	}

	private async change(): Promise<void> {
		const { staticData, role } = app;
		// Trimmed as in the preview, so the text sent is the one shown.
		const flag_name = this.box.text.trim();
		const { flag: isRefused } =
			await staticData.checkAsyncSensitiveWord(flag_name);
		// The pop-up may have been closed while the word check was waiting.
		if (!this.isValid) return;
		// An empty text gets its own message, ahead of the one about forbidden characters.
		if (!flag_name) warn("请输入旗号");
		else if (isRefused || !staticData.checkUnicode(flag_name))
			warn("旗号含有不可使用的文字");
		else
			this.request.run(() => role.cityShape.cityFlagChangeReq({ flag_name }));
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.AREA_CITY_CHANGE_FLAG]: ChangeFlag;
	}
}
