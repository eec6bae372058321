import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import type { ViewBase } from "#core/view/ViewBase";

/** One request to open a view. */
export class LoadingInfo {
	params: readonly unknown[];
	/** Called once with the view, when it was not open yet and is shown now. */
	loadCall: ((view: ViewBase) => void) | null = null;

	constructor(
		public viewModule: string,
		public showType: ViewShowType = ViewShowType.PUSH,
		public loadingModule: string = V.LOADING_VIEW,
		...params: readonly unknown[]
	) {
		this.params = params;
	}

	/** All other views close. */
	get replaces(): boolean {
		return (
			this.showType === ViewShowType.REPLACE_ALL ||
			this.showType === ViewShowType.NO_LOADING_REPLACE
		);
	}

	/** The player sees that something is loading. */
	get showsLoading(): boolean {
		return (
			this.showType !== ViewShowType.NO_LOADING_PUSH &&
			this.showType !== ViewShowType.NO_LOADING_REPLACE
		);
	}
}
