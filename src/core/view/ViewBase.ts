import { ViewEnum } from "#core/enum/ViewModule";
import { Component } from "#engine/Component";
import { app } from "#framework/app";

/** The component on the root of every window that the view manager opens. */
export abstract class ViewBase extends Component {
	/** The id under which the view was opened. */
	viewModule = "";
	/** The layer; to be set by the time `init` returns. */
	viewType: ViewEnum = ViewEnum.UI;

	/** Takes what the view was opened with. The node is not in the scene yet. */
	init?(...params: never[]): void;
	/** The view is open already and was asked for again with other arguments. */
	updateView?(...params: never[]): void;
	/** The view is the last one of the stack after another one has closed. */
	onRestart?(): void;

	/** Puts the view in the middle of its layer, over the whole screen unless it has a size. */
	centerView(): void {
		const { node } = this;
		node.position.set(0, 0);
		const { realWidth, realHeight } = app.ui;
		if (this.coversScreen) node.resize(realWidth, realHeight);
	}

	/** The view takes the size of the screen. */
	get coversScreen(): boolean {
		return true;
	}

	/** Tells views of one id apart: is this the one that was opened with this first argument? */
	matches(_param: unknown): boolean {
		return true;
	}

	/** Runs the job once, when the view is shown and has started. */
	set doOnceUpdate(job: () => void) {
		this.scheduleOnce(job);
	}

	/** Closes the view. */
	disposeSelf(): void {
		app.ui.hide(this.viewModule);
	}
}
