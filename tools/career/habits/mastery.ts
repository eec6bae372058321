/*
 * Spends what a role has gathered on the growth of its generals: soul seals, military books and
 * the appointment stage. The habits send requests through `ask` and read the role's state right
 * afterwards, so they rely on a request having taken effect when `ask` returns. Where one success
 * can make the next possible, `repeat` sends the request until the watched level stands still. The
 * other requests go out once per run, even if they may come to nothing.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { familyOf, generalRow } from "#sandbox/server/features/generals/Member";
import { lineUp, membersOf } from "#sandbox/server/features/generals/roster";
import { stage } from "#sandbox/server/features/generals/stage";
import { books } from "#sandbox/server/features/growth/books";
import { soulSealLevel } from "#sandbox/server/features/growth/soulSeals";
import { standOf } from "#sandbox/server/features/growth/steps";
import type { Role } from "#sandbox/server/Role";
import type { Habit } from "./Habit";

/** Sends a request as long as it changes something. */
function repeat(request: () => void, state: () => number): void {
	// A request that changes nothing ends the loop, so at least one goes out and the last one is
	// always in vain.
	let before: number;
	do {
		before = state();
		request();
	} while (state() !== before);
}

/** The drawings that a soul seal takes for its next rank. */
function drawingsFor(role: Role, generalId: number, level: number) {
	const row = Object.values(table("SoulSeal").Seal).find(
		(one) => one.generalId === familyOf(generalId),
	);
	const next = standOf(level + 1);
	const step = table("SoulSealStruct").Rank[next.rank];
	// Drawings are due only when the next level begins a rank, where `next.level` is 0, and not
	// for a seal that is still at level 0.
	let left = next.level || !level ? 0 : (step?.unlockCost2 ?? 0);
	return (row?.brokenMaterial ?? "").split("|").flatMap((kind) => {
		const id = Number(kind);
		// With 5 due, 3 of the first kind and 9 of the second, this takes 3, then 2; later kinds
		// give 0 and drop out.
		const num = Math.min(left, role.amount(Kind.EX_DRAWING, id));
		left -= num;
		return num ? [{ id, num }] : [];
	});
}

/** The seals of orange generals, as far as jade and stones last. */
export const wakeSoulSeals: Habit = ({ role, ask }) => {
	for (const { member } of lineUp(role)) {
		const level = () => soulSealLevel(role, member);
		repeat(() => {
			const materialInfo = drawingsFor(role, member.id, level());
			ask(P.C_2_S_SOUL_SEAL_LEVEL_UP, { owerId: member.id, materialInfo });
		}, level);
	}
};

/** Every book as soon as its pages are there; the first one goes into battle. */
export const readBooks: Habit = ({ role, ask }) => {
	for (const bookId of Object.keys(
		table("Types").MilitaryBookFrags[0]?.Type ?? {},
	).map(Number))
		ask(P.C_2_S_MILITARY_BOOK_RANK_UP, { bookId });
	// Read after the rank requests, so that books gained by them count here too.
	const { owned, inUse } = books.of(role);
	for (const { bookId } of owned)
		for (const [itemType, itemNum] of role.items(Kind.MILITARY_BOOK_EXP))
			ask(P.C_2_S_MILITARY_BOOK_LEVEL_UP, { bookId, itemType, itemNum });
	const [first] = owned;
	if (first && !inUse) ask(P.C_2_S_MILITARY_BOOK_SET, { bookId: first.bookId });
};

/** Raises the appointment stage, and appoints generals who don't fight. */
export const appoint: Habit = ({ role, ask }) => {
	repeat(
		() => ask(P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE, {}),
		() => stage.of(role).level,
	);
	ask(P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY, {});
	// Compared by identity below, so `lineUp` and `membersOf` must hand out the same member
	// objects.
	const fighting = lineUp(role).map(({ member }) => member);
	for (const { type, pos, general_id } of stage.of(role).positions) {
		if (general_id) continue;
		// Searched anew for each free place, so that a general appointed a moment ago is passed
		// over once `beforeStage` is set on him.
		const idle = membersOf(role).find(
			(member) =>
				!member.beforeStage &&
				!fighting.includes(member) &&
				generalRow(member.id).pointType === type,
		);
		if (idle)
			ask(P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UP, {
				type,
				pos,
				general_id: idle.id,
			});
	}
};
