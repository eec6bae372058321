import { Component } from "#engine/Component";

/** One activity's side of an activity window. It is made at its first selection and kept until the window closes. */
export abstract class ActivityPanel extends Component {
	/** Runs whenever the panel is shown. If it throws, the activity counts as closed. */
	abstract initData(type: number): void;

	/** Runs once a second while the panel is shown in the colourful window. */
	doSchedule?(seconds: number): void;
}
