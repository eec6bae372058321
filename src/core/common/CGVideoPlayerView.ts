import { MavoPath } from "#config/MavoPath";
import { Component } from "#engine/Component";
import { PageFilm } from "#engine/PageFilm";
import { resources } from "#engine/Resources";

const FILM = `${MavoPath.VIDEO}opening_1.mp4`;

/** Plays the opening film whenever its node becomes active, then shows the game's windows again. */
export class CGVideoPlayerView extends Component {
	private film: PageFilm | null = null;

	override onEnable(): void {
		this.film = new PageFilm(resources.root + FILM, "跳过", () => this.end());
	}

	override onDisable(): void {
		this.film?.close();
		this.film = null;
	}

	private end(): void {
		this.film = null;
		this.node.active = false;
		const windows = this.node.above?.find("UIRoot");
		if (windows) windows.active = true;
	}
}
