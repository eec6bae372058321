/*
 * Shows one player with portrait, name and a note given by the caller, and passes taps on to the
 * caller's handler. It keeps no player itself: init fills the place anew, and the chosen frame is
 * set apart from it.
 */
import type { Challenger } from "#cache/Challenge";
import { Avatar } from "#core/common/Avatar";
import { colors } from "#core/look/colors";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";

/** A player of the contest on his place. */
export class ChallengePlayerView extends Component {
	/** Nobody leaves the place hidden. */
	init(player: Challenger | undefined, note: string, onTap: () => void): void {
		const { node } = this;
		node.active = player !== undefined;
		// A hidden place keeps its old texts and handler until a player comes again.
		if (!player) return;
		node.part("avatar", Avatar).show(player.img_type, player.img_id);
		// The user's own name stands out by its colour.
		node.part("name", Label).setFields({
			text: player.name,
			color: player.acc_id === app.role.accId ? colors.gain : colors.title,
		});
		node.part("note", Label).text = note;
		node.ensure(Button).onClick(onTap);
	}

	set selected(selected: boolean) {
		this.node.ensure(RowFrame).isChosen = selected;
	}
}

export const levelText = ({ level }: Challenger): string =>
	lang("athletics.rank.text3", level);
