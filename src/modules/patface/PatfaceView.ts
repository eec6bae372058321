/*
 * Shows one poster with a tick box. The close button and a tap on the picture both go through
 * showNext, so the following poster gets its turn either way. The tick is kept in the local store
 * under a key made from the poster's index.
 */
import { PatFace, type Poster } from "#cache/PatFace";
import { ViewModule as V, ViewEnum } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { localStore } from "#framework/LocalStore";
import { runtime } from "#framework/runtime";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { Jumps } from "#utils/Jumps";

/** A promotion picture that pops up in the city. A tap on it leads to its feature or address. */
export class PatfaceView extends PopView {
	override viewType: ViewEnum = ViewEnum.TIPS;

	override init(index: number, poster: Poster): void {
		const bg = this.node.need("bg");
		const key = PatFace.keyOf(index);
		bg.part("spr_pic", Sprite).path = poster.imgId;
		bg.part("spr_pic", Button).onClick(() => this.leadOn(poster));
		bg.part("btn_close", Button).onClick(() => this.showNext());
		// A tick stores the present time, not a bare flag, and taking it back removes the entry.
		bg.part("toggle_notShowToday", Toggle).onToggle(({ isOn }) =>
			isOn
				? localStore.set(key, DateTimeUtil.getNowTime())
				: localStore.remove(key),
		);
	}

	private showNext(): void {
		app.role.patFace._showNextPatFace();
		this.disposeSelf();
	}

	private leadOn({ id, url }: Poster): void {
		this.showNext();
		// An id without leading digits gives NaN, which like 0 falls through to the url. With id
		// "12" the jump goes to 12 and the url is ignored.
		const jump = Number.parseInt(String(id), 10);
		if (jump) Jumps.forwardToUI(jump);
		else if (url) runtime.openURL(url);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.PATFACE_VIEW]: PatfaceView;
	}
}
