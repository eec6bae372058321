import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { PageFrame } from "#engine/PageFrame";

/** Shows one of the texts that a player agrees to, inside the game. */
export class ShowAgreementUI extends PopView {
	override init({ url, title }: { url: string; title: string }): void {
		this.node.part("bg/title", Label).text = title;
		this.node.part("bg/page", PageFrame).address = url;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.AGREEMENT_SHOW_VIEW]: ShowAgreementUI;
	}
}
