/*
 * Shows the operator's notices in a list that shrinks to its content. The rows are handed in
 * through `init` or fetched from the channel in `start`, then turned into plain title and content
 * by `readNotice`.
 */
import type { ViewModule as V } from "#core/enum/ViewModule";
import { showNodes } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { DataScrollList } from "#engine/DataScrollList";
import { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { localStore } from "#framework/LocalStore";
import { askChannel } from "#modules/login/channel";
import { isRecord } from "#utils/isRecord";
import type { Notice } from "./NoticeItem";
import { NoticeItem } from "./NoticeItem";

/** What the operator has to tell, latest first. */
export class NoticeView extends PopView {
	private known: readonly unknown[] | undefined;

	/** Whoever has asked for the notices already hands them on. */
	override init(known?: readonly unknown[]): void {
		this.known = known;
	}

	override start(): void {
		localStore.set("notice_key2", "notice");
		void this.load();
	}

	private async load(): Promise<void> {
		// An empty list handed in counts as known and isn't fetched again.
		const rows =
			this.known ??
			(await askChannel((channel) => channel.getNotice(app.server.platform)));
		// The window may have been closed during the wait, and its nodes can't be filled then.
		if (!this.isValid) return;
		const notices = (rows ?? []).filter(isRecord).map(readNotice);
		showNodes(this.node, { empty: !notices.length });
		const list = this.node.part("bg/body/notices", DataScrollList);
		const { content, node } = list;
		// Read before the list first shrinks, as this is the upper limit: with 600, content of 250
		// gives 250, and 900 gives 600.
		const most = node.height;
		content.on(SceneNode.SIZE_CHANGED, () => {
			node.height = Math.min(most, content.height);
		});
		list.of(NoticeItem).setData(notices);
	}
}

/**
 * Absent or null fields become empty text, and numbers become their digits.
 */
function readNotice(row: Readonly<Record<string, unknown>>): Notice {
	return {
		title: String(row.title ?? ""),
		content: String(row.content ?? ""),
	};
}

declare module "#core/view/Views" {
	interface Views {
		[V.NOTICE_UI]: NoticeView;
	}
}
