/*
 * Fills up to three lines of contact details, chosen by build and channel. An App Store build is
 * tested first, so its texts win over those of the channel. On other channels the lines stay as
 * the scene has them.
 */
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { onTaps } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { lang } from "#static_data/lang";

/** How to reach those who help with accounts. */
export class LoginHelpView extends PopView {
	override onLoad(): void {
		onTaps(this.node, { btnOK: () => this.disposeSelf() });
		const sdk = SDKMgr.instance;
		if (sdk.isAppStore()) {
			this.line(2).active = false;
			this.write(1, "value", "customer.service.contact.appstore.0");
			this.write(3, "value", "customer.service.contact.appstore.1");
		} else if (sdk.getPlatform() === ChannelEnum.TW)
			for (const i of [1, 2, 3]) {
				this.write(i, "title", `contact.title${i}`);
				this.write(i, "value", `contact.str${i}`);
			}
	}

	private line(i: number) {
		return this.node.need(`bg/container/line${i}`);
	}

	/**
	 * Switches the line on as well, so a line that the scene keeps hidden appears once it has
	 * text.
	 */
	private write(line: number, part: "title" | "value", key: string): void {
		this.line(line).active = true;
		this.line(line).part(part, Label).text = lang(key);
	}
}
