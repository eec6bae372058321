import { InviteType } from "#core/enum/ChatEnum";

export const FREE_KNIGHT_ATTACKS = 3;
export const LANES = 3;

/** Gold for the next attack of a fight, after so many. */
export const knightAttackPrice = (attacks: number): number =>
	Math.max(0, Math.min(20, 5 * (attacks + 1 - FREE_KNIGHT_ATTACKS)));

/** The end of a chat message that others can tap to join. */
export const knightTeamLink = (team: {
	ident: number;
	server_id: string;
	create_id: number;
}): string =>
	`multibattle.label.attackLink${InviteType.CAMPASS_BATTLE},${team.ident},${team.server_id},${team.create_id}`;
