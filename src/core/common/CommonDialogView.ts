import type { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PopupFrame } from "#core/look/PopupFrame";
import { PopView } from "#core/view/PopView";
import { ViewBase } from "#core/view/ViewBase";
import { Align } from "#engine/Align";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { resources } from "#engine/Resources";
import { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";

/** Called with the dialog, whose title, buttons and size the caller may then set. */
export type DialogCallback = (dialog: CommonDialogView) => void;

/** What the frame takes beside and above its content, with the buttons below it and without them. */
const ROOM = { width: 50, height: 94, buttons: 100 };
const MARGIN = { withButtons: 100, without: 30 };

/** A frame with a title and buttons around another view, whose size it takes. */
export class CommonDialogView extends PopView {
	/** What the buttons do; without this they close the dialog. */
	confirmCallback: DialogCallback | null = null;
	cancelCallback: DialogCallback | null = null;
	/** Runs before the dialog closes. */
	closeCallback: (() => void) | null = null;

	private viewId = "";
	private ready: DialogCallback | null = null;
	private params: readonly unknown[] = [];
	private isLoaded = false;
	/** What the dialog has shown so far, by view id; it comes back when it is asked for again. */
	private readonly hosted = new Map<string, SceneNode>();

	override init(
		viewId: string,
		ready: DialogCallback | null = null,
		...params: readonly unknown[]
	): void {
		const isOther = viewId !== this.viewId;
		Object.assign(this, { viewId, ready, params });
		if (!this.isLoaded) return;
		if (isOther) this.reset();
		this.fill();
	}

	override onLoad(): void {
		this.bottom
			.onConfirm(() => this.run(this.confirmCallback))
			.onCancel(() => this.run(this.cancelCallback));
		this.atEnd(() => this.dropHosted());
		this.isLoaded = true;
		this.fill();
	}

	/** Id of the view that it shows. */
	get shownId(): string {
		return this.viewId;
	}

	set title(title: string) {
		this.frame.title = title;
	}

	set confirmTitle(title: string) {
		this.bottom.confirmText = title;
	}

	set cancelTitle(title: string) {
		this.bottom.cancelText = title;
	}

	set confirmInteractable(interactable: boolean) {
		this.bottom.confirm.interactable = interactable;
	}

	/** Only the way on is offered. */
	set singleBtn(single: boolean) {
		this.bottom.single = single;
	}

	set showBottom(shown: boolean) {
		this.bottom.node.active = shown;
		const align = this.body.ensure(Align);
		align.bottom = shown ? MARGIN.withButtons : MARGIN.without;
		align.alignNow();
		this.setSize();
	}

	set width(width: number) {
		this.frame.node.width = width;
	}

	set height(height: number) {
		this.frame.node.height = height;
	}

	/** Fits the frame around a node; without one, around what it shows. */
	setSize(node: SceneNode | undefined = this.body.nodes[0]): void {
		if (!node) return;
		const buttons = this.bottom.node.active ? ROOM.buttons : 0;
		this.frame.node.resize(
			node.width + ROOM.width,
			node.height + ROOM.height + buttons,
		);
	}

	close(): void {
		this.disposeSelf();
	}

	override disposeSelf(): void {
		this.closeCallback?.();
		super.disposeSelf();
	}

	private get frame(): PopupFrame {
		return this.node.part("bg", PopupFrame);
	}

	private get body(): SceneNode {
		return this.frame.node.need("body");
	}

	private get bottom(): ConfirmRow {
		return this.frame.node.part("bottom", ConfirmRow);
	}

	private run(callback: DialogCallback | null): void {
		if (callback) callback(this);
		else this.close();
	}

	/** Another view finds the dialog as if it had just been opened. */
	private reset(): void {
		this.confirmCallback = this.cancelCallback = this.closeCallback = null;
		this.title = "#5197#";
		this.confirmTitle = "#3543#";
		this.cancelTitle = "#3544#";
		this.confirmInteractable = true;
		this.singleBtn = false;
		this.showBottom = true;
	}

	private fill(): void {
		const { viewId } = this;
		this.ready?.(this);
		const known = this.hosted.get(viewId) ?? app.ui.getView(viewId)?.node;
		if (known) this.host(known);
		else
			resources.load(viewId, "prefab", (error, prefab) =>
				this.arrive(viewId, error, prefab),
			);
	}

	private arrive(viewId: string, error: unknown, prefab: Element | null): void {
		if (!prefab) {
			console.log("打prefab失败", error);
			if (this.isValid && !this.body.nodes.length) this.giveUp();
			return;
		}
		// It may have been asked for twice while it was on its way.
		if (!this.isValid || this.hosted.has(viewId)) {
			resources.release(viewId, "prefab");
			return;
		}
		const node = instantiate(prefab);
		this.hosted.set(viewId, node);
		node.on(SceneNode.SIZE_CHANGED, () => this.setSize());
		if (viewId === this.viewId) this.host(node);
	}

	/** An empty frame would only stand in the way. */
	private giveUp(): void {
		warn(lang("dialog.dynamic.text5"));
		this.disposeSelf();
	}

	private host(node: SceneNode): void {
		const view = node.get(ViewBase);
		if (!view) return;
		this.hosted.set(this.viewId, node);
		this.body.removeChild(...this.body.nodes);
		// The frame takes the size of the view, not the view that of the screen.
		node.position.set(0, 0);
		view.viewModule ||= this.viewId;
		view.init?.(...([this, ...this.params] as never[]));
		this.body.addChild(node);
		this.setSize();
		this.frame.node.active = true;
	}

	private dropHosted(): void {
		for (const [viewId, node] of this.hosted) {
			node.destroy();
			resources.release(viewId, "prefab");
		}
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.COMMON_DIALOG_VIEW]: CommonDialogView;
	}
}
