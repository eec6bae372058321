/*
 * Holds the current page number and announces each change. The buttons and the first draw all go
 * through turnTo, which redraws the pager and emits the event.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { PushButton } from "#core/look/PushButton";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { events } from "#framework/events";
import { FIRST_PAGE, LAST_PAGE } from "./lands";

/** Turns the pages of the resource lands. */
export class NewWorldPageView extends ViewBase {
	page = FIRST_PAGE;

	override start(): void {
		this.node
			.part("pager/left", Button)
			.onClick(() => this.turnTo(this.page - 1));
		this.node
			.part("pager/right", Button)
			.onClick(() => this.turnTo(this.page + 1));
		// This first event makes the resource view ask for the lands of page 1; its onLoad sends
		// no such request.
		this.turnTo(FIRST_PAGE);
	}

	private turnTo(page: number): void {
		this.page = page;
		this.node.part("pager/count", Label).text = `${page}/${LAST_PAGE}`;
		// The buttons keep the range: on page 1 left is off, on page 2 right is.
		this.node.part("pager/left", PushButton).interactable = page > FIRST_PAGE;
		this.node.part("pager/right", PushButton).interactable = page < LAST_PAGE;
		events.emit(EventEnum.NEW_WORLD_RES_LAND_PAGE_CHANGE, page);
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.NEW_WORLD_RES_LAND_PAGE_CHANGE]: number;
	}
}
