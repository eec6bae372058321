import type { GeneralData } from "#cache/general/GeneralData";
import { EventEnum } from "#core/enum/EventEnum";
import type { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { listen } from "#core/view/subscriptions";
import type { Component } from "#engine/Component";

/** Follows the selection in the list of generals that belongs to the same screen. */
export function onGeneralSelected(
	owner: Component,
	screen: HEAD_MODULE_TYPE,
	handler: (general: GeneralData, isTouched: boolean) => void,
): void {
	listen(
		owner,
		EventEnum.GENERAL_LIST_SELECT_HEAD,
		({ select_node, is_touch = false }) =>
			handler(select_node.general_data, is_touch),
		screen,
	);
}
