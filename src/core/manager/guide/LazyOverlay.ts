import type { Component } from "#engine/Component";
import { guard } from "#engine/fault";
import { instantiate } from "#engine/jsx-runtime";
import { resources } from "#engine/Resources";
import type { ComponentKind, SceneNode } from "#engine/SceneNode";

type Job<C> = (overlay: C) => void;

/** Something that lies over all views: made when it is first shown, then shown and hidden. */
export class LazyOverlay<C extends Component> {
	private node: SceneNode | null = null;
	/** What it shall show, also once it has been made. */
	private wanted: Job<C> | null = null;
	private isLoading = false;

	constructor(
		/** Its prefab. */
		private readonly id: string,
		private readonly type: ComponentKind<C>,
		private readonly layer: () => SceneNode | null,
		/** Hears when the player begins and ends to wait for it. */
		private readonly onWait: (isWaiting: boolean) => void = () => {},
	) {}

	show(job: Job<C> = () => {}): void {
		this.wanted = job;
		if (this.node?.isValid) this.refresh();
		else if (!this.isLoading) void this.make();
	}

	hide(): void {
		this.wanted = null;
		this.refresh();
	}

	private async make(): Promise<void> {
		this.isLoading = true;
		this.onWait(true);
		const prefab = await resources.take(this.id, "prefab").catch(() => null);
		this.isLoading = false;
		this.onWait(false);
		const layer = this.layer();
		if (!prefab || !layer) return;
		this.node = instantiate(prefab);
		this.node.active = false;
		layer.addChild(this.node);
		this.refresh();
	}

	private refresh(): void {
		const { node, wanted } = this;
		if (!node?.isValid) return;
		node.active = wanted !== null;
		const overlay = node.get(this.type);
		if (!overlay || !wanted) return;
		guard(
			() => `show ${node.path}`,
			() => wanted(overlay),
		);
	}
}
