/*
 * Loads the menu of push gifts when it is first wanted, and from then on only switches it on and
 * off. The start and two events lead to check, which compares what is wanted with the menu found
 * below the node, so no separate reference has to be kept.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { report } from "#engine/fault";
import { instantiate } from "#engine/jsx-runtime";
import { resources } from "#engine/Resources";
import { app } from "#framework/app";
import { PushGiftMenu } from "#modules/push_gift/PushGiftMenu";
import { isOpen } from "#utils/ui";

const MENU = V.PUSH_GIFT_MENU;

/** Where the HUD has its menu of push gifts, made when there is one for the first time. */
export class PushGiftPlace extends Component {
	private isLoading = false;

	override start(): void {
		listen(this, EventEnum.PUSH_GIFT_INFO, () => this.check());
		listen(this, EventEnum.MENU_VIEW_EYE, () => this.check());
		this.check();
	}

	get menu(): PushGiftMenu | null {
		return this.node.getBelow(PushGiftMenu);
	}

	private check(): void {
		if (!app.role.pay.getCanPay()) return;
		const { menu } = this;
		const isWanted =
			isOpen(V.MAIN_CITY_VIEW) &&
			CommonConfig.IS_EYE &&
			[...app.role.activity.curPushGiftMap.values()].some(
				(gifts) => gifts.length > 0,
			);
		if (menu) menu.node.active = isWanted;
		else if (isWanted && !this.isLoading) void this.load();
	}

	private async load(): Promise<void> {
		// Events can arrive during the wait, and without this flag each could add another menu.
		this.isLoading = true;
		try {
			const prefab = await resources.take(MENU, "prefab");
			if (!this.isValid) {
				// The component may have ended during the wait; the prefab is given back here,
				// since the atEnd below is not reached.
				resources.release(MENU, "prefab");
				return;
			}
			this.atEnd(() => resources.release(MENU, "prefab"));
			this.node.addChild(instantiate(prefab));
		} catch (error) {
			report("the menu of push gifts", error);
		} finally {
			// Cleared after a failure too, so the next event tries again.
			this.isLoading = false;
		}
	}
}
