import type { SceneNode } from "#engine/SceneNode";

/** Leads new players through their first steps. */
export class NewGuideMgr {
	static readonly instance = new NewGuideMgr();

	isGuideStart = false;
	curGuideKey = "";

	init(_node: SceneNode): void {}

	resetGuide(): void {}

	/** Goes on to the next step, so many frames later. */
	doNextGuide(
		_createViews = false,
		_allowTempRely = false,
		_delayFrames = 0,
	): void {}

	doNextByCurKey(_key: string): void {}

	doTimesNextGuide(_level: number): void {}

	hideGuide(_keepMask = false): void {}

	needStartGuide(): boolean {
		return false;
	}

	addGuideStartEvt(_callback: () => void): void {}

	isCurStrongGuideHigherThan(_key: string): boolean {
		return false;
	}
}
