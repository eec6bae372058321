/*
 * Plays the scene between a found match and its battle. Three effects run one after another: the
 * search, the find, and one for the side the player is on. The two cards are filled at once but
 * stay hidden until the second effect has finished. When the last one ends, the view hides itself
 * and hands control back to the caller.
 */
import { Avatar } from "#core/common/Avatar";
import { CountryFlag } from "#core/common/CountryFlag";
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { withServer } from "#modules/contest/DuelLine";
import type { TournamentPlayer } from "./season";

/** The search for an opponent, then the two players face to face. */
export class TournamentMatchSuccessView extends Component {
	play(
		attacker: TournamentPlayer,
		defender: TournamentPlayer,
		onEnd: () => void,
	): void {
		const { node } = this;
		const players = node.need("players");
		// Decides only the last effect; the cards keep attacker and defender in their places
		// whichever side the player is on.
		const isAtk = attacker.acc_id === app.role.accId;
		node.active = true;
		players.active = false;
		showPlayer(players.need("attacker"), attacker);
		showPlayer(players.need("defender"), defender);
		this.playEffect("search", () =>
			this.playEffect("found", () => {
				players.active = true;
				this.playEffect(isAtk ? "attacking" : "defending", () => {
					// Hidden before the callback, so the caller can open the battle without this
					// scene above it.
					node.active = false;
					onEnd();
				});
			}),
		);
	}

	private playEffect(name: string, then: () => void): void {
		const effect = this.node.part(name, EffectNode);
		effect
			.onFinish(() => {
				// Each effect's node is switched off before the next step starts, so finished
				// effects don't stay on the screen.
				effect.node.active = false;
				then();
			})
			.play();
	}
}

function showPlayer(card: SceneNode, player: TournamentPlayer): void {
	card.part("avatar", Avatar).show(player.img_type, player.img_id);
	card.part("flag", CountryFlag).country = player.country_id;
	card.part("name", Label).text = withServer(player.server_name, player.name);
	card.part("level/value", Label).text = player.level;
	card.part("power/value", Label).text = player.power;
	card.part("points/value", Label).text = player.integral;
}
