import { MavoPath } from "#config/MavoPath";
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";

/** Movements, each with how often it plays in a row. */
export type Playlist = readonly (readonly [times: number, movement: string])[];

/** A horse that plays its list of movements over and over. */
export class GrazingHorse extends Component {
	/** The name of its atlas. */
	breed = "";
	playlist: Playlist = [];

	private played = 0;

	override onLoad(): void {
		const effect = this.node.ensure(EffectNode);
		const plays = this.playlist.flatMap(([times, movement]) =>
			Array.from({ length: times }, () => movement),
		);
		const playNext = () => {
			effect.movement = plays[this.played++ % plays.length] ?? "";
			effect.play();
		};
		effect.sample = 6;
		effect.path = `${MavoPath.ANIMATION}mansion/${this.breed}`;
		effect.onFinish(playNext);
		playNext();
	}
}
