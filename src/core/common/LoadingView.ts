import { ViewBase } from "#core/view/ViewBase";
import { type Assets, type AssetType, resources } from "#engine/Resources";

/** Short loads don't flicker. */
const SHOW_AFTER = 0.25;

/** Loads what a view needs, and tells the player so when it takes long. */
export class LoadingView extends ViewBase {
	private readonly display = () => {
		this.node.need("display").active = true;
	};

	loadingUI<T extends AssetType>(
		viewId: string,
		type: T,
		callback: (error: unknown, asset: Assets[T] | null) => void,
		display: boolean,
	): void {
		this.showLoading(display);
		resources.load(viewId, type, (error, asset) => {
			this.showLoading(false);
			callback(error, asset);
		});
	}

	showLoading(flag: boolean): void {
		this.node.active = flag;
		this.node.need("display").active = false;
		if (flag) this.scheduleOnce(this.display, SHOW_AFTER);
		else this.unschedule(this.display);
	}
}
