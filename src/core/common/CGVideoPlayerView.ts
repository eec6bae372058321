import { MavoPath } from "#config/MavoPath";
import { Component } from "#engine/Component";
import { PageFilm } from "#engine/PageFilm";
import { resources } from "#engine/Resources";
import { OpeningStory } from "./OpeningStory";

const FILM = `${MavoPath.VIDEO}opening_1.mp4`;

/**
 * Plays the opening film whenever its node becomes active, or tells the story in
 * pictures where there is no film. Then it shows the game's windows again.
 */
export class CGVideoPlayerView extends Component {
	private film: PageFilm | null = null;

	override onLoad(): void {
		this.story.onEnd = () => this.end();
	}

	override onEnable(): void {
		this.film = new PageFilm(resources.root + FILM, "跳过", (wasThere) => {
			this.film = null;
			if (wasThere) this.end();
			else this.story.node.active = true;
		});
	}

	override onDisable(): void {
		this.film?.close();
		this.film = null;
		this.story.node.active = false;
	}

	private get story(): OpeningStory {
		return this.node.part("story", OpeningStory);
	}

	private end(): void {
		this.node.active = false;
		const windows = this.node.parentNode?.find("UIRoot");
		if (windows) windows.active = true;
	}
}
