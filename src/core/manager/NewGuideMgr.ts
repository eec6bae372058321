import type { SceneNode } from "#engine/SceneNode";

/** Leads new players through their first steps. */
export class NewGuideMgr {
	static readonly instance = new NewGuideMgr();

	isGuideStart = false;
	curGuideKey = "";

	init(_node: SceneNode): void {}

	resetGuide(): void {}
}
